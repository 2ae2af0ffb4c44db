/*
 * Photographs player figures on a bare sheet of ice, without a match. The ice is spawned once and
 * stays for all three sheets. For each picture the figures are built and posed, the camera is
 * aimed, and Photograph destroys them right after the shot, so that none stands in the next
 * picture.
 */
using Blueline.Content;

namespace Blueline.Pictures;

/// <summary>The figures by themselves: the eight of a match, every body type from four sides, and all faces.</summary>
public sealed class FiguresScenario : Scenario
{
    static readonly FigureDress Home = new("kit_001", Palette.Blue, Palette.Gold, 17, "Lindqvist");
    static readonly FigureDress Away = new("kit_002", Palette.Red, Palette.Night, 4, "Okafor");
    static readonly string[] Bodies = ["allrounder", "bruiser", "trickster", "goalie"];

    static readonly string[] Eight =
        ["goalie_1", "trickster_2", "bruiser_1", "allrounder_1", "allrounder_2", "bruiser_2", "trickster_1", "goalie_3"];

    public override string About => "eight players side by side, each body type from four sides, all faces";

    public override void Play(Studio studio, string[] arguments)
    {
        var ice = new Material("Ice").With("_AlbedoTint", Palette.Ice);
        World.Spawn(New("Ice", new MeshRenderer(Mesh.GroundQuad, ice)).Scaled(24));
        studio.Save("players", LineUp(studio));
        // The pictures are made one at a time while the sheet collects them, so only one figure
        // exists at once. Four bodies from four sides fill two rows of eight.
        studio.Save("bodies", Picture.Sheet([.. Bodies.SelectMany((body, i) => FourSides(studio, body + "_3", i))], 8));
        studio.Save("faces", Picture.Sheet([.. Bodies.SelectMany(body => Faces(studio, body))], 8));
    }

    static Picture LineUp(Studio studio)
    {
        var figures = Eight.Select((look, i) =>
        {
            // The first four wear the home kit and the rest the away kit, with numbers 3, 14, 25
            // and so on up to 80.
            var figure = Spawn(look, (i < 4 ? Home : Away) with { Number = 3 + i * 11 }, Stances.Ready);
            // Runs from 3.5 down to -3.5, so the row is centred on 0. The first figure stands at X
            // 4.2, set back 1.05 and turned by -22 degrees, and the last at X -4.2, equally far
            // back and turned by 6. The row thus bends away from the camera at its ends.
            float place = 3.5f - i;
            figure.SetLocalPose(new(place * 1.2f, 0, -MathF.Abs(place) * 0.3f), Rotations.Yaw(-place * 4 - 8));
            return figure;
        }).ToList();
        studio.Look(new(0, 2.1f, 10.5f), new(0, 0.85f, 0), 29);
        return Photograph(studio, figures);
    }

    /// <summary>
    /// The camera goes round the figure, which itself does not turn. The view from 330 degrees
    /// shows raised arms instead of the ready stance. Each picture is cut to five eighths of the
    /// screen's height, so 360 gives a width of 225.
    /// </summary>
    static IEnumerable<Picture> FourSides(Studio studio, string look, int row) => new[] { 20, 90, 180, 330 }.Select(yaw =>
    {
        var figure = Spawn(look, row is 0 or 3 ? Home : Away, yaw == 330 ? Stances.ArmsUp : Stances.Ready);
        studio.Look(new Vector3(0, 2.6f, 7).Rotated(Rotations.Yaw(yaw)), new(0, 1.05f, 0), 23);
        return Photograph(studio, [figure]).Narrowed((int)World.Current.ScreenSize.Y * 5 / 8);
    });

    /// <summary>
    /// Odd numbers wear the home kit and are seen from X 0.5, even ones the away kit from -0.5, so
    /// neighbouring faces show different sides. The empty pose leaves each figure as it was built.
    /// </summary>
    static IEnumerable<Picture> Faces(Studio studio, string body) => Enumerable.Range(1, 4).Select(n =>
    {
        var figure = Spawn($"{body}_{n}", n % 2 == 1 ? Home : Away, _ => { });
        studio.Look(new(n % 2 - 0.5f, 1.9f, 2), new(0, 1.72f, 0), 25);
        return Photograph(studio, [figure]).Narrowed((int)World.Current.ScreenSize.Y * 5 / 8);
    });

    static SceneObject Spawn(string look, FigureDress dress, Action<SceneObject> pose)
    {
        var figure = World.Spawn(Figures.Build(look, dress));
        pose(figure);
        return figure;
    }

    static Picture Photograph(Studio studio, List<SceneObject> figures)
    {
        var picture = studio.Photograph();
        figures.ForEach(figure => figure.DestroyNow());
        return picture;
    }
}
