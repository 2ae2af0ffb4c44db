namespace ZazovaZido;

/// <summary>The cut-scenes of a stadium.</summary>
public sealed class MatchTimelines : Component
{
    public required TimelineControlBase NormalIntro, TutorialIntro, BossIntro;
    public required TimelineControlBase[] PostGoalCelebrations;

    /// <summary>The first plays behind the result; one of the others comes before it after an important win.</summary>
    public required TimelineControlBase[] PostMatchCelebrations;

    /// <summary>The intro chosen for this match.</summary>
    public TimelineControlBase Intro { get; set; } = null!;

    public TimelineControlBase RandomCelebrationGoal => PostGoalCelebrations.PickRandom();

    public TimelineControlBase GetRandomCelebrationMatch(bool importantWin) =>
        PostMatchCelebrations[importantWin ? Rng.Range(1, PostMatchCelebrations.Length) : 0];
}
