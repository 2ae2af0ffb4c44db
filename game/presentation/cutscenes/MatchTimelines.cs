namespace ZazovaZido;

/// <summary>The cut-scenes of a stadium.</summary>
public sealed class MatchTimelines : Component
{
    public required TimelineControlIntro NormalIntro, TutorialIntro, BossIntro;
    public required TimelineControlCelebrationGoal[] PostGoalCelebrations;

    /// <summary>The first plays behind the result; one of the others comes before it after an important win.</summary>
    public required TimelineControlCelebrationGoal[] PostMatchCelebrations;

    /// <summary>The intro chosen for this match.</summary>
    public TimelineControlIntro Intro { get => field ?? NormalIntro; set; }

    public TimelineControlCelebrationGoal RandomCelebrationGoal => PostGoalCelebrations.PickRandom();

    public TimelineControlCelebrationGoal GetRandomCelebrationMatch(bool importantWin) =>
        PostMatchCelebrations[importantWin ? Rng.Range(1, PostMatchCelebrations.Length) : 0];
}
