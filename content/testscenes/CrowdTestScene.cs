using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Curved rows of people round the middle of the world, and a load for the processor.</summary>
static class CrowdTestScene
{
    const int Rows = 10, LinesARow = 9;
    const float FirstRow = 7, RowDepth = 0.8f, RowHeight = 0.36f, HalfArc = 75;
    const float LongestFrame = 100;
    const string Pose = "Sway";

    public static IEnumerable<SceneObject> Build()
    {
        var starts = new List<SceneObject>();
        var ends = new List<SceneObject>();
        for (int row = 0; row < Rows; row++)
            for (int line = 0; line < LinesARow; line++)
            {
                starts.Add(New("Start").At(Place(row, line)));
                ends.Add(New("End").At(Place(row, line + 1)));
            }
        var crowd = new CrowdTest
        {
            mesh = Person(), material = new("Lit") { MainTexture = Outfits() },
            StartPositions = [.. starts], EndPositions = [.. ends],
        };
        var load = new PerformanceKiller();
        var view = new ValueGraphView { Curves = [new(FrameTimes.Milliseconds, 0, LongestFrame, Gold)] };
        var panel = Panel("Load", Column(Gap.Medium,
                Dial("Load", out var slider).High(56),
                Row(Gap.Medium, Plate(Night.Faded(0.7f), null, Box("Graph", view).Inset(Gap.Small)).Growing(),
                    Label("", color: Gold).Wide(80).Take(out Text latest)).High(70)).Padded(Gap.Medium))
            .Place(Anchor.Bottom, 0, Gap.Medium, 560, Auto);
        slider.Max = PerformanceKiller.kMaximumSquareRootKCount;
        slider.OnChanged.Add(load, value => load.SquareRootKCount = (int)value);
        return
        [
            New("Crowd", crowd, load, new FrameTimes { View = view, Latest = latest }).With([.. starts, .. ends]),
            StadiumLook.All[1].Light.Build(),
            New("Camera", new Camera { FieldOfView = 45, Background = Color.Lerp(Blue, Navy, 0.6f) })
                .At(0, 4.2f, -5).Turned(13, 0, 0),
            TestPages.Overlay("A CROWD IN ONE DRAW",
                "The load is so many square roots a frame, and the curve the time that frames take.", new FocusScope(), panel),
        ];
    }

    /// <summary>A spectator who has stopped in the middle of a movement.</summary>
    static Mesh Person()
    {
        var person = Assets.RequireFile<Model>("Models/Show/spectator_cap").Instantiate();
        var clips = Assets.RequireFile<ClipSet>("Moves/spectator");
        clips.Require(Pose).Pose(person, clips, phase: 0.25f);
        return person.Below<SkinnedMeshRenderer>()!.Bake();
    }

    /// <summary>The spectators' picture holds amounts of skin, shirt and white; here all wear the same.</summary>
    static Texture Outfits()
    {
        var amounts = ShowMaterials.Picture("outfits");
        Vector3 skin = new(0.95f, 0.72f, 0.56f), shirt = Gold.ToVector().AsVector3();
        return new("Outfits", amounts.Width, amounts.Height, pixels =>
        {
            amounts.ReadBack().Pixels.CopyTo(pixels, 0);
            for (int at = 0; at < pixels.Length; at += 4)
            {
                var color = pixels[at] * skin + pixels[at + 1] * shirt + new Vector3(pixels[at + 2]);
                color = Vector3.Min(color, new(byte.MaxValue));
                (pixels[at], pixels[at + 1], pixels[at + 2]) = ((byte)color.X, (byte)color.Y, (byte)color.Z);
            }
        });
    }

    static Vector3 Place(int row, int point)
    {
        float degrees = Maths.Lerp(-HalfArc, HalfArc, point / (float)LinesARow);
        float distance = FirstRow + row * RowDepth;
        return new(Maths.Sin(degrees) * distance, row * RowHeight, Maths.Cos(degrees) * distance);
    }
}
