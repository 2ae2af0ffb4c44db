/*
 * Fills a single caption on demand: each of four show events is bound to a team and a position,
 * and ShowPlayer looks up whoever holds that position when the event fires. Nothing is filled on
 * connecting.
 */
namespace ZazovaZido;

/// <summary>A caption for the centre or the goalie of either side. No intro asks for it at present.</summary>
public sealed class MatchHUDIntroPlayerDetails : MatchHUDPanel
{
    public required Text TeamName, PlayerName, PlayerOverallRatingNumber;
    public required Image TeamShirtImage;
    public ArcadeCharacterCard? Card;

    protected override void Connect()
    {
        Follow(PanelEvents.ShowHomeCenterDetails, Match.HomeTeam, PlayerPosition.Center);
        Follow(PanelEvents.ShowHomeGoalieDetails, Match.HomeTeam, PlayerPosition.GoalieOrExtra);
        Follow(PanelEvents.ShowAwayCenterDetails, Match.AwayTeam, PlayerPosition.Center);
        Follow(PanelEvents.ShowAwayGoalieDetails, Match.AwayTeam, PlayerPosition.GoalieOrExtra);
        // One hide event serves all four captions, since they share the same panel.
        Listen(Match.Presenter.GetHideEvent(PanelEvents.HidePlayerDetails), _ => Hide());
    }

    void Follow(string eventName, Team team, PlayerPosition position) =>
        Listen(Match.Presenter.GetShowEvent(eventName), _ => ShowPlayer(team, position));

    void ShowPlayer(Team team, PlayerPosition position)
    {
        // With no player there, or one without data, the panel stays as it was, shown or hidden.
        if (team.GetFormationPlayer(position)?.playerData is not { } player) return;
        TeamName.Value = team.teamData.TeamName;
        TeamBadge.ShowShirt(TeamShirtImage, team.teamData);
        PlayerName.Value = player.FirstName;
        PlayerOverallRatingNumber.Value = MatchHUDIntroBase.Overall(player);
        Card?.Show(player, team.teamData);
        Show();
    }
}
