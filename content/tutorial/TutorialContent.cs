using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>The tutorial match: its teams, and its observer with the marks on the ice. The newcomer attacks +z.</summary>
public static class TutorialContent
{
    const int Salamanders = 1, Narwhals = 2;
    const float OverTheIce = 0.02f, FadeSeconds = 0.4f;

    /// <summary>In blue: the three with whom a club begins, round a centre whose super power needs no aim.</summary>
    public static HockeyTeamData HomeTeam()
    {
        var team = TeamOf(Narwhals).Copy();
        team.PlayerData = TeamOf(Salamanders).PlayerData;
        return team;
    }

    /// <summary>In red.</summary>
    public static HockeyTeamData AwayTeam()
    {
        var team = TeamOf(Salamanders).Copy();
        team.PlayerData = TeamOf(Narwhals).PlayerData;
        team.Kits = [team.HomeKit!, team.HomeKit!];
        return team;
    }

    public static SceneObject Match()
    {
        var tutorial = new TutorialMatch { ZoneHighlight = Zone(), ArrowHighlight = Arrows() };
        return New("Tutorial match", tutorial, tutorial.ZoneHighlight, tutorial.ArrowHighlight);
    }

    public static SceneObject Recap() => New("Tutorial recap", new TutorialRecap());

    static HockeyTeamData TeamOf(int id) =>
        TeamContent.Teams.teams.OfType<HockeyTeamData>().FirstOrDefault(team => team.TeamId == id)
        ?? throw Table.Fault("Teams", $"{id}", "the tutorial needs a team with this id.");

    static SceneObject Zone()
    {
        const float Depth = RinkConstants.kGoalLineOffset - RinkConstants.kBlueLineOffset;
        var zone = Mark("zone", Green, RinkConstants.kRinkWidth - 2, Depth, out var paint)
            .At(0, OverTheIce, RinkConstants.kBlueLineOffset + Depth / 2);
        var graph = new StateGraph(MachineRole.Interface).Triggers(TutorialMatch.FadeOutTrigger);
        graph.Base.State("Glowing").Animates(Alpha(paint, 1).To(0.6f, 0.6f).To(1, 0.6f)).Loops()
            .To("Fading", TutorialMatch.FadeOutTrigger);
        graph.Base.State("Fading").Animates(Alpha(paint, 1).To(0, FadeSeconds), zone.Shows(true).Hold(FadeSeconds).To(false));
        return zone.Animated(graph).Inactive();
    }

    /// <summary>A light runs along them, up the ice.</summary>
    static SceneObject Arrows()
    {
        const int Count = 7;
        const float First = -15, Apart = 3.2f, Size = 3.4f, Beat = 0.14f, Dim = 0.3f;
        var arrows = New("Arrows");
        var lights = new Tween[Count];
        for (int i = 0; i < Count; i++)
        {
            arrows.Add(Mark("way", Green, Size, Size, out var paint).At(0, OverTheIce, First + i * Apart));
            lights[i] = Alpha(paint, Dim).Hold(i * Beat).To(1, Beat).To(Dim, 3 * Beat).Hold((Count - i) * Beat);
        }
        return arrows.Looping(lights).Inactive();
    }

    static SceneObject Mark(string sprite, Color color, float width, float length, out Material paint)
    {
        var mesh = new Mesh(sprite);
        mesh.AddQuad(Vector3.Zero, Vector3.UnitX * width / 2, Vector3.UnitZ * length / 2, White, new(0, 0, 1, 1));
        paint = Material.Decal(Assets.RequireFile<Texture>($"Sprites/Tutorial/{sprite}"), color);
        return New(sprite, new MeshRenderer(mesh, paint));
    }

    static Tween<float> Alpha(Material paint, float from) =>
        Tweens.Number(paint, nameof(Alpha), from, () => paint.Tint.A, alpha => paint.Tint = paint.Tint.Faded(alpha));
}
