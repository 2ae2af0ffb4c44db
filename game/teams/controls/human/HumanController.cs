namespace ZazovaZido;

/// <summary>The human's hand on one skater: the wishes that his states read, and the actions that are asked of him.</summary>
public sealed class HumanController : Component
{
    /// <summary>In place of an intensity: a pass is then full, a shot middling.</summary>
    public const float AnyIntensity = float.NaN;

    /// <summary>A check that is tapped waits no longer for somebody to hit, or it would come when nobody thinks of it any more.</summary>
    const float TappedCheckWaits = 1.5f;

    public delegate bool ActiveRequestDelegate();

    /// <summary>The human's wishes count; every request sets it again.</summary>
    public bool active = true;

    /// <summary>Asked before the skater acts by himself while the human is not active; true takes him over instead.</summary>
    public ActiveRequestDelegate? onAIRequestActionOverride;

    /// <summary>Rink directions of length 0 to 1.</summary>
    public Vector2 desiredVelocityIntensity, desiredPassAim;
    public float desiredSprint;
    public bool desiredCoast;

    /// <summary>Written back by the skater's states.</summary>
    public Vector2 currentVelocity;

    /// <summary>Across and up the goal mouth, each from -1 to 1.</summary>
    public Vector2 desiredShotAim;
    public bool specialAbilityButtonHeld;

    float checkHeldUntil;

    public Player? ControlledPlayer
    {
        get;
        set
        {
            field?.stateManager.EndHumanControl();
            if (field != value)
            {
                DropCheckChases(field);

                // One that he has begun by himself would count as a button that is let go.
                DropCheckChases(value);
            }
            field = value;
            field?.stateManager.StartHumanControl(this);
        }
    }

    public void StartActiveRequest() => active |= ControlledPlayer is not null;

    public void StartPass(bool longPass, float intensity) => Ask()?.StartPass(OrFull(intensity), longPass);
    public void StartPass(Vector2 direction, float intensity, bool correctVelocity) =>
        Ask()?.StartPass(direction, OrFull(intensity), correctVelocity);

    public void StartWristShot(float intensity) => Ask()?.StartWristShot(OrDrawn(intensity));
    public void StartSlapShot() => Ask()?.StartSlapShot();
    public void ReleaseSlapShot(float intensity) => Ask()?.ReleaseSlapShot(OrDrawn(intensity));
    public void StartOneTimerShot(float intensity) => Ask()?.StartOneTimerShot(OrDrawn(intensity));

    public void StartWristShot(Vector2 goalTarget, float intensity)
    {
        Ask()?.SetWristShotTarget(goalTarget);
        StartWristShot(intensity);
    }

    public void ReleaseSlapShot(Vector2 goalTarget, float intensity)
    {
        Ask()?.SetSlapShotTarget(goalTarget);
        ReleaseSlapShot(intensity);
    }

    public void StartClearance(bool hardClearance)
    {
        if (hardClearance) Ask()?.StartHardClearance();
        else Ask()?.StartFloatClearance();
    }

    /// <summary>He chases while the button is held, and pokes when it is let go.</summary>
    public void SetPokeCheckChaseState(bool pokeCheckChase)
    {
        if (!active || ControlledPlayer?.stateManager is not { } skater) return;
        if (pokeCheckChase) skater.SetPlayerChaser(true);
        else if (skater.PokeCheckChasing) skater.StartPokeCheck();
        skater.SetPokeCheckChaseState(pokeCheckChase);
    }

    /// <summary>He chases while the button is held, and for a moment after that until he may hit somebody.</summary>
    public void SetBodyCheckChaseState(bool bodyCheckChase)
    {
        if (!active || ControlledPlayer?.stateManager is not { } skater) return;
        if (bodyCheckChase)
        {
            skater.SetPlayerChaser(true);
            checkHeldUntil = Time.Now;
        }
        else if (skater.BodyCheckChasing && Time.Now - checkHeldUntil < TappedCheckWaits)
        {
            if (skater.playersInBodyCheckRange.Count == 0 || BodyCheckKeeping.WouldFoul(skater.player)) return;
            skater.StartBodyCheck();
        }
        skater.SetBodyCheckChaseState(bodyCheckChase);
    }

    /// <summary>Ends his chases without a check.</summary>
    public void DropCheckChases() => DropCheckChases(ControlledPlayer);

    public void SpecialPress(Player? player)
    {
        specialAbilityButtonHeld = true;
        AbilityOf(player)?.Press();
    }

    public void SpecialRelease(Player? player)
    {
        specialAbilityButtonHeld = false;
        AbilityOf(player)?.Release();
    }

    static void DropCheckChases(Player? skater)
    {
        skater?.stateManager.SetBodyCheckChaseState(false);
        skater?.stateManager.SetPokeCheckChaseState(false);
    }

    static float OrFull(float intensity) => float.IsNaN(intensity) ? 1 : intensity;
    static float OrDrawn(float intensity) =>
        float.IsNaN(intensity) ? MathfExtensions.RandomRangeNormalDistribution(0, 1) : intensity;

    PlayerSpecialAbility? AbilityOf(Player? player) =>
        active && player is { IsGoalieOrExtra: false } ? player.specialAbility : null;

    PlayerStateManager? Ask()
    {
        StartActiveRequest();
        return ControlledPlayer?.stateManager;
    }
}
