/*
 * Turns the puck's distance from the attacked goal into a number and passes it on as a level of
 * the spectators' sheet, an ambient blend and a block intensity. Assigning Match dresses the
 * crowd, subscribes its reactions and starts it at full excitement. In play the current value
 * chases a target that Step recomputes every frame, while goals and cut-scenes overwrite both.
 * Levels are only requested here: SetSequence holds them, and AdvancePendingChange, later in the
 * same Step, completes them.
 */
namespace ZazovaZido;

/// <summary>
/// The spectators: the state of play becomes one excitement, which their picture, their cameras and their voices follow.
/// </summary>
public sealed partial class Crowd : Component
{
    /// <summary>
    /// None marks that no level is waiting. The other numbers go to the shader as they are, and
    /// AnotherLevel wraps them by Levels, so they must run from 0 without a gap, and a new one
    /// needs Levels raised.
    /// </summary>
    public enum ExcitementLevel { None = -1, Idle, Restless, Excited, Ecstatic }

    const float kCrowdExcitementLevelInMatchBase = 0.92f, kCrowdExcitementMaximumGoalDistance = 50;
    const float kCrowdExcitementAwayTeamInPossessionFactor = 0.5f, kCrowdExcitementAdjustmentSpeed = 1;
    /// <summary>
    /// Play alone reaches 0.92 for the hosts and 0.46 for the visitors, so excitement gets to
    /// Ecstatic only when a value is forced.
    /// </summary>
    const float kCrowdSeatedThreshold = 0.3f, kCrowdSeatedExcitedThreshold = 0.6f, kCrowdStandingVeryExcitedThreshold = 0.999f;
    const float kCrowdStateChangeTime = 3, kCrowdStateChangeExcited = 1;

    /// <summary>Is replaced by the crowd's own copy, which <see cref="CrowdRenderers"/> then show.</summary>
    public Material? CrowdMaterial;
    public Renderer[] CrowdRenderers = [];
    public required CrowdAudio AudioSystem;
    public CrowdBlockManager? BlockManager;
    public ParticleSystem[] CameraFlashParticleSystems = [];

    /// <summary>Camera flashes a second.</summary>
    public float IdleEmissionRate = 0.2f, RestlessEmissionRate = 1, ExcitedEmissionRate = 10, EcstaticEmissionRate = 4;
    public QualityFieldFloat IntroEmissionRate = new();

    float targetCrowdExcitementLevel, currentCrowdExcitementLevel, introRate;
    bool introComplete;

    /// <summary>From 0 to 1. While the clock stands, only goals and cut-scenes change it.</summary>
    public float CurrentExcitement => currentCrowdExcitementLevel;

    /// <summary>
    /// Stored before SetUp runs, because the reactions subscribed there read this property. Null is
    /// merely stored.
    /// </summary>
    public Match? Match
    {
        get;
        set
        {
            field = value;
            if (value is not null) SetUp(value);
        }
    }

    /// <summary>Picture, sound and spectators follow at once.</summary>
    public void SetExcitementFromPlayable(float excitement)
    {
        // Forcing makes both values equal, so the step of zero seconds moves nothing and just
        // hands the number on. The level is still requested unforced and takes its usual 1 or 3
        // seconds.
        MatchSetNewCrowdExcitementLevel(excitement, forceChange: true);
        UpdateExcitement(0);
    }

    /// <summary>
    /// Stores numbers only; sheet, sound and blocks learn of them at the next UpdateExcitement. In
    /// play the next Step replaces the target.
    /// </summary>
    public void MatchSetNewCrowdExcitementLevel(float excitement, bool forceChange)
    {
        targetCrowdExcitementLevel = excitement;
        if (forceChange) currentCrowdExcitementLevel = excitement;
    }

    public void OnIntroComplete() => introComplete = true;
    public void OnLoadingScreenHide() => AudioSystem.StartAmbient();

    protected override void Created()
    {
        introRate = IntroEmissionRate.GetValue();
        if (CrowdMaterial is null) return;
        // The copy keeps this crowd's colours, level and timer out of a material that others may
        // share.
        CrowdMaterial = CrowdMaterial.Copy();
        foreach (var renderer in CrowdRenderers) renderer.SharedMaterial = CrowdMaterial;
    }

    protected override void Started()
    {
        Listen(Loading.OnLoadingScreenHide, OnLoadingScreenHide);
        // The change type starts as Timer with a length of zero, so the first Step completes this
        // change at once.
        if (Match is null) nextExcitement = AnotherLevel();
    }

