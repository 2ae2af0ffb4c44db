namespace Blueline.Content;

/// <summary>The loader with everything that can be chosen for a match.</summary>
public static class TestLoaderTemplate
{
    public static TestLoader Loader() => new()
    {
        MatchGeneratorPrefab = Assets.Require<Template>(MatchContent.Generator),
        StadiumScenes = Stadiums.Names,
        Teams = TeamContent.Teams,
        TeamDifficultySettings = TeamContent.Difficulties,
        TimeProfiles = MatchContent.TimeProfiles,
    };
}
