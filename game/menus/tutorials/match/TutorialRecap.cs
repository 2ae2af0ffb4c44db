using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Teaches the faceoff in a player's first match, and again when a beginner keeps mistiming it.</summary>
public sealed class TutorialRecap : TutorialBase
{
    const string FailuresKey = "numFailedFaceoffForTutorial";
    const int UsualFailures = 3;

    /// <summary>The lesson is about to be repeated.</summary>
    public readonly Event OnTutorialRecapTriggeredFaceoff = new();

    int _consecutiveLostFaceOffCount;

    protected override void Started()
    {
        base.Started();
        Listen(Faceoff.OnExitState, OnFaceOffEnded);
        Listen(Faceoff.OnFaceoffOutcomeTooEarly, ProcessFaceoffFailed);
        Listen(Faceoff.OnFaceoffOutcomeTooLate, ProcessFaceoffFailed);
        if (UserStatsAccessor.MatchesStarted == 1) Run(TriggerFaceoffTutorial(firstMatch: true));
    }

    void OnFaceOffEnded()
    {
        if (Faceoff.FaceoffWinningTeam is { humanControl: true }) _consecutiveLostFaceOffCount = 0;
    }

    void ProcessFaceoffFailed()
    {
        if (FranchiseTeamManager.Instance?.GetFranchise().Data.Tier > 0) return;
        _consecutiveLostFaceOffCount++;
        if (_consecutiveLostFaceOffCount != KeyValues.GetKeyValue(FailuresKey, UsualFailures)) return;
        Run(TriggerFaceoffTutorial(firstMatch: false));
        _consecutiveLostFaceOffCount = 0;
    }

    IEnumerator<Wait> TriggerFaceoffTutorial(bool firstMatch)
    {
        yield return firstMatch ? UntilEntered(StatePaths.Faceoff) : UntilLeft(StatePaths.PrepareFaceoff);
        if (!firstMatch) OnTutorialRecapTriggeredFaceoff.Raise();
        yield return Wait.For(FaceoffTutorial());
    }
}
