/*
 * Registers a scene for each look, with a function that builds it: the bare template is dressed
 * first, since that gives the goals the red lights which are recorded after it.
 */
namespace Blueline.Content;

/// <summary>The stadium scenes.</summary>
public static class Stadiums
{
    public static readonly string[] Names = [.. StadiumLook.All.Select(look => look.Scene)];

    public static void Register()
    {
        StadiumShadows.Register();
        foreach (var look in StadiumLook.All) Assets.AddScene(look.Scene, () => [Build(look)]);
    }

    static SceneObject Build(StadiumLook look)
    {
        var stadium = new StadiumScenery(look).Dress(StadiumTemplate.Build());
        foreach (var end in stadium.teamObjects) GoalTemplate.RecordRedLight(end.goal);
        BigScreenTemplate.Install(stadium);
        return stadium.Owner;
    }
}
