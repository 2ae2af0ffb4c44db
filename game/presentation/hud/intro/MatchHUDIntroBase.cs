namespace ZazovaZido;

/// <summary>A panel that is shown for as long as the intro asks for it by name.</summary>
public abstract class MatchHUDIntroBase : MatchHUDPanel
{
    public abstract string PresenterEventName { get; }

    /// <summary>"Overall 412", for a player or a team.</summary>
    public static string Overall(int rating) => Localisation.Format("ArcadeHub/Overall", rating.GetLocalisedString());

    /// <summary>A club's players have no levels to add up: it is rated as in its league.</summary>
    public static string Overall(TeamData team) => Overall(
        (team as HockeyTeamData)?.GetOverallTeamRating() is > 0 and var rating
            ? rating
            : Maths.RoundToInt(team.TeamAttributes.Overall));

    public static string Overall(PlayerData player) => Overall((player as HockeyPlayerData)?.GetOverallPlayerRating() ?? 0);

    protected override void Connect() => FollowCutScenes(PresenterEventName);
}
