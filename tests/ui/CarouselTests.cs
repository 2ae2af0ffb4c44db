/*
 * Checks a display that turns by itself, spins on request and can be swiped or flicked with keys.
 * The constructor puts the pointer area and the three carousel parts on one box, all turning the
 * same display object. The tests then drag, tap or spin, let time pass and compare the heading
 * around the vertical axis.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class CarouselTests : UiTest
{
    readonly SceneObject display = New("Display");
    readonly AutoCarousel turning;

    public CarouselTests()
    {
        turning = new() { RotateTransform = display, Speed = 30 };
        var swiping = new SwipeCarousel
        {
            RotateTransform = display, AutoCarousel = turning, RotationScaleFactors = new(0, 128, 0), Deceleration = 0.1f,
        };
        Open(Box("Stage", new PointerArea(), turning, swiping, new CarouselKeys { Carousel = swiping }));
    }

    float Heading => display.LocalRotation.ToEuler().Y;

    [Theory]
    [InlineData(AnimatorUpdateMode.Normal, 0, 0, 0)]
    [InlineData(AnimatorUpdateMode.Physics, 0.5f, 0.3f, 90)]
    [InlineData(AnimatorUpdateMode.Unscaled, 0.2f, 0.5f, 200)]
    public void ASpinIgnoresSwipesAndRunsOutAtItsAngle(AnimatorUpdateMode mode, float spinUp, float hold, float target)
    {
        turning.UpdateMode = mode;
        turning.Enabled = false;
        // The spin has to switch the carousel on by itself, as it was disabled just before.
        turning.DoSpinEffect(spinUp, 720, hold, 1, target);
        Drag(Middle, Vector2.Zero, steps: 5);
        Assert.True(turning.Enabled);
        Play.Until(() => turning.CanInterrupt, within: 4);
        Seconds(0.5f);
        // The display turns the other way round from the target: 90 ends at a heading of -90. Half
        // a second after the spin it must still stand there.
        Assert.InRange(Maths.DeltaAngle(Heading, -target), -0.01f, 0.5f);
        Assert.Equal(1, display.Up.Y, 0.001f);
        Assert.Equal(30, turning.Speed);
    }

    [Fact]
    public void HiddenInASpinItComesBackFreeAndAtItsFirstAngle()
    {
        turning.DoSpinEffect(0, 720, 0, 1, 0);
        Seconds(0.3f);
        turning.Owner.SetActive(false);
        turning.Owner.SetActive(true);
        Seconds(1);
        Assert.True(turning.CanInterrupt);
        // Back at 0 when shown again, it turns for one second at its usual speed of 30, not at
        // that of the spin.
        Assert.Equal(30, Heading, 0.1f);
    }

    /// <summary>
    /// The 200 pixels of the drag turn it by 20 degrees. Let go while moving, it coasts 8.4
    /// further; a rest of 0.1 seconds before letting go takes that away.
    /// </summary>
    [Theory]
    [InlineData(0, 28.4f)]
    [InlineData(0.1f, 20)]
    public void ASwipeTurnsItAndItCoastsUnlessTheFingerRested(float rest, float turned)
    {
        float start = Heading;
        Drag(Middle, Middle + new Vector2(200, 0), steps: 10, rest);
        Seconds(1);
        Assert.Equal(turned, Heading - start, 0.1f);
    }

    [Fact]
    public void KeysFlickIt()
    {
        Hands.Tap(Key.Left);
        Seconds(1);
        Assert.InRange(Maths.DeltaAngle(0, Heading), -70, -50);
    }
}
