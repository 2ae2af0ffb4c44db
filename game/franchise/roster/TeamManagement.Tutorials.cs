/*
 * Decides when the strategy and training tutorials may begin, and runs the steps that are active.
 * Progress is kept as named events in the club's tutorials, so it belongs to the loaded club.
 * CheckTutorials first evaluates both conditions and then runs steps, and it passes itself as the
 * callback to go on from there.
 */
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// When the coach has something to show here.
public sealed partial class TeamManagement
{
    const int SeasonsBeforeStrategies = 2, StrategiesToAfford = 2;

    public TutorialCollection? Tutorials;

    static int SeasonsPlayed => FranchiseLeague.Active?.SaveData.SeasonsPlayed ?? 0;

    public void ResetForTutorial()
    {
        TrainingTabToggle.IsOn = true;
        // The panel is closed without its animation. The Open trigger is reset as well, since one
        // still pending could slide it out again.
        if (!_extensionOpen) return;
        SlideAnimator.SetBool(IsOpen, false);
        SlideAnimator.ResetTrigger(Open);
        SlideAnimator.Play(StaticState);
        _extensionOpen = false;
    }

    static bool HasFired(string tutorialEvent) => Club?.Tutorials.HasEventFired(tutorialEvent) == true;

    /// <summary>A first swap that was broken off, also by ending the game, begins again with its first step.</summary>
    static void ForgetUnfinishedSwap()
    {
        Club?.Tutorials.RemoveEvent(kSwapPlayers1);
        Club?.Tutorials.RemoveEvent(kSwapPlayers2);
    }

    void CheckTutorials()
    {
        // Strategy goes first, because the training check reads the event that this may set.
        EvaluateStrategyTutorial();
        EvaluateTrainingTutorial();
        BaseTutorial? running = null;
        // Each new step is run once. If A finishes at once, B becomes active and runs; if B is
        // still active afterwards, the loop ends and its callback resumes the check.
        while (Tutorials?.GetActiveTutorial() is { } step && step != running)
        {
            running = step;
            step.RunActionWithCallback(CheckTutorials);
        }
    }

    void EvaluateStrategyTutorial()
    {
        if (Club is not { } club || HasFired(kStrategyIntroReady)) return;
        // Someone who has bought strategies already needs no introduction, so all its events are
        // set together.
        if (StrategySelectionPopup.HasBoughtAnything())
        {
            foreach (string name in (string[])[kStrategyItemBought, kStrategyIntroReady, kStrategyIntroSeen])
                club.Tutorials.AddEvent(name);
            club.Save();
        }
        else if (SeasonsPlayed >= SeasonsBeforeStrategies && StrategySelectionPopup.CanBuyQuantity(StrategiesToAfford))
            club.NoteTutorialEvent(kStrategyIntroReady);
    }

    void EvaluateTrainingTutorial()
    {
        if (_extensionOpen || HasFired(kTrainingReady) || !HasFired(kPlayPressed)) return;
        // Training waits while the strategy introduction is due but hasn't been seen.
        if (HasFired(kStrategyIntroReady) && !HasFired(kStrategyIntroSeen)) return;
        if (HasFired(kTrainingBought) || SeasonsPlayed > 0) Club?.NoteTutorialEvent(kTrainingReady);
    }
}
