namespace ZazovaZido;

// What came of the user's shots: whatever happens to the puck within two seconds of one.
public sealed partial class MetricsMatchObserver
{
    public enum ShotOutcomeType { Miss, Save, Block, HitFrame, Offside, Goal }

    public const float kShotOutcomeMaximumElapsed = 2;

    /// <summary>Room enough that no shot of a match allocates.</summary>
    const int UsualMostShots = 256;

    /// <summary>One for each shot of either side; empty until something has come of it.</summary>
    readonly List<ShotOutcomeType?> _shotOutcomes = new(UsualMostShots);
    float? _userPuckShotTime;

    public int UserShotOutcomeMissCount => CountOf(ShotOutcomeType.Miss);
    public int UserShotOutcomeSaveCount => CountOf(ShotOutcomeType.Save);
    public int UserShotOutcomeBlockCount => CountOf(ShotOutcomeType.Block);
    public int UserShotOutcomeHitFrameCount => CountOf(ShotOutcomeType.HitFrame);
    public int UserShotOutcomeOffsideCount => CountOf(ShotOutcomeType.Offside);
    public int UserShotOutcomeGoalCount => CountOf(ShotOutcomeType.Goal);

    Player? TheirGoalie => Match.AITeam.GetActivePlayer(PlayerPosition.GoalieOrExtra);

    int CountOf(ShotOutcomeType outcome) => _shotOutcomes.Count(entry => entry == outcome);

    void FollowShots()
    {
        var puck = Match.Puck;
        Listen(puck.OnShot, _ => OnShot());
        Listen(puck.OnHitFrame, (_, _) => Deliver(ShotOutcomeType.HitFrame));
        Listen(puck.OnEnterBehindGoalLineOutsideGoal, () => Deliver(ShotOutcomeType.Miss));
        Listen(puck.OnHitPlayer, (hit, _) => OnPuckHitPlayer(hit));
        Listen(Match.OnShotSaved, (goalie, _) =>
        {
            if (goalie == TheirGoalie) Deliver(ShotOutcomeType.Save);
        });
    }

    void OnShot()
    {
        _shotOutcomes.Add(null);
        if (IsUser(Match.PossessionPlayer)) _userPuckShotTime = Time.Now;
    }

    void OnPuckHitPlayer(SceneObject limb)
    {
        if (TheirGoalie is null) Log.Error("OnPuckHitPlayer goalie is null");
        Deliver(TheirGoalie is { } goalie && limb.IsAtOrBelow(goalie.Owner) ? ShotOutcomeType.Save : ShotOutcomeType.Block);
    }

    /// <summary>A puck that was blocked or has hit the frame flies on, and may yet come to something else.</summary>
    void Deliver(ShotOutcomeType outcome)
    {
        if (_userPuckShotTime is not { } shotAt || Time.Now > shotAt + kShotOutcomeMaximumElapsed) return;
        _shotOutcomes[^1] = outcome;
        if (outcome is not (ShotOutcomeType.Block or ShotOutcomeType.HitFrame)) _userPuckShotTime = null;
    }
}
