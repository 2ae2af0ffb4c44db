/*
 * Holds a player's parts, his team link and a cached pose, and runs his update. Created finds the
 * bones and caches the pose; Started looks up the team and, if there is one, builds the metrics
 * and attributes that depend on it. Step re-reads the pose even in the sin bin, then refreshes
 * attributes, steal range, situation and metrics. Match and ActivePlayer go straight through team,
 * whereas Energy, the zones and Offside give a neutral answer when HasTeam is false.
 */
using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

/// <summary>A skater or goalie in a match: the hub through which everybody reaches his parts, his place and his speeds.</summary>
public partial class Player : Component
{
    const float ParkingX = 26;

    public PlayerData playerData = null!;
    public AnimatorRecorder recorder = null!;
    public PlayerStateManager stateManager = null!;
    public PlayerMovementAI movementAI = null!;
    public PlayerFixedMotion fixedMotion = null!;
    public PlayerMetrics metrics = null!;
    public required PlayerEnergy energy;
    public PlayerSpecialAbility? specialAbility;
    public PlayerAttributes? attributes;
    public required PlayerArcadeAttributes arcadeAttributes;
    public required PlayerSpeedModifiers speedModifiers;
    public Team team = null!;
    public SceneObject? Stick;
    public PlayerEnabler playerEnabler = null!;
    public readonly PlayerAttitude playerAttitude = new();

    /// <summary>For whatever a developer wants to watch of him.</summary>
    public readonly ValueGraph valueGraph = new();
    public bool sinBinned, immuneToChecks;
    /// <summary>
    /// Needs a real position before Started runs, since the first attribute refresh reads it and
    /// logs an error for None.
    /// </summary>
    public PlayerPosition linePosition = PlayerPosition.None;
    public PlayerPosition preparedLinePosition = PlayerPosition.None;
    public PlayerPosition formationLinePosition = PlayerPosition.None;
    public float speedFactor = 1, puckBoneAdjustedScaling = 1;

    /// <summary>
    /// Copies of the owner's pose, taken by CachePose and written through by the setters. If
    /// something else moves the owner, Position and Forward keep their old values until the next
    /// CachePose.
    /// </summary>
    Vector3 position, forward = Vector3.UnitZ;
    float heading;

    /// <summary>False before the player has started and after his team has let go of him.</summary>
    public bool HasTeam { get; private set; }
    public Match Match => team.match;
    public HockeyPlayerMotion Motion => movementAI.playerMotion;
    public SceneObject PuckBone { get; private set; } = null!;
    public string FullName => $"{team?.Owner.Name} {Owner.Name}";

    public bool IsGoalieOrExtra => playerData.position == PlayerPosition.GoalieOrExtra;
    public bool IsOutfield => !IsGoalieOrExtra;
    public PlayerPosition FormationPosition => HasTeam ? formationLinePosition : PlayerPosition.None;
    public Player? ExpectedLinePlayer => team.GetPreparedLinePlayer(linePosition);
    public Player? ActivePlayer => team.GetActivePlayer(linePosition);

    public float Energy => HasTeam ? energy.Energy : 0;
    public float EnergyNormalisedToScaledHP => HasTeam ? energy.EnergyNormalisedToScaledHP : 0;
    public float EnergyNormalisedToBaseHP => HasTeam ? energy.EnergyNormalisedToBaseHP : 0;

    public Vector3 Position { get => position; set => Owner.Position = position = value; }
    public Vector2 RinkPosition { get => position.WorldToRinkVector(); set => Position = value.RinkToWorldVector(0); }
    public Vector3 Forward { get => forward; set => Face(value, value.RinkHeadingAngle()); }
    public Vector2 RinkForward { get => forward.WorldToRinkVector(); set => Forward = value.RinkToWorldVector(0); }

    public float RinkForwardHeadingAngle
    {
        get => heading;
        set => Face(value.RinkHeadingVector().RinkToWorldVector(0), value);
    }

    public float CurrentTeamZ => Owner.Position.Z * team.forwardZValue;

    public RinkConstants.RinkZone CurrentRinkZone => ZoneOf(RinkPosition);

    /// <summary>Of the point half a metre behind him. An offside is judged by his skates.</summary>
    public RinkConstants.RinkZone CurrentRinkZoneOffsetToFeet => ZoneOf(RinkPosition - RinkForward / 2);

