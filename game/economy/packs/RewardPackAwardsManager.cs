using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>Remembers that the club has earned a pack, until its hub hands it over.</summary>
public sealed class RewardPackAwardsManager : Singleton<RewardPackAwardsManager>
{
    public bool AwardPackDueForWinningMatch, AwardPackDueForUserPromotion;

    public void OnMatchEnded(Match match) =>
        AwardPackDueForWinningMatch = match.HumanTeam is { } club && club.score > club.OpposingTeam.score;

    public void OnUserPromoted() => AwardPackDueForUserPromotion = true;

    /// <summary>Another player's club has earned nothing.</summary>
    protected override void Established() => Listen(CloudServices.Events.OnUserIDChange, (_, _) =>
        AwardPackDueForWinningMatch = AwardPackDueForUserPromotion = false);
}
