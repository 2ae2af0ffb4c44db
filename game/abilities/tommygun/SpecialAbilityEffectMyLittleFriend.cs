namespace ZazovaZido;

/// <summary>Fires the burst, puck by puck, for as long as nobody takes its skater off the puck.</summary>
public sealed class SpecialAbilityEffectMyLittleFriend : SpecialAbilityEffect
{
    const string GunBone = "BruiserGangsterMale_tommy_gun_Bone001";

    readonly List<PuckTommyGun> pucks = [];
    int nextPuckIndex;
    float nextPuckTime;
    float? scoredAt;

    public ArcadeSpecialAbilityMyLittleFriend ArcadeSpecialAbility => (ArcadeSpecialAbilityMyLittleFriend)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnMyLittleFriendActiveStateChange;

    CarriedWeapon Gun => field ??= new(this, GunBone);
    int PuckCount => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].PuckCount;
    bool AllPucksInactive => !pucks.Exists(static puck => puck.Owner.ActiveSelf);
    bool HasPuck => Match.Puck.PossessionPlayer == Player;

    Vector3 EndOfTommyGunPosition => Gun.MuzzleAt(ArcadeSpecialAbility.ForwardDistanceFromWeaponBone);

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        CreatePucks();
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        foreach (var end in Match.Stadium.teamObjects) Listen(end.goal.onPuckEnteredGoal, OnPuckEnteredGoal);
        Listen(Match.StateManager.goalKeeping.OnGoalScored, _ => scoredAt = Time.Now);
        Listen(Match.OnBodyCheckHitInRange, (_, checkee) => EndIfSkaterIs(checkee));
        Listen(Match.OnPokeCheckHitInRange, (_, checkee) => EndIfSkaterIs(checkee));
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        Gun.SetDrawn(true);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        StartFiringPucks();
    }

    protected override void OnJailed(Player player) => EndIfSkaterIs(player);
    protected override void OnSeduced(Player player) => EndIfSkaterIs(player);
    protected override void OnEgged(Player player) => EndIfSkaterIs(player);

    protected override void StepWhileActive()
    {
        if (HasPuck) UpdateFiringPucks();
        if (!HasPuck || nextPuckIndex > 0 && AllPucksInactive) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        Player.Motion.onSpecialFinishEvent.Raise(0, 0);
        Gun.SetDrawn(false);
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        Gun.SetDrawn(false);
    }

    void CreatePucks()
    {
        var container = World.Spawn(new($"SpecialAbilityPucks({Player.FullName})"), Match.Owner);

        // The last shot is the match's own puck.
        for (int index = 0; index < PuckCount - 1; index++)
        {
            var puck = ArcadeSpecialAbility.PuckTommyGunPrefab.Copy(container).Get<PuckTommyGun>()!;
            puck.Owner.Name = $"Puck {index}";
            puck.Owner.SetActive(false);
            Match.OnTommyGunPuckCreated.Raise(puck, Player);
            Listen(Match.OnPuckTommyGunFired, puck.Shot.OnTommyGunFire);
            pucks.Add(puck);

            Match.RecorderManager.Join(container.Add(new PuckTommyGunRecorder { Puck = puck }));
        }
    }

    void StartFiringPucks()
    {
        nextPuckIndex = 0;
        nextPuckTime = Time.Now;
    }

    void UpdateFiringPucks()
    {
        if (nextPuckIndex == PuckCount || Time.Now < nextPuckTime) return;
        if (nextPuckIndex < pucks.Count) FireTommyGunPuck(pucks[nextPuckIndex]);
        else FireMatchPuck();
        EnableCastingParticles();
        nextPuckIndex++;
        nextPuckTime = Time.Now + ArcadeSpecialAbility.TimeBetweenPucks;
    }

    void FireTommyGunPuck(PuckTommyGun puck)
    {
        Load(puck);
        puck.SphereCollider.Enabled = true;
        puck.Enable();
        Match.OnPuckTommyGunFired.Raise(puck, Player);
    }

    void FireMatchPuck()
    {
        Load(Match.Puck);

        // The damage of a shot falls with the way that it has come.
        Match.Puck.Shot.ShotStartRinkPosition = Match.Puck.RinkPosition;
        Match.PuckGoesLoose();
        Match.OnTommyGunFinalPuckShot.Raise(Player);
    }

    /// <summary>Puts a puck at the muzzle, with the velocity that takes it to the middle of the goal.</summary>
    void Load(Puck puck)
    {
        var muzzle = EndOfTommyGunPosition;
        puck.ResetPuck(muzzle);
        PlayerStateShot.ComputeShotVelocityToTarget(
            puck, Player, Vector2.Zero, ArcadeSpecialAbility.PuckSpeed, out var velocity, muzzle);
        puck.SetVelocity(velocity);
    }

    void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        // The referees hear of it first. What they have counted needs the match's puck in the net, even after the burst.
        bool counts = Active || scoredAt == Time.Now;
        if (counts && puck is PuckTommyGun extra && puck.Shot.ShootingPlayer == Player) SwapTommyGunPuckForMatchPuck(extra);
    }

    void SwapTommyGunPuckForMatchPuck(PuckTommyGun extra)
    {
        Match.Puck.Position = extra.Owner.Position;
        Match.Puck.SetVelocity(extra.GetVelocity());
        Match.PuckGoesLoose();
        extra.Owner.SetActive(false);
    }

    void EndIfSkaterIs(Player? player)
    {
        if (Active && player == Player) EndEffect();
    }
}
