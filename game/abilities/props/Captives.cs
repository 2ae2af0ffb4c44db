namespace ZazovaZido;

/// <summary>What the jail and the egg have in common in their dealings with a victim.</summary>
static class Captives
{
    const float PuckSpeed = 5;

    /// <summary>If he has the puck, it slides on without him.</summary>
    public static void SpillPuck(Player victim)
    {
        var match = victim.Match;
        if (match.Puck.PossessionPlayer != victim) return;
        match.PuckGoesLoose();
        match.Puck.SetVelocity(victim.Forward * PuckSpeed);
    }

    /// <summary>A check or a blast has shaken him out of his state, and he would now skate off with his prison.</summary>
    public static bool IsGettingAway(Player victim) =>
        victim.Motion.CurrentAnimationState is AnimationState.Skate or AnimationState.Stop or AnimationState.Turn180;
}
