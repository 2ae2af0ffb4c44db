namespace Blueline.Tests;

public sealed class BoardsAndScreensTests : WorldTest
{
    readonly MeshRenderer surface = World.Spawn(new("Surface")).Add(new MeshRenderer(Mesh.Quad, new Material()));

    Vector4 Mapping => surface.Overrides().GetVector("_MainTex_ST");
    int Row => (int)((1 - Mapping.W) * 8);

    [Theory]
    [InlineData(true, new[] { 0, 1, 2, 3, 4, 5, 6, 0, 1 })]
    [InlineData(false, new[] { 0, 1, 2, 3, 4, 5, 0, 1, 2 })]
    public void TheBoardsGoThroughTheirRowsAndSkipTheFlagOfATeamThatHasNone(bool hasFlag, int[] rows)
    {
        surface.Owner.Add(new TextureFrameAnimation
        {
            Renderers = [surface], ShowVertical = hasFlag, VerticalIsUsa = false, TimePerFrame = 1,
        });
        Pass(0.1f);
        foreach (int row in rows)
        {
            Assert.Equal(row, Row);
            float x = Mapping.Z;
            Pass(0.2f);
            Assert.Equal(row == 6 ? 0 : row % 2 == 0 ? 0.02f : 0.5f, MathF.Abs(Mapping.Z - x), 0.001f);
            if (row == 6) Assert.Equal(0.5f, x);
            Pass(0.8f);
        }
    }

    [Theory, InlineData(8, 8), InlineData(16, 4)]
    public void AScreenPlaysItsClipHoldsTheLastFrameAndGoesBackToItsAdverts(int wide, int high)
    {
        surface.Owner.Add(new VideoScreenFrameAnimation
        {
            Renderers = [surface], FramesWide = wide, FramesHigh = high, PlayIntro = true, AdvertDelay = 2,
        });
        List<int> shown = [];
        for (int frame = 0; frame < 18 * 60; frame++)
        {
            World.Current.Step();
            int cell = Maths.RoundToInt((1 - Mapping.W) * high * wide + Mapping.Z * wide);
            if (shown is [] || shown[^1] != cell) shown.Add(cell);
        }
        Assert.Equal([.. Enumerable.Range(4, 60), 0, 1, 2, 3, 0], shown);
    }

    static void Pass(float seconds)
    {
        for (int frame = 0; frame < Maths.RoundToInt(seconds * 60); frame++) World.Current.Step();
    }
}
