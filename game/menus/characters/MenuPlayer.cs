namespace ZazovaZido;

/// <summary>A character in a menu: he idles in his own way, shows off now and then, and cheers when he is upgraded.</summary>
public sealed class MenuPlayer : Component
{
    public const string SpotTrigger = "DoSpot", UpgradeTrigger = "DoUpgrade";

    /// <summary>Without one he keeps the idle that all have in common.</summary>
    public HockeyPlayerData? playerData;
    public Animator? playerAnimator;

    /// <summary>An effect that lies inactive until he is upgraded, and switches itself off again.</summary>
    public SceneObject? UpgradeGlow;
    public float minimumTimeBetweenSpotAnims = 10, maximumTimeBetweenSpotAnims = 60;
    public string spotTriggerName = SpotTrigger, upgradeTriggerName = UpgradeTrigger;

    float currentSpotTimer;
    string? cheer;

    Animator Animator => playerAnimator ??= Owner.Get<Animator>()!;

    public static string IdleStateOf(string uniqueName) => $"{uniqueName}.Idle";

    public static string CheerState(int way) => $"Cheer.{way}";

    /// <summary>He cheers on and on, in one of the ways of the ice.</summary>
    public void Cheer(int way)
    {
        cheer = CheerState(way);
        Idle();
    }

    public void DoUpgrade() => Animator.SetTrigger(upgradeTriggerName);

    public void SetRandomSpotTimer() =>
        currentSpotTimer = Rng.Cosmetic.Range(minimumTimeBetweenSpotAnims, maximumTimeBetweenSpotAnims);

    protected override void WhenEnabled() => Idle();
    protected override void Started() => Idle();

    protected override void Step()
    {
        if (cheer is not null) return;
        if (currentSpotTimer <= 0)
        {
            Animator.SetTrigger(spotTriggerName);
            SetRandomSpotTimer();
        }
        currentSpotTimer -= Time.Delta;
    }

    protected override void Destroyed() => ModelHelpers.ReleaseCombinedMeshes(Owner);

    void Idle()
    {
        if (cheer is not null) Animator.Play(cheer);
        else if (playerData is not null) Animator.Play(IdleStateOf(playerData.UniqueName));
        SetRandomSpotTimer();
    }
}
