namespace ZazovaZido;

/// <summary>Remembers that the club has earned a pack, until its hub hands it over.</summary>
public sealed class RewardPackAwardsManager : Singleton<RewardPackAwardsManager>
{
    public bool AwardPackDueForWinningMatch, AwardPackDueForUserPromotion;

    public void OnMatchEnded(Match match) =>
        AwardPackDueForWinningMatch = match.HumanTeam is { } club && club.score > club.OpposingTeam.score;

    public void OnUserPromoted() => AwardPackDueForUserPromotion = true;
}
