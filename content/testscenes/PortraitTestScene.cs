using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Takes the portraits of some of the league's players, all in one team's kit.</summary>
static class PortraitTestScene
{
    const int Teams = 3;

    static readonly Vector2 Size = new(256, 172);

    public static IEnumerable<SceneObject> Build()
    {
        var cache = PortraitStudio.Cache(out var set);

        // The club's own portraits are kept under the same numbers, in another size.
        cache.CanStore = false;
        var league = LeagueTable.Definition.EligibleTeams.Teams;
        var team = league[0].Copy();
        team.PlayerData = [.. league.Take(Teams).SelectMany(one => one.PlayerData)];
        var frames = Grid(Size, Gap.Medium, [.. team.PlayerData.Select(_ => Panel("Frame"))]);
        var portraits = Grid(Size, Gap.Medium, [.. team.PlayerData.Select(_ => Portrait())]);
        return
        [
            New("Portraits", cache).With(set),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), MenuPage("PORTRAITS", back: null,
                Box("Team", frames, portraits.With(new PlayerThumbnailsCacheTest { Cache = cache, TeamData = team })))),
        ];
    }
}
