/*
 * Drives the look and the ambient sound of the crowd from the state of the match. Setting Match
 * dresses the fans and subscribes to its events. Step then moves both sides' excitement with the
 * puck during play, turns it into levels and passes them to the crowd's material and the camera
 * flashes. Celebrate overrides both values at a goal. The hosts' level changes through
 * SpreadLevel, the visitors' by a plain glide.
 */
namespace ZazovaZido;

/// <summary>
/// The spectators: they wear the teams' colours, and grow livelier the nearer their side brings the puck to the other's goal.
/// </summary>
public sealed partial class Crowd : Component
{
    /// <summary>
    /// The order matters: levels are compared, cast to numbers for the material and used as indices
    /// into FlashRates.
    /// </summary>
    public enum ExcitementLevel { Idle, Restless, Excited, Ecstatic }

    const float InFrontOfGoal = 0.92f, FarthestGoalDistance = 50, WithoutPuckFactor = 0.5f, AdjustmentSpeed = 1;

    /// <summary>Camera flashes a second, by level.</summary>
    static readonly float[] FlashRates = [0.2f, 1, 10, 4];

    public required Material CrowdMaterial;
    public ParticleSystem[] CameraFlashParticleSystems = [];

    /// <summary>The level shown by the hosts' fans; a change spreads through them one by one.</summary>
    public ExcitementLevel Excitement = ExcitementLevel.Restless;

    ExcitementLevel next = ExcitementLevel.Restless;
    float change, visitorsExcitement = 0.5f, visitorsLevel;

    /// <summary>Of the hosts' fans, from 0 to 1. While the clock stands only a goal changes it.</summary>
    public float CurrentExcitement { get; set; } = 0.5f;

    public Match? Match
    {
        get;
        set
        {
            // The old match's events are dropped before the new ones are subscribed. With null the
            // method ends there, and the fans keep their colours.
            StopListening();
            field = value;
            if (value is null) return;
            Dress(value.HomeTeam.teamData.ActiveKit, value.AwayTeam.teamData.ActiveKit);
            Listen(value.StateManager.goalKeeping.OnGoalScored, Celebrate);
            WatchForCries(value);
            CurrentExcitement = 1;
        }
    }

    /// <summary>For cut-scenes.</summary>
    public void ForceExcitement(float excitement)
    {
        CurrentExcitement = excitement;
        AudioSystem.UpdateAmbientBlend(excitement);
    }

    public void Dress(KitData? home, KitData? away)
    {
        if (home is not null) CrowdMaterial.With("_HomeColour", home.BaseColour).With("_SecondaryColor", home.SecondColour);
        if (away is not null) CrowdMaterial.With("_AwayColour", away.BaseColour);
    }

    protected override void Step()
    {
        if (Match.Exists() && Match.StateManager.timeKeeping.inPlay)
        {
            CurrentExcitement = Follow(CurrentExcitement, Match, Match.HomeTeam);
            visitorsExcitement = Follow(visitorsExcitement, Match, Match.AwayTeam);
        }
        AudioSystem.UpdateAmbientBlend(CurrentExcitement);
        SpreadLevel();
        // This glides through fractions at two levels a second, so going from Idle to Ecstatic
        // takes 1.5 seconds.
        visitorsLevel = Maths.MoveTowards(visitorsLevel, (int)LevelOf(visitorsExcitement), Time.Delta * 2);
        CrowdMaterial.With("_StateFrom", (int)Excitement).With("_StateTo", (int)next).With("_Timer", change)
            .With("_AwayState", visitorsLevel);
        foreach (var flashes in CameraFlashParticleSystems) flashes.Rate = FlashRates[(int)Excitement];
    }

    static ExcitementLevel LevelOf(float excitement) => excitement switch
    {
        < 0.3f => ExcitementLevel.Idle,
        < 0.6f => ExcitementLevel.Restless,
        < 0.999f => ExcitementLevel.Excited,
        _ => ExcitementLevel.Ecstatic,
    };

    /// <summary>
    /// With the puck 10 from the goal under attack, the attackers' fans aim for 0.92 - 10 / 50 =
    /// 0.72 and the others for half of that, 0.36. Beyond 46 the target is negative and the clamp
    /// holds the result at 0. When nobody has the puck, each side's fans count their own team as
    /// attacking.
    /// </summary>
    static float Follow(float excitement, Match match, Team favourite)
    {
        var attackers = match.PossessionPlayer?.team ?? favourite;
        var toGoal = attackers.OpposingTeam.CurrentTeamObjects.goal.Owner.Position - match.Puck.Owner.Position;
        float target = InFrontOfGoal - toGoal.Length() / FarthestGoalDistance;
        if (attackers != favourite) target *= WithoutPuckFactor;
        return Maths.Clamp01(Maths.MoveTowards(excitement, target, AdjustmentSpeed * Time.Delta));
    }

    // Nobody waits to finish sitting down when a goal falls.
    void Celebrate(ScoredGoalInfo goal)
    {
        // What counts is whose goal the puck went into, not who shot it, so an own goal by the
        // visitors is cheered as well.
        bool hostsScored = goal.Goal == Match!.AwayTeam.CurrentTeamObjects.goal;
        (CurrentExcitement, visitorsExcitement) = hostsScored ? (1, 0) : (0, 1);
        next = LevelOf(CurrentExcitement);
        // The change starts 0.4 of the way through, which leaves 0.6 seconds to Ecstatic or 1.8 to
        // Idle.
        change = 0.4f;
        CryAtGoal(hostsScored);
    }

    void SpreadLevel()
    {
        // A new level is picked only once the last one has been reached, so a change under way is
        // finished even if the excitement has moved on. Only Celebrate cuts in.
        if (next == Excitement)
        {
            next = LevelOf(CurrentExcitement);
            change = 0;
        }
        change += Time.Delta / (next >= ExcitementLevel.Excited ? 1 : 3);
        if (change >= 1) Excitement = next;
    }
}
