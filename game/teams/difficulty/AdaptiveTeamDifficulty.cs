using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>A difficulty that helps a newcomer in his first four matches, and less so the further he leads.</summary>
public sealed class AdaptiveTeamDifficulty : TeamDifficultySettings
{
    const int AdjustedMatches = 4;

    Team? team;
    float multiplier = 1, reductionPerGoal = 0.25f;

    public override void SetUpForMatch(Team team)
    {
        this.team = team;
        int played = UserStatsAccessor.MatchesCompleted;
        multiplier = played is >= 0 and < AdjustedMatches
            ? KeyValues.GetKeyValue($"attributeAdjustFactorMatch{played + 1}", 100) / 100f : 1;
        reductionPerGoal = KeyValues.GetKeyValue("attributeAdjustFactorReduction", 25) / 100f;
    }

    public override float GetFaceoffWinningTapDuration() => Adjusted(faceoffMinigameWinningTapDuration);
    public override float GetCheckGracePeriodTeamMinimum() => Adjusted(checkGracePeriodTeamMinimum);
    public override float GetCheckGracePeriodTeamMaximum() => Adjusted(checkGracePeriodTeamMaximum);
    public override float GetCheckGracePeriodPlayerMinimum() => Adjusted(checkGracePeriodPlayerMinimum);
    public override float GetCheckGracePeriodPlayerMaximum() => Adjusted(checkGracePeriodPlayerMaximum);
    public override float GetCheckGracePeriodStationaryPlayerMaximum() => Adjusted(checkGracePeriodStationaryPlayerMaximum);

    float Adjusted(float value)
    {
        if (team is null) return value;
        int humanLead = (team.score - team.OpposingTeam.score) * (team.humanControl ? 1 : -1);
        return value * Maths.Lerp(multiplier, 1, reductionPerGoal * Math.Max(humanLead, 0));
    }
}
