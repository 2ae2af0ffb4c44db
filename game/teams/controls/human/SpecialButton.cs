namespace ZazovaZido;

/// <summary>The button that fires one skater's special ability, with his portrait, its group and its cooldown.</summary>
public sealed class SpecialButton : Component
{
    public const string
        StartCooldownTrigger = "StartCooldown", FinishCooldownTrigger = "FinishCooldown", StartReadyLoopTrigger = "StartReadyLoop";

    static readonly int
        StartCooldownID = Animator.Hash(StartCooldownTrigger),
        FinishCooldownID = Animator.Hash(FinishCooldownTrigger),
        StartReadyLoopID = Animator.Hash(StartReadyLoopTrigger);

    public required Image FillImage, PlayerImage;
    public required Animator Animator;
    public Image[] GroupImages = [];

    public Player? Player { get; set; }

    /// <summary>A portrait reads its colour as an order: red greys it, black leaves it alone.</summary>
    public bool Saturate { set => PlayerImage.Color = value ? new(1, 0, 0) : Color.Black; }

    public void StartCooldown() => Fire(StartCooldownID);
    public void FinishCooldown() => Fire(FinishCooldownID);
    public void StartReadyLoop() => Fire(StartReadyLoopID);

    public void ShowWhetherReady()
    {
        if (Player?.specialAbility is not { } ability) return;
        if (ability.CooldownTimeRemaining > 0) StartCooldown();
        else StartReadyLoop();
    }

    // The controls are hidden while play rests, after which the animator begins anew.
    protected override void WhenEnabled() => ShowWhetherReady();

    void Fire(int trigger)
    {
        foreach (int other in (ReadOnlySpan<int>)[StartCooldownID, FinishCooldownID, StartReadyLoopID])
            Animator.ResetTrigger(other);
        Animator.SetTrigger(trigger);
    }
}
