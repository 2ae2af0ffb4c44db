/*
 * Checks what the interface draws, in which order, and when it does the work again. Most checks
 * read the drawn corners after some frames, with their position, texture coordinates and colour.
 * Others read the area that a panel covers or count calls made over time.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class GraphicTests : UiTest
{
    [Fact]
    public void AnEffectRunsAgainOnlyWhenSomethingChanged()
    {
        var effect = new FirstTriangle();
        var group = new CanvasGroup();
        Open(Box("Image", new Image(), effect, group).Sized(100, 100).Take(out Image image));
        Assert.Equal(3, Drawn.Length);
        // RunsAfter gives the total so far. Opacity and position leave it at 1, so they reach the
        // picture without building the mesh again; size, colour and MarkDirty each add one.
        Assert.Equal(1, RunsAfter(() => group.Alpha = 0.4f));
        Assert.Equal(0.4f, Drawn[0].Color.A);
        Assert.Equal(1, RunsAfter(() => image.Rect.Position.X = 50));
        Assert.Equal(2, RunsAfter(() => image.Rect.Size.X = 50));
        Assert.Equal(3, RunsAfter(() => image.Color = Color.Black));
        Assert.Equal(4, RunsAfter(effect.MarkDirty));
        effect.Enabled = false;
        // Without the effect the image is again two triangles of three corners.
        Assert.Equal(6, Drawn.Length);

        int RunsAfter(Action change)
        {
            change();
            Frames();
            Ui.Current.Paint();
            return effect.Runs;
        }
    }

    [Fact]
    public void ASpriteMayBeAPartOfATextureThatIsMadeAtRunTime()
    {
        var sprite = new Sprite(new Texture("Sheet", 200, 100), new(100, 0, 50, 25));
        // The part of 50 by 25 keeps its shape in the square and becomes 100 by 50, from y 25 to
        // 75. In the texture it spans 0.5 to 0.75 across and 0 to 0.25 down, so the lower corner
        // has the 0.25.
        Open(Box("Image", new Image { Sprite = sprite, KeepAspect = true }).Place(Anchor.BottomLeft, 0, 0, 100, 100));
        Assert.Equal(new(new(0, 25), new(0.5f, 0.25f), Color.White), Drawn[0]);
        Assert.Equal(new(new(100, 75), new(0.75f, 0), Color.White), Drawn[2]);
    }

    [Fact]
    public void APanelCoversTheSceneOnlyWhileItIsSolidAndUpright()
    {
        var panel = Style.Panel("Panel").Sized(216, 116).FadingIn();
        Open(panel);
        Assert.True(Ui.Current.Covered.IsEmpty);
        Seconds(0.5f);
        // The covered area is 8 smaller than the panel on each side: 216 by 116 becomes 200 by
        // 100.
        Assert.Equal([new Rect(540, 310, 200, 100)], Ui.Current.Covered.ToArray());
        panel.Rotated(5);
        Frames();
        Assert.True(Ui.Current.Covered.IsEmpty);
    }

    [Fact]
    public void TheRaysBehindACardLieBelowItsNeighboursAndAboveTheTable()
    {
        // The shades rise in the order in which the boxes should be drawn, so the red values alone
        // show it. The rays belong to the second card but must come before the first.
        var rays = Painted("Rays", 0.1f).With(new Underlay(), Painted("Sparks", 0.2f));
        Open(Painted("Table", 0), Box("Cards", new Pile(), Painted("Card", 0.3f), Box("Card", rays, Painted("Face", 0.4f))),
            Painted("Hand", 0.5f));
        Assert.Equal([0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f], Drawn.Select(corner => corner.Color.R).Distinct());

        static SceneObject Painted(string name, float shade) => Box(name, new Image { Color = new(shade, 0, 0) });
    }

    [Fact]
    public void ACallThatIsRepeatedUntilHiddenOutlastsRoutinesButNotABlink()
    {
        int calls = 0;
        Open(Box("Clock", new Image()).Take(out Image clock));
        clock.Repeat(() => calls++, 0, 1).UntilHidden();
        clock.CallAfter(3, () => calls = -1).UntilHidden();
        clock.StopRoutines();
        // Calls come at 0, 1 and 2 seconds, which makes three. Hiding the box then ends both
        // timers, or the count would grow and the later call would set it to -1.
        Seconds(2.1f);
        clock.Owner.SetActive(false);
        clock.Owner.SetActive(true);
        Seconds(2);
        Assert.Equal(3, calls);
    }

    sealed class FirstTriangle : MeshEffect
    {
        public int Runs;

        public override void ModifyMesh(UiMesh mesh)
        {
            Runs++;
            // Copied first, because Clear empties the mesh that the corners are read from.
            var corners = mesh.Vertices.ToArray();
            mesh.Clear();
            mesh.Triangle(corners[0], corners[1], corners[2]);
        }
    }
}