    protected override void Step()
    {
        if (Match.Exists() && Match.StateManager.timeKeeping.inPlay)
        {
            targetCrowdExcitementLevel = ExcitementOfPlay(Match);
            UpdateExcitement(Time.Delta);
        }
        // These run while the clock stands too, so the spectators keep moving and a pending change
        // still ends.
        TurnFlipbook();
        AdvancePendingChange();
        foreach (var flashes in CameraFlashParticleSystems) flashes.Rate = FlashRate();
    }

    void SetUp(Match match)
    {
        Dress(match.HomeTeam.teamData.HomeKit, match.AwayTeam.teamData.ActiveKit);
        // Agrees with the 1 set below, so no other level is requested until play brings excitement
        // under 0.999.
        SetSequence(ExcitementLevel.Ecstatic, force: true, 0);
        animTimer = 0;
        blendTimer = 0;
        ListenForReactions(match);
        Run(ListenForEndOfIntro(match));
        MatchSetNewCrowdExcitementLevel(1, forceChange: true);
    }

    /// <summary>
    /// The state machine or its intro state may not exist yet when the match is assigned, hence the
    /// wait.
    /// </summary>
    IEnumerator<Wait> ListenForEndOfIntro(Match match)
    {
        while (match.StateManager.StateMachine?[StatePaths.Intro] is null) yield return Wait.NextFrame;
        Listen(match.StateManager.StateMachine[StatePaths.Intro]!.OnExitState, OnIntroComplete);
    }

    /// <summary>Without a kit they keep the colours of their material.</summary>
    void Dress(KitData? hosts, KitData? visitors)
    {
        foreach (var colours in (ReadOnlySpan<Properties?>)[CrowdMaterial, BlockManager?.Colours])
        {
            colours?.Set("_AwayColour", Color.White);
            if (visitors is not null) colours?.Set("_VisitorColour", visitors.BaseColour);
            if (hosts is null) continue;
            colours?.Set("_HomeColour", hosts.BaseColour.GetSaturatedColor(2));
            colours?.Set("_SecondaryColor", hosts.SecondColour);
        }
    }

    /// <summary>The nearer an attack comes to its goal the more; the visitors' attacks count half.</summary>
    static float ExcitementOfPlay(Match match)
    {
        // Anything but the visitors' possession counts as the hosts' attack, even a puck that
        // belongs to nobody.
        bool visitorsAttack = match.StateManager.possessionKeeping.PossessionTeam == match.AwayTeam;
        var goal = (visitorsAttack ? match.HomeTeamObjects : match.AwayTeamObjects).goal;
        var puck = match.PossessionPlayer?.RinkPosition ?? match.Puck.Owner.GetRinkPosition();
        float distance = MathF.Min(Vector2.Distance(puck, goal.Owner.GetRinkPosition()), kCrowdExcitementMaximumGoalDistance);
        // At 10 m this gives 0.92 - 0.2 = 0.72, or 0.36 for visitors. At 50 m it is -0.08, which
        // UpdateExcitement clamps to 0.
        float excitement = kCrowdExcitementLevelInMatchBase - distance / kCrowdExcitementMaximumGoalDistance;
        return visitorsAttack ? excitement * kCrowdExcitementAwayTeamInPossessionFactor : excitement;
    }

    void UpdateExcitement(float seconds)
    {
        float excitement = Maths.Clamp01(Maths.MoveTowards(
            currentCrowdExcitementLevel, targetCrowdExcitementLevel, kCrowdExcitementAdjustmentSpeed * seconds));
        currentCrowdExcitementLevel = excitement;
        // Upper bounds are exclusive: exactly 0.3 is already Restless.
        var (level, changeTime) = excitement switch
        {
            < kCrowdSeatedThreshold => (ExcitementLevel.Idle, kCrowdStateChangeTime),
            < kCrowdSeatedExcitedThreshold => (ExcitementLevel.Restless, kCrowdStateChangeTime),
            < kCrowdStandingVeryExcitedThreshold => (ExcitementLevel.Excited, kCrowdStateChangeExcited),
            _ => (ExcitementLevel.Ecstatic, kCrowdStateChangeExcited),
        };
        // Repeating this every frame is harmless: a level already shown is ignored, and during a
        // pending change the request only replaces the one waiting, without restarting the timer.
        SetSequence(level, force: false, changeTime);
        AudioSystem.UpdateAmbientBlend(excitement);
        BlockManager?.CrowdIntensity = excitement;
    }

    float FlashRate()
    {
        if (!introComplete) return introRate;
        switch (Excitement)
        {
            case ExcitementLevel.Idle: return IdleEmissionRate;
            case ExcitementLevel.Restless: return RestlessEmissionRate;
            case ExcitementLevel.Excited: return ExcitedEmissionRate;
            case ExcitementLevel.Ecstatic: return EcstaticEmissionRate;
            default:
                Log.Error("Excitement level not found!");
                return IdleEmissionRate;
        }
    }
}
