namespace ZazovaZido;

/// <summary>
/// Lets a box of the HUD or the controls fade while a goalie, the puck's carrier or the steered skater is behind it.
/// </summary>
public sealed class FadeOverPlayers : Component
{
    // In metres: the height takes in an energy bar, and the width a goalie's outstretched pads.
    const float PlayerHeight = 2.6f, PlayerWidth = 2;
    const float FadeSeconds = 0.15f;

    public required CanvasGroup Group;
    public float FadedAlpha;

    Match? match;
    HumanGameControls? controls;
    bool justShown;

    /// <summary>Whether he is seen, or would be, behind the box.</summary>
    public bool Covers(Player? player)
    {
        if (player is null || Camera.Main is not { } camera) return false;
        var feet = camera.WorldToScreen(player.Owner.Position);
        var top = camera.WorldToScreen(player.Owner.Position + camera.Owner.Up * PlayerHeight);
        if (feet.Z <= 0) return false;

        var rect = Owner.Rect;
        var lowest = rect.ScreenToLocal(feet.AsVector2());
        var highest = rect.ScreenToLocal(top.AsVector2());
        var size = new Vector2(PlayerWidth / PlayerHeight, 1) * (highest.Y - lowest.Y);
        var apart = Vector2.Abs((lowest + highest) / 2 - rect.Bounds.Center);
        var touching = (size + rect.Bounds.Size) / 2;
        return apart.X < touching.X && apart.Y < touching.Y;
    }

    protected override void WhenEnabled() => justShown = true;

    protected override void Started()
    {
        match = Owner.Above<MatchObserver>()?.Match;
        if (match is null) return;
        foreach (var observer in match.Observers) controls ??= observer as HumanGameControls;
    }

    protected override void LateStep()
    {
        float wanted = IsInTheWay() ? FadedAlpha : 1;
        Group.Alpha = justShown ? wanted : Maths.MoveTowards(Group.Alpha, wanted, Time.UnscaledDelta / FadeSeconds);
        justShown = false;
    }

    // Only play counts: a close-up during a stoppage may have anybody anywhere.
    bool IsInTheWay() => match is { StateManager.timeKeeping.inPlay: true }
        && (Covers(match.HomeTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra))
            || Covers(match.AwayTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra))
            || Covers(match.PossessionPlayer)
            || Covers(controls?.HumanController.ControlledPlayer));
}