    /// <summary>
    /// HasTeam has to come first, since Match is reached through team. IsPastBlueLine comes last,
    /// so the skates are transformed only when the rule and the puck leave an offside possible.
    /// </summary>
    public bool Offside =>
        HasTeam && Match.Rulebook.offsideRule && !Match.StateManager.offsideKeeping.IsPuckInOffensiveZone(team.forwardZValue)
        && IsPastBlueLine;

    protected override StepOrder Order => StepOrder.Players;

    /// <summary>
    /// Clears the flag but keeps the team reference, so callers have to ask HasTeam and not compare
    /// team with null. From then on Step only caches the pose.
    /// </summary>
    public void NullOutTeam() => HasTeam = false;

    /// <summary>Tells the state manager whether the stick can reach the puck.</summary>
    public virtual void UpdateStealRange()
    {
        var puck = Match.Puck.Position;
        var toPuck = puck - position;
        // Possession is enough alone. Otherwise the puck must be low, near and within the angle
        // before him. Distances are compared squared to avoid a root: for a reach of 2, an offset
        // of (1, 0, 1) gives 2 <= 4.
        stateManager.puckInStealRange = stateManager.GetPlayerPossession()
            || puck.Y <= POKE_CHECK_MAX_HEIGHT && toPuck.LengthSquared() <= POKE_CHECK_DISTANCE * POKE_CHECK_DISTANCE
            && Vectors.Angle(RinkForward.RinkToWorldVector(0), toPuck) <= POKE_CHECK_MAX_ANGLE;
    }

    protected override void Created()
    {
        PuckBone = Owner.Child("Bip001/PuckBone") ?? Owner.Child("PuckBone")!;
        highlight = Owner.Below<ObjectHighlighter>(includeInactive: true);
        SpringBones = Owner.AllBelow<SpringBones>(includeInactive: true);
        CachePose();
    }

    protected override void Started()
    {
        if (playerData is null)
        {
            Log.Warning("Player has no player data assigned. Generating default player data.");
            playerData = new();
        }
        team = Owner.Above<Team>()!;
        HasTeam = team is not null;
        if (!HasTeam) return;
        FindSkates();
        // Both constructors go through team, and PlayerAttributes also keeps playerData, so these
        // lines have to follow the assignments above. Refreshing at once keeps the first speeds
        // from using the bare multiplier of 1.
        metrics = new(this);
        attributes = new(this);
        attributes.Refresh();
    }

    protected override void Step()
    {
        CachePose();
        if (sinBinned || !HasTeam) return;
        attributes!.Refresh();
        UpdateStealRange();
        AssessSituation();
        // Comes after AssessSituation, so parking overrides a move made there. Shirt 7 stands at
        // (26, 7); different numbers keep the skaters apart.
        if (IsParked) RinkPosition = new(ParkingX, playerData.ShirtNumber);
        metrics.UpdateOffside();
        metrics.UpdateBodyCheckMoveTimer();
    }

    protected override void Destroyed()
    {
        HasTeam = false;
        metrics?.CleanUp();
        ModelHelpers.ReleaseCombinedMeshes(Owner);
    }

    /// <summary>Developers can put a team's skaters beside the rink.</summary>
    bool IsParked =>
        IsOutfield && (team.IsDisabled || team.IsDisabledExceptCenter && playerData.position != PlayerPosition.Center);

    RinkConstants.RinkZone ZoneOf(Vector2 point) =>
        HasTeam ? RinkConstants.GetRinkZone(point, team.forwardZValue) : RinkConstants.RinkZone.NeutralCenter;

    void CachePose()
    {
        position = Owner.Position;
        forward = Owner.Forward;
        heading = forward.RinkHeadingAngle();
    }

    /// <summary>
    /// A level direction is turned by yaw alone, from the given heading; a tilted one needs the
    /// full look rotation. The vector is cached as passed, without normalising, until CachePose
    /// reads the owner again.
    /// </summary>
    void Face(Vector3 direction, float headingDegrees)
    {
        forward = direction;
        heading = headingDegrees;
        Owner.Rotation = direction.Y == 0 ? Rotations.Yaw(headingDegrees) : Rotations.Look(direction);
    }
}
