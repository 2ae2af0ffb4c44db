namespace ZazovaZido;

/// <summary>A giant egg that drops over a skater, cracks as he beats on it, and shatters.</summary>
public sealed class EasterEgg : RinkUberShaderObject
{
    public enum EggState { Falling, Landed, Shattering }

    public const string DropTrigger = "StartDrop", ShatterTrigger = "Shatter", CrackTrigger = "UpdateStartCrackAnim";
    public const string CrackLevelParameter = "StartCrackLevel";
    public const int CrackLevels = 10;
    public const float kWobbleSpeed = 15, kWobbleReduce = 0.94f, kWobbleXZScaleMinimum = 2, kWobbleXZScaleMaximum = 11;
    const float DropHeight = 10;

    static readonly int DropId = Animator.Hash(DropTrigger), ShatterId = Animator.Hash(ShatterTrigger),
        CrackId = Animator.Hash(CrackTrigger), CrackLevelId = Animator.Hash(CrackLevelParameter);

    public required SceneObject EggLandingParticles;

    /// <summary>For the shell's inside, the first excluded object: dark in the cracks, bright once it is open.</summary>
    public required Material EggShellInteriorMaterial;
    public Color EggShellDarkInteriorRGB, EggShellBrightInteriorRGB;

    Animator animator = null!;
    Material interior = null!;
    float yaw, wobbleXScale, wobbleZScale, wobbleElapsed;

    public EggState State { get; private set; }
    public Player? TrappedPlayer { get; private set; }
    public float HP { get; set; }
    public float InitialHP { get; private set; }

    public void Initialise(Player trappedPlayer, float initialHP)
    {
        TrappedPlayer = trappedPlayer;
        InitialHP = initialHP;
        HP = initialHP;
        yaw = Rng.Cosmetic.Range(0f, 360f);
        Owner.Position = trappedPlayer.Position with { Y = DropHeight };
        Owner.Rotation = Rotations.Yaw(yaw);
        interior.Tint = EggShellDarkInteriorRGB;
    }

    /// <summary>Called by its clip.</summary>
    public void OnEasterEggLanded()
    {
        Match?.OnEasterEggLanded.Raise();
        EggLandingParticles.SetActive(true);
        TriggerWobble();
        State = EggState.Landed;
    }

    public void UpdateCrackedAnim()
    {
        animator.SetTrigger(CrackId);
        animator.SetInt(CrackLevelId, Math.Clamp((int)((1 - HP / InitialHP) * CrackLevels), 0, CrackLevels - 1));
        TriggerWobble();
    }

    public void TriggerWobble()
    {
        wobbleXScale = Rng.Cosmetic.Range(kWobbleXZScaleMinimum, kWobbleXZScaleMaximum);
        wobbleZScale = Rng.Cosmetic.Range(kWobbleXZScaleMinimum, kWobbleXZScaleMaximum);
        wobbleElapsed = 0;
    }

    public void Shatter()
    {
        animator.SetTrigger(ShatterId);
        interior.Tint = EggShellBrightInteriorRGB;
        State = EggState.Shattering;
    }

    public override void SetDesiredAlpha(float alpha)
    {
        base.SetDesiredAlpha(alpha);
        interior.Set(AlphaProperty, AdjustedAlpha);
    }

    protected override void Created()
    {
        animator = Owner.Get<Animator>()!;
        interior = EggShellInteriorMaterial.Copy();
        ExcludeObjects[0].Get<SkinnedMeshRenderer>()!.SharedMaterials = [interior];
        base.Created();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ResetAnimatorParameters();
        animator.SetTrigger(DropId);
        EggLandingParticles.SetActive(false);
        State = EggState.Falling;
    }

    protected override void Step()
    {
        base.Step();
        if (State == EggState.Shattering || !TrappedPlayer.Exists()) return;
        Owner.Position = TrappedPlayer.Position with { Y = State == EggState.Falling ? Owner.Position.Y : 0 };
        if (State == EggState.Landed) UpdateWobble();
    }

    void ResetAnimatorParameters()
    {
        animator.ResetTrigger(DropId);
        animator.ResetTrigger(ShatterId);
        animator.ResetTrigger(CrackId);
    }

    void UpdateWobble()
    {
        wobbleElapsed += Time.Delta;
        var (sine, cosine) = MathF.SinCos(kWobbleSpeed * wobbleElapsed);
        Owner.Rotation = Rotations.Euler(sine * wobbleXScale, yaw, cosine * wobbleZScale);
        wobbleXScale *= kWobbleReduce;
        wobbleZScale *= kWobbleReduce;
    }
}
