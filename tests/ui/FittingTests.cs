/*
 * Checks two ways of fitting boxes: a container that scales a child down to its own size, and a
 * constraint that keeps a box inside the safe part of the screen. The results are compared as
 * screen bounds in pixels, with y going up. Notched plays the service that reports the pads.
 */
using TollmarkTitleSafe;
using static Blueline.Engine.UiBuilding;
using static TollmarkTitleSafe.TitleSafeConstraint;

namespace Blueline.Tests;

public class FittingTests : UiTest
{
    /// <summary>
    /// The container is 200 by 100. A child of 100 by 100 fits as it is, while one of 400 by 100 is
    /// halved to 200 by 50. Both end up centred on the screen.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 100)]
    [InlineData(400, 200, 50)]
    public void AContainerScalesANewChildToFit(float wanted, float width, float height)
    {
        Open(Box("Container", new RescaleContainer()).Sized(200, 100).Keep(out var container));
        var child = container.Add(Box("Card", new LayoutElement { PreferredSize = new(wanted, 100) }).Place(9, 9, 9, 9));
        child.Rect.LayOutNow();
        Assert.Equal(new(640 - width / 2, 360 - height / 2, width, height), child.Rect.ScreenBounds);
    }

    [Fact]
    public void WithoutAServiceTheWholeScreenIsSafeAndThatIsSaidOnce()
    {
        Open(Box("A", new TitleSafeConstraint()), Box("B", new TitleSafeConstraint()).Keep(out var box));
        Assert.Equal(new(0, 0, 1280, 720), box.Rect.ScreenBounds);
        // Two lines in all, although two boxes looked for the service.
        Assert.Equal(2, Logged.Count);
        Assert.EndsWith("returned error -10001.", Logged[1].Text);
    }

    [Theory]
    [InlineData(ScaleMode.ConstantPixelSize, ConstraintTarget.LeftAnchor)]
    [InlineData(ScaleMode.ConstantPixelSize, ConstraintTarget.LeftPosition)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ConstraintTarget.LeftAnchor)]
    [InlineData(ScaleMode.ScaleWithScreenSize, ConstraintTarget.LeftPosition)]
    public void ABoxKeepsClearOfEachPad(ScaleMode mode, ConstraintTarget firstOfFour)
    {
        World.Current.ScreenSize = new(2560, 1440);
        TitleSafeManager.Provide(new Notched());
        var constraint = new TitleSafeConstraint
        {
            Constraints = [.. Enum.GetValues<ConstraintSource>().Select(side => new Constraint(side, firstOfFour + (int)side))],
        };
        World.Spawn(Box("Screen", new Canvas { ScaleMode = mode }, Box("Safe", constraint)));
        Frames();
        var place = constraint.Owner.Rect.ScreenBounds;
        // Left 20 and bottom 80 are the pads themselves; right is 2560 - 40 and top 1440 - 60.
        // Both scale modes must give the same pixels.
        Assert.Equal([20, 80, 2520, 1380], new[] { place.X, place.Y, place.Max.X, place.Max.Y }.Select(Maths.RoundToInt));
    }

    sealed class Notched : SafeAreaService
    {
        public override int TollmarkTitleSafe_Setup() => Success;

        public override void TollmarkTitleSafe_GetTitleSafePadding(
            out float leftPad, out float rightPad, out float topPad, out float bottomPad)
        {
            leftPad = 20;
            rightPad = 40;
            topPad = 60;
            bottomPad = 80;
        }
    }
}
