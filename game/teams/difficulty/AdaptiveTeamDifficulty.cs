namespace ZazovaZido;

/// <summary>A difficulty that helps a newcomer in his first four matches, and less so the further he leads.</summary>
public sealed class AdaptiveTeamDifficulty : TeamDifficultySettings
{
    Team? team;
    NewcomerHelp help = NewcomerHelp.None;

    public override void SetUpForMatch(Team team)
    {
        this.team = team;
        help = NewcomerHelp.Today;
    }

    public override float GetFaceoffWinningTapDuration() => Adjusted(faceoffMinigameWinningTapDuration);
    public override float GetCheckGracePeriodTeamMinimum() => Adjusted(checkGracePeriodTeamMinimum);
    public override float GetCheckGracePeriodTeamMaximum() => Adjusted(checkGracePeriodTeamMaximum);
    public override float GetCheckGracePeriodPlayerMinimum() => Adjusted(checkGracePeriodPlayerMinimum);
    public override float GetCheckGracePeriodPlayerMaximum() => Adjusted(checkGracePeriodPlayerMaximum);
    public override float GetCheckGracePeriodStationaryPlayerMaximum() => Adjusted(checkGracePeriodStationaryPlayerMaximum);

    float Adjusted(float value) => team is null ? value : value * help.NowFor(team);
}
