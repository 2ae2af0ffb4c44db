/*
 * Checks two effects that rebuild the mesh of an image: a colour gradient and a veil with a hole
 * around a control. The tests look at the painted triangles in Drawn rather than at settings.
 * ColorsAt gives the colour at a point from each triangle over it, and DrawnArea adds up the
 * areas, so that together they reveal gaps and overlaps. One test clicks through the veil to check
 * what the hole lets the pointer reach.
 */
using static Blueline.Engine.UiBuilding;
using static ZazovaZido.UIGradientPlus;
using static ZazovaZido.UITutorialHighlighter;

namespace Blueline.Tests;

public sealed class MeshEffectTests : UiTest
{
    static readonly Color Red = new(1, 0, 0);

    [Theory]
    [InlineData(GradientType.Horizontal, 0, false, -50, 30, 0.25f)]
    [InlineData(GradientType.Vertical, 0, false, -50, 30, 0.8f)]
    [InlineData(GradientType.Horizontal, 40, false, -99.9f, -49.9f, 0.1f)]
    [InlineData(GradientType.Horizontal, 40, false, 99.9f, -49.9f, 1)]
    [InlineData(GradientType.Vertical, -20, false, 99.9f, -49.9f, 0.1f)]
    [InlineData(GradientType.Radial, 0, false, 75, 0.1f, 0.25f)]
    [InlineData(GradientType.Radial, 0, true, 75, 0.1f, 0)]
    [InlineData(GradientType.Radial, 0, true, 10, 0.1f, 0.8f)]
    public void AGradientMultipliesTheImageAndCoversItOnce(GradientType type, float skew, bool round, float x, float y, float red)
    {
        var gradient = new UIGradientPlus
        {
            Type = type, Skew = skew, AspectCorrected = round, BlendMode = UIGradientPlus.Blend.Multiply,
        };
        // The image is 200 by 100. At x = -50 a horizontal gradient is at 50 / 200 = 0.25. A skew
        // of 40 shifts it by 20 at the bottom edge, so the left corner there has 20 / 200 = 0.1.
        // Aspect corrected, the radial one has a radius of 50, so 10 from the middle leaves 0.8
        // and 75 leaves 0.
        Open(Box("Image", new Image { Color = Red }, gradient).Sized(200, 100));
        var color = Assert.Single(ColorsAt(Middle + new Vector2(x, y)));
        Assert.Equal(0, Vector4.Distance(new(red, 0, 0, 1), color), 0.01f);
        // Together with the single triangle found above, an area equal to that of the image rules
        // out both holes and doubled parts.
        Assert.Equal(200 * 100, DrawnArea, 1f);
    }

    [Fact]
    public void AGradientKeepsThePictureUprightAndFollowsANewKeyColour()
    {
        var gradient = new UIGradientPlus { Enabled = false };
        Open(Box("Image", new Image { Sprite = new(new Texture("Picture", 4, 4)) }, gradient).Sized(200, 100));
        // Sets of pairs are compared because the gradient may list its corners in another order or
        // number. What counts is that each position keeps its place in the picture.
        var plain = Drawn.Select(vertex => (vertex.Position, vertex.Uv)).ToHashSet();
        gradient.Enabled = true;
        Assert.Equal(plain, Drawn.Select(vertex => (vertex.Position, vertex.Uv)).ToHashSet());
        gradient.SetKeyColor(1, Red);
        // Sorting by red puts the untouched first key, black, before the changed one.
        Assert.Equal([Color.Black, Red], Drawn.Select(vertex => vertex.Color).Distinct().OrderBy(color => color.R));
    }

    [Theory]
    [InlineData(new[] { 0.3f, 0.7f }, new[] { 0, 1f }, new[] { 0, 0.3f, 0.7f, 1 })]
    [InlineData(new[] { 0.5f }, new[] { 0.500005f }, new[] { 0, 0.5f, 1 })]
    public void ColourAndAlphaKeysAreMergedIntoStops(float[] colors, float[] alphas, float[] stops)
    {
        var gradient = new Gradient([.. colors.Select(time => (time, Red))], [.. alphas.Select(time => (time, 1f))]);
        // Stops at 0 and 1 are added where no key lies there. Keys as close as 0.5 and 0.500005
        // become one stop.
        Assert.Equal(stops, PreCalcGradient(gradient).Select(stop => stop.Time));
    }

