/*
 * Fills the choosers from the loader's lists and, on Play, hands the choices back to the same
 * loader as indices.
 */
namespace ZazovaZido;

/// <summary>The form on which a match of any two teams is put together.</summary>
public sealed class GeneratorTest : Component
{
    public required TestLoader Loader;
    public required Chooser StadiumScene, HomeTeam, HomeTeamDifficulty, AwayTeam, AwayTeamDifficulty, TimeProfile;
    public required Toggle HomeTeamHuman, AwayTeamHuman;

    /// <summary>
    /// Only positions are passed on, so the loader's lists must keep the order they had when the
    /// choosers were filled.
    /// </summary>
    public void Play() => Loader.Play(new()
    {
        StadiumScene = StadiumScene.Index, TimeProfile = TimeProfile.Index,
        HomeTeam = HomeTeam.Index, HomeTeamDifficulty = HomeTeamDifficulty.Index, HomeTeamHuman = HomeTeamHuman.IsOn,
        AwayTeam = AwayTeam.Index, AwayTeamDifficulty = AwayTeamDifficulty.Index, AwayTeamHuman = AwayTeamHuman.IsOn,
    });

    protected override void Created()
    {
        // Both sides choose from the same list, and nothing here stops a team from being picked
        // twice.
        string[] teams = [.. Loader.Teams.teams.Select(team => team.TeamName)];
        string[] difficulties = [.. Loader.TeamDifficultySettings.Select(settings => settings.Name)];
        StadiumScene.Fill(Loader.StadiumScenes);
        HomeTeam.Fill(teams);
        HomeTeamDifficulty.Fill(difficulties);
        AwayTeam.Fill(teams);
        AwayTeamDifficulty.Fill(difficulties);
        TimeProfile.Fill(Loader.TimeProfiles.Select(profile => profile.Name));
    }
}
