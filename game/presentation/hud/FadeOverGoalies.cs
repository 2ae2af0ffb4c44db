namespace ZazovaZido;

/// <summary>Lets a box of the HUD or the controls fade while a goalie, or the bar over his head, is behind it.</summary>
public sealed class FadeOverGoalies : Component
{
    // In metres: the height takes in his energy bar, and the width his outstretched pads.
    const float GoalieHeight = 2.6f, GoalieWidth = 2;
    const float FadeSeconds = 0.15f;

    public required CanvasGroup Group;
    public float FadedAlpha;

    Match? match;
    bool justShown;

    protected override void WhenEnabled() => justShown = true;
    protected override void Started() => match = Owner.Above<MatchObserver>()?.Match;

    protected override void LateStep()
    {
        if (match is null) return;

        // Only play counts: a close-up during a stoppage may have a goalie anywhere.
        bool inPlay = match.StateManager.timeKeeping.inPlay;
        float wanted = inPlay && (CoversGoalieOf(match.HomeTeam) || CoversGoalieOf(match.AwayTeam)) ? FadedAlpha : 1;
        Group.Alpha = justShown ? wanted : Maths.MoveTowards(Group.Alpha, wanted, Time.UnscaledDelta / FadeSeconds);
        justShown = false;
    }

    bool CoversGoalieOf(Team team)
    {
        if (Camera.Main is not { } camera) return false;
        if (team.GetActivePlayer(PlayerPosition.GoalieOrExtra) is not { } goalie) return false;
        var feet = camera.WorldToScreen(goalie.Owner.Position);
        var top = camera.WorldToScreen(goalie.Owner.Position + camera.Owner.Up * GoalieHeight);
        if (feet.Z <= 0) return false;

        var rect = Owner.Rect;
        var lowest = rect.ScreenToLocal(feet.AsVector2());
        var highest = rect.ScreenToLocal(top.AsVector2());
        var size = new Vector2(GoalieWidth / GoalieHeight, 1) * (highest.Y - lowest.Y);
        var apart = Vector2.Abs((lowest + highest) / 2 - rect.Bounds.Center);
        var touching = (size + rect.Bounds.Size) / 2;
        return apart.X < touching.X && apart.Y < touching.Y;
    }
}