    [Theory]
    [InlineData(HighlightShape.RoundedRect, 0, 20, 110 * 50)]
    [InlineData(HighlightShape.RoundedRect, 16, 10, 110 * 50 - 100 * (4 - MathF.PI))]
    [InlineData(HighlightShape.RoundedRect, 16, 99, 110 * 50 - 625 * (4 - MathF.PI))]
    [InlineData(HighlightShape.Circluar, 10, 0, 55 * 25 * 3)]
    public void TheHighlighterCoversAllButAHoleThatFollowsItsControl(HighlightShape shape, int edges, float radius, float hole)
    {
        // The hole reaches 5 beyond the control on each side, hence 110 by 50. Rounding takes r *
        // r * (4 - pi) off the four corners, with r held to half the height, so 99 counts as 25.
        // The last case has the area of a twelve-sided figure, 12 / 2 * sin 30° = 3 times 55 * 25,
        // so 10 segments become 12.
        var control = Box("Control").Place(Anchor.TopLeft, 0, 0, 100, 40);
        Open(control, Box("Veil", new Image(), new UITutorialHighlighter
        {
            HighlightedRect = control.Rect, Shape = shape,
            RectCornerSegments = edges, CircleSegments = edges, RectCornerRadius = radius,
        }));
        Assert.Empty(ColorsAt(control.Rect.ScreenCenter));
        control.Rect.Position = new(300, -200);
        Frames();
        Assert.Empty(ColorsAt(control.Rect.ScreenCenter + new Vector2(50, 1)));
        // The veil's outer edge lies beyond the screen, by the hole's width and height in total.
        Assert.Equal((1280 + 110) * (720 + 50) - hole, DrawnArea, 10f);
    }

    [Fact]
    public void OnlyTheHighlightedControlCanBeUsed()
    {
        var control = Pressable("Control").Sized(100, 40);
        Open(Pressable("Behind"), control, Style.Spotlight(control).Take(out UITutorialHighlighter highlighter));
        // This lies in the margin of the hole, 3 beyond the control's edge, and must reach neither
        // the control nor the button behind. The next click lies 3 inside the other edge and
        // counts.
        Click(Middle + new Vector2(53, 0));
        Click(Middle - new Vector2(47, 0));
        Assert.Equal(["Control"], Clicks);
        Assert.Equal("Control", Selected);

        highlighter.HighlightedRect = null;
        Click(new(5, 5));
        Assert.Equal(["Control", "Behind"], Clicks);
    }

    /// <summary>
    /// Triangles may turn either way, so each area is taken without its sign. Overlaps count twice.
    /// </summary>
    static float DrawnArea =>
        Drawn.Chunk(3).Sum(corners => MathF.Abs(Area(corners[0].Position, corners[1].Position, corners[2].Position)));

    static float Area(Vector2 a, Vector2 b, Vector2 c) => Vector2.Cross(b - a, c - a) / 2;

    /// <summary>Of each triangle that lies over a point.</summary>
    static IEnumerable<Vector4> ColorsAt(Vector2 point)
    {
        foreach (var corners in Drawn.Chunk(3))
        {
            var (a, b, c) = (corners[0].Position, corners[1].Position, corners[2].Position);
            // The share of a corner is the area of the triangle opposite it over the whole, and
            // the signs cancel. A triangle without area gives no number or infinity, which fails
            // the test below. A point on a common side counts for both triangles, so the tests
            // choose points slightly off the middle lines.
            var shares = new Vector3(Area(point, b, c), Area(a, point, c), Area(a, b, point)) / Area(a, b, c);
            if (shares is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 and <= 1 })
                yield return corners[0].Color.ToVector() * shares.X + corners[1].Color.ToVector() * shares.Y
                    + corners[2].Color.ToVector() * shares.Z;
        }
    }
}
