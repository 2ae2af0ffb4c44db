namespace Blueline.Tools;

// In a shootout's goalkeeping minigame he waits for the puck, and points at it once he has seen it.
sealed partial class KeyPlayer
{
    /// <summary>In the order of the minigame's areas.</summary>
    static readonly Vector2[] SavingWays = [new(-1, 0), new(1, 0), new(-1, -1), new(0, -1), new(1, -1)];

    readonly MatchHUDShootoutMinigame minigame = match.Observers.OfType<MatchHUD>().Single().Shootout;
    int waited, savesAfter;

    /// <summary>Seconds from the sight of the puck to his choice, on average. With infinity he lets every shot pass.</summary>
    public float SavingReaction { get; init; } = 0.4f;

    /// <summary>With a mouse, whose pointer has to get there first, he clicks the puck.</summary>
    public MouseForKeys? Mouse { get; init; }

    void KeepGoal()
    {
        int shown = minigame.MinigamePuckImages.FindIndex(puck => puck.Owner.ActiveSelf);
        if (shown < 0)
        {
            LetGo();
            Mouse?.Point(minigame.MinigamePanelImage.Rect.ScreenCenter);
            waited = 0;
            return;
        }
        var target = minigame.MinigameTargetImages[shown].Rect;
        if (waited == 0) savesAfter = (int)(60 * (ReactionTime() + (Mouse is null ? 0 : PointingTime(target))));
        waited++;
        if (waited <= savesAfter) return;
        if (Mouse is null) Steer(SavingWays[shown]);
        else if (waited == savesAfter + 1) Mouse.Click(target.ScreenCenter);
    }

    /// <summary>Nobody is equally quick each time: two of three are within a sixth of the average.</summary>
    float ReactionTime() => SavingReaction * (0.5f + (random.NextSingle() + random.NextSingle() + random.NextSingle()) / 3);

    /// <summary>From the middle of the goal, by Fitts's law.</summary>
    float PointingTime(UiRect target)
    {
        float distance = Vector2.Distance(minigame.MinigamePanelImage.Rect.ScreenCenter, target.ScreenCenter);
        var size = target.ScreenBounds;
        return 0.1f + 0.126f * MathF.Log2(distance / MathF.Min(size.Width, size.Height) + 1);
    }
}
