namespace ZazovaZido;

/// <summary>Coins left on the ice for a while, over which the caster's opponents fall.</summary>
public sealed class HeapOfCoins : RinkUberShaderObject
{
    public const string Tag = "SpecialAbilityHeapOfCoins";

    /// <summary>By so much a second it grows, and by twice as much it shrinks.</summary>
    public const float kScaleMaximumDelta = 2;
    const float SlideLength = 9, SlideSeconds = 1.247f, SlideSlowsFrom = 0.477f;

    public float FullSizeScale = 1;

    /// <summary>Each heap takes one of these shapes.</summary>
    public required Mesh[] meshes;
    public required ObjectHighlighter ObjectHighlighter;

    float startTime;
    bool listening, shrinking;

    public Player? CastingPlayer { get; set; }
    public float EffectDamage { get; set; }
    public float Duration { get; set; }

    public float Scale
    {
        get;
        set
        {
            field = value;
            Owner.Scaled(value);
        }
    }

    /// <summary>Readies it for being shown. The human's heaps are fainter, so that he can tell which are harmless.</summary>
    public void Setup(Player caster, float damage, float duration, float humanAlpha)
    {
        Owner.SetActive(false);
        CastingPlayer = caster;
        EffectDamage = damage;
        Duration = duration;
        Owner.Rotation *= Rotations.Yaw(Rng.Cosmetic.Range(0f, 360f));
        SetDesiredAlpha(caster.team.humanControl ? humanAlpha : 1);
        if (!listening) Listen(caster.Match.OnHeapOfCoinsCollision, OnHeapOfCoinsCollision);
        listening = true;
    }

    public void ShrinkAndDisable() => shrinking = true;

    public void ShowCollisionParticles()
    {
        var settings = (ArcadeSpecialAbilityRichesBeyondCompare)CastingPlayer!.playerData.SpecialAbility!;
        ReusedEffects.Show(settings.CoinHeapCollisionParticlesPrefab.GetValue(), Owner.Position with { Y = 0 }, Match!);
    }

    public void OnHeapOfCoinsCollision(Player skater, HeapOfCoins heap)
    {
        if (heap != this || skater.team == CastingPlayer?.team || skater.IsGoalieOrExtra) return;
        ShowCollisionParticles();
        if (Match!.Puck.PossessionPlayer == skater) Match.PuckGoesLoose();
        skater.energy.TakeDamage(EffectDamage, source: null);
        if (skater.Energy != 0) skater.stateManager.Stagger();
        else SlideAway(skater);
        ShrinkAndDisable();
    }

    protected override void Created()
    {
        base.Created();
        Owner.Below<MeshRenderer>()!.Mesh = Rng.Cosmetic.Pick(meshes);
    }

    // Not the base's, which would undo the alpha that was just set up.
    protected override void WhenEnabled()
    {
        startTime = Time.Now;
        shrinking = false;
        Scale = 0;
    }

    protected override void Step()
    {
        base.Step();
        if (Time.Now > startTime + Duration) ShrinkAndDisable();
        float step = kScaleMaximumDelta * Time.Delta;
        if (!shrinking) Scale = Maths.MoveTowards(Scale, FullSizeScale, step);
        else if (Scale > 0) Scale = Maths.MoveTowards(Scale, 0, 2 * step);
        else Owner.SetActive(false);
    }

    static void SlideAway(Player skater) =>
        skater.fixedMotion.BeginNewMotion(skater.RinkPosition + skater.RinkForward * SlideLength, SlideSeconds, SlideSlowsFrom);
}

/// <summary>The solid of a heap: coins fly when the puck hits it.</summary>
public sealed class HeapOfCoinsCollision : Component
{
    public HeapOfCoins HeapOfCoins { get; private set; } = null!;

    protected override void Created() => HeapOfCoins = Owner.Above<HeapOfCoins>()!;

    protected override void ContactBegan(in Contact contact)
    {
        if (contact.Other.Owner.Tag == Puck.Tag) HeapOfCoins.ShowCollisionParticles();
    }
}

/// <summary>Notices when a skater runs into an opponent's coins.</summary>
public sealed class HeapOfCoinsTrigger : Component
{
    public const string HeapofCoinsTag = HeapOfCoins.Tag;

    public required PlayerStateManager stateManager;

    public static void ProcessHeapOfCoinsCollision(Player skater, HeapOfCoins heap) =>
        skater.Match.OnHeapOfCoinsCollision.Raise(skater, heap);

    protected override void TriggerEntered(Collider other)
    {
        var skater = stateManager.player;
        if (other.Owner.Tag != HeapofCoinsTag || !skater.Match.StateManager.timeKeeping.inPlay) return;
        if (stateManager.SpecialAbilityInProgress || other.Owner.Above<HeapOfCoins>() is not { } heap) return;
        if (heap.CastingPlayer?.team != skater.team) ProcessHeapOfCoinsCollision(skater, heap);
    }
}

/// <summary>The ring under a heap of coins, in its team's colour; it always lies flat on the ice.</summary>
public sealed class CoinHeapHighlighter : ObjectHighlighter
{
    public override bool IsOffscreenPlayerHighlight => false;
}
