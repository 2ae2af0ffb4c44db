namespace ZazovaZido;

/// <summary>Flies the parrot down to the puck and on to its skater, who gets the puck at the end of the flight.</summary>
public sealed class SpecialAbilityEffectPrettyPollyStrikesAgain : SpecialAbilityEffect
{
    const float RangeBuffer = 1.05f, Halfway = 0.5f;

    /// <summary>The share of the way home on which it turns.</summary>
    const float TurningShare = 0.25f;

    /// <summary>How far beside the puck the flight begins, and how high above the ice it begins and goes home.</summary>
    public Vector2 ParrotOffset;
    public float Duration = 3;

    Parrot parrot = null!;
    SceneObject puckBone = null!;
    Vector3 parrotStartPosition, puckOriginalPosition;
    float elapsedSinceStart;
    bool flying, tauntActive, puckCollected;

    public ArcadeSpecialAbilityPrettyPollyStrikesAgain ArcadeSpecialAbility =>
        (ArcadeSpecialAbilityPrettyPollyStrikesAgain)Settings;

    public override bool IsPossibleDueToSpecificAbilityCriteria => IsDistanceInRange(
        Vector2.Distance(Match.Puck.RinkPosition, Player.RinkPosition),
        ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].Range, RangeBuffer);

    public override bool IsAtWork => flying || base.IsAtWork;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnPrettyPollyStrikesAgainActiveStateChange;

    float ElapsedNormalised => Maths.Clamp01(elapsedSinceStart / Duration);

    /// <summary>Where he stands if his stick is in a net, as the puck would count there.</summary>
    Vector3 PlaceAtStick
    {
        get
        {
            var stick = Player.PuckBone.Position;
            return Puck.InsideRink((RinkConstants.IsInNet(stick.WorldToRinkVector()) ? Player.Position : stick) with { Y = 0 });
        }
    }

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        parrot = CreateProp<Parrot>(ArcadeSpecialAbility.ParrotPrefab);
        puckBone = parrot.Owner.Child(Parrot.PuckBonePath)!;
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnTaunt, OnTaunt);
        Listen(Match.OnTauntFinish, OnTauntFinish);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        elapsedSinceStart = 0;
        flying = true;
        ActivateParrot();
    }

    /// <summary>The parrot flies while time is frozen, too.</summary>
    protected override void Step()
    {
        if (flying && !tauntActive)
        {
            UpdateParrot();
            if (ElapsedNormalised >= Halfway && !puckCollected) CollectPuck();
            elapsedSinceStart += Time.Delta;
        }
        base.Step();
    }

    protected override void LateStep()
    {
        base.LateStep();
        if (puckCollected) Match.Puck.ResetPuck(puckBone.Position);
    }

    protected override void StepWhileActive()
    {
        if (elapsedSinceStart >= Duration) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        EndFlight();
        TransferPuckToPlayer();
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        if (puckCollected) Match.Puck.ResetPuck(puckOriginalPosition);
        EndFlight();
    }

    void ActivateParrot()
    {
        puckOriginalPosition = Match.Puck.Position;
        float outwards = puckOriginalPosition.X > 0 ? ParrotOffset.X : -ParrotOffset.X;
        parrotStartPosition = puckOriginalPosition + new Vector3(-outwards, ParrotOffset.Y, 0);
        parrot.Owner.Rotation = Rotations.Look(new(outwards, 0, 0));
        UpdateParrot();
        Show(Parrot.FlyState, parrot.FlyingSize);
    }

    void UpdateParrot()
    {
        float share = ElapsedNormalised / Halfway;
        if (share < 1) parrot.Owner.Position = Maths.Lerp(parrotStartPosition, puckOriginalPosition, share);
        else CarryHome(share - 1);
    }

    /// <summary>Up, over to its skater, and down to his stick.</summary>
    void CarryHome(float share)
    {
        Vector3 there = PlaceAtStick, came = puckOriginalPosition - parrotStartPosition, way = there - puckOriginalPosition;
        var lift = Vector3.UnitY * ParrotOffset.Y * Maths.Sin(180 * share);
        parrot.Owner.Position = Maths.Lerp(puckOriginalPosition, there, Maths.SmoothStep(0, 1, share)) + lift;
        parrot.Owner.Rotation = Rotations.Slerp(
            Rotations.Look(came with { Y = 0 }), Rotations.Look(way with { Y = 0 }), share / TurningShare);
    }

    /// <summary>A carrier must let go of it, or his stick would pull it back in every frame.</summary>
    void CollectPuck()
    {
        puckCollected = true;
        if (Match.Puck.PossessionPlayer is not null) Match.PuckGoesLoose();

        // The way home may lead over a goal, in which it must not count.
        Match.Puck.SphereCollider.Enabled = false;
        Match.Puck.Frozen = Manager.TimeFrozen;
    }

    void EndFlight()
    {
        flying = false;
        puckCollected = false;
        Match.Puck.SphereCollider.Enabled = true;
        DisableRinkUberShaderObjectWithFadeOut(parrot, 0);
    }

    void TransferPuckToPlayer()
    {
        Match.Puck.Frozen = false;
        Match.Puck.ResetPuck(PlaceAtStick);
        Match.PossessionPlayer = Player;
    }

    void OnTaunt(Player player)
    {
        if (player != Player) return;
        tauntActive = true;
        Perch(Player.Owner);
        Show(Parrot.TauntState, parrot.PerchedSize);
    }

    void OnTauntFinish(Player player)
    {
        if (player != Player) return;
        tauntActive = false;
        parrot.Owner.SetActive(false);
        Perch(Match.Owner);
    }

    void Perch(SceneObject on)
    {
        parrot.Owner.SetParent(on);
        parrot.Owner.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    void Show(string state, float size)
    {
        parrot.Owner.Scaled(size);
        EnableRinkUberShaderObject(parrot);
        parrot.Animator.Play(state);
        parrot.Animator.Evaluate(0);
    }
}
