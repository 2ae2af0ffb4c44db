namespace ZazovaZido;

/// <summary>Shows a burst where the puck is struck or strikes hard.</summary>
public sealed class PuckImpacts : Component
{
    /// <summary>Impulses, and a speed in metres a second, below which nothing shows.</summary>
    public float SoftestOnBoards = 1, SoftestOnPost = 1, SlowestSave = 10;
    public Template? Boards, Post, Save, Body, SlapShot;

    Puck puck = null!;
    Match match = null!;

    protected override void Started()
    {
        if (Owner.Above<Match>() is not { } played) return;
        puck = Owner.Get<Puck>()!;
        match = played;
        ReusedEffects.Prepare(match, Boards, Post, Save, Body, SlapShot);
        Listen(puck.OnHitRinkSurround, (point, impulse) => ShowIf(impulse.Length() >= SoftestOnBoards, Boards, point));
        Listen(puck.OnHitFrame, (point, impulse) => ShowIf(impulse.Length() >= SoftestOnPost, Post, point));
        Listen(match.OnShotSaved, (_, velocity) => ShowIf(velocity.Length() >= SlowestSave, Save, Owner.Position));
        Listen(match.OnHitByPuckShot, (player, emptied) => ShowIf(player.IsOutfield || emptied, Body, Owner.Position));
        Listen(puck.OnShot, _ => ShowIf(IsSlapShot, SlapShot, Owner.Position));
    }

    bool IsSlapShot => puck.Shot.ShotType is PuckShot.ShotTypes.Slap or PuckShot.ShotTypes.Charged;

    void ShowIf(bool hard, Template? effect, Vector3 point)
    {
        if (hard) ReusedEffects.Show(effect, point, match);
    }
}
