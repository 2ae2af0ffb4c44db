namespace ZazovaZido;

/// <summary>A panel that is shown for as long as the intro asks for it by name.</summary>
public abstract class MatchHUDIntroBase : MatchHUDPanel
{
    public abstract string PresenterEventName { get; }

    /// <summary>"Overall 412", for a player or a team.</summary>
    public static string Overall(int rating) => Localisation.Format("ArcadeHub/Overall", rating.GetLocalisedString());

    public static string Overall(TeamData team) => Overall(Maths.RoundToInt(team.Rating));
    public static string Overall(PlayerData player) => Overall((player as HockeyPlayerData)?.GetOverallPlayerRating() ?? 0);

    protected override void Connect() => FollowCutScenes(PresenterEventName);
}
