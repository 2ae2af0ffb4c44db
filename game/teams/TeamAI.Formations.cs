using Dot = ZazovaZido.RinkConstants.RinkFaceoffLocation;

namespace ZazovaZido;

// Which formation the team plays, who holds which position in it, and where each position stands.
public sealed partial class TeamAI
{
    const float FaceoffPlaySeconds = 3, SwapDistanceSquared = 30, ForcedRowBlendAttacking = 0.75f;
    const float BlueLine = RinkConstants.kBlueLineOffset, OnsideLimit = BlueLine - 3, InsideZoneLimit = BlueLine + 0.5f;

    Formation? formation;
    Position? fixedFormation, setupSpots;

    public static FormationData FORMATION_DATA =>
        World.Shared<LoadedFormations>().Data ??= FormationLoader.LoadBinaryFormationData("FormationData");

    public bool CurrentFormationXFlip { get; set; }

    /// <summary>A formation, or a position set that stands in for one. An unknown name leaves the team without spots.</summary>
    public string CurrentFormationName
    {
        get => formation?.formationName ?? fixedFormation?.positionName ?? "";
        set
        {
            if (value == CurrentFormationName) return;
            formation = FORMATION_DATA.formations.GetValueOrDefault(value);
            if (formation is null) fixedFormation = FORMATION_DATA.positions.GetValueOrDefault(value);
        }
    }

    /// <summary>The spots for the next faceoff or line-up. An unknown name is reported, and the old spots stay.</summary>
    public string CurrentSetupPositionName
    {
        get => setupSpots?.positionName ?? "";
        set
        {
            if (!string.IsNullOrEmpty(value) && FORMATION_DATA.positions.TryGetValue(value, out var spots))
            {
                setupSpots = spots;
                return;
            }
            string message = $"Set CurrentSetupPositionName: {(string.IsNullOrEmpty(value) ? "value is null" : value)}";
            Log.Error(message);
            Metrics.GenericException(message);
        }
    }

    /// <summary>Where a position stands while the puck is exactly at one point of the grid.</summary>
    public Vector2 GetFormationPositionForPlayer(PlayerPosition position, int gridY, int gridX)
    {
        if (!IsRealPosition(position)) return Vector2.Zero;
        var spot = formation?.positions[(int)position, gridY, gridX] ?? fixedFormation?.positions[(int)position] ?? Vector2.Zero;
        return spot * team.forwardZValue;
    }

    /// <summary>Where a position stands for the puck as it is now.</summary>
    public Vector2 GetBlendedFormationPosition(PlayerPosition position, bool canDoXFlip, bool forceOnSide)
    {
        if (canDoXFlip && CurrentFormationXFlip)
            return GetBlendedFormationPosition(OtherWing(position), false, false) * new Vector2(-1, 1);

        float forward = team.forwardZValue, puckDepth = Puck.RinkPosition.Y * forward;
        Puck.GetGridStart(forward, out int column, out float across, out int row, out float along);
        if (possession && puckDepth > BlueLine + 0.5f * forward) along = ForcedRowBlendAttacking;
        var spot = Maths.Lerp(SpotInRow(row), SpotInRow(row + 1), along);

        if (forceOnSide && puckDepth < BlueLine) spot.Y = MathF.Min(spot.Y * forward, OnsideLimit) * forward;
        if (possession && puckDepth > BlueLine) spot.Y = MathF.Max(spot.Y * forward, InsideZoneLimit) * forward;
        return spot;

        Vector2 SpotInRow(int y) => Maths.Lerp(
            GetFormationPositionForPlayer(position, y, column), GetFormationPositionForPlayer(position, y, column + 1), across);
    }

    public Vector2 GetSetupPositionForPlayer(PlayerPosition position, bool adjustForFaceoff)
    {
        if (setupSpots is null || !IsRealPosition(position)) return Vector2.Zero;
        var spot = setupSpots.positions[(int)position] * team.forwardZValue;
        bool takesFaceoff = adjustForFaceoff && position == team.players[team.CurrentLineData.LinePlayerIndexes[0]].linePosition;
        return takesFaceoff ? spot - TeamHeading * PlayerConstants.FACEOFF_POSITION_ADJUSTMENT : spot;
    }

    void DecideFormation()
    {
        if (!Clock.inPlay) return;
        (CurrentFormationName, CurrentFormationXFlip) = FaceoffPlay() ?? (OpenPlayFormation(), false);
    }

    /// <summary>The set play of the first seconds after a faceoff in the own half; they are drawn for the right side.</summary>
    (string Name, bool Mirrored)? FaceoffPlay()
    {
        if (!team.match.PlayFromFaceoff || Clock.RealtimeInPlay >= FaceoffPlaySeconds) return null;
        var playsThem = possession ? FormationConstants.Formation.Attacking : FormationConstants.Formation.Defensive;
        if (team.CurrentLineData.PressureFormation != playsThem) return null;
        var dot = RinkConstants.GetTeamFaceoffLocation(team.match.StateManager.FaceoffLocation, team.forwardZValue);
        return dot switch
        {
            Dot.DefensiveLeft or Dot.DefensiveRight => (possession ? "FO_Def_Win" : "FO_Def_Lose", dot == Dot.DefensiveLeft),
            Dot.NeutralDefensiveLeft or Dot.NeutralDefensiveRight =>
                (possession ? "FO_Neu_Win" : "FO_Neu_Draw", dot == Dot.NeutralDefensiveLeft),
            _ => null,
        };
    }

    string OpenPlayFormation()
    {
        var line = team.CurrentLineData;
        var choice = team.PullGoalie ? FormationConstants.Formation.SixMan
            : training && team.CurrentLineSize <= 2 ? FormationConstants.Formation.Training
            : !possession ? line.DefenseFormation
            : PuckZone >= RinkConstants.RinkZone.Offensive ? line.OffenseFormation
            : line.PressureFormation;
        return FormationConstants.FormationNames[(int)choice];
    }

    /// <summary>
    /// A carrier who skates into a team-mate's spot trades positions with him; a centre who leaves his own is covered by the
    /// nearest.
    /// </summary>
    void DecideFormationPositionSwaps()
    {
        if (Puck.PossessionPlayer is not { IsGoalieOrExtra: false } carrier || carrier.team != team) return;
        var ownSpot = SpotOf(carrier);
        bool centreIsOpen = carrier.FormationPosition == PlayerPosition.Center
            && Vector2.DistanceSquared(carrier.RinkPosition, ownSpot) >= SwapDistanceSquared;

        Player? partner = null;
        float least = float.PositiveInfinity;
        foreach (var mate in team.ActiveRinkPlayers)
        {
            if (mate.IsGoalieOrExtra || mate == carrier) continue;
            if (Vector2.DistanceSquared(SpotOf(mate), carrier.RinkPosition) <= SwapDistanceSquared)
            {
                partner = mate;
                break;
            }
            float distance = Vector2.DistanceSquared(mate.RinkPosition, ownSpot);
            if (centreIsOpen && distance < least)
            {
                partner = mate;
                least = distance;
            }
        }
        if (partner is null) return;
        (partner.formationLinePosition, carrier.formationLinePosition) =
            (carrier.formationLinePosition, partner.formationLinePosition);
    }

    Vector2 SpotOf(Player player) => GetBlendedFormationPosition(player.FormationPosition, canDoXFlip: true, forceOnSide: false);

    static bool IsRealPosition(PlayerPosition position) => (uint)position < PlayerConstants.kPlayerPositionCount;

    static PlayerPosition OtherWing(PlayerPosition position) => position switch
    {
        PlayerPosition.LeftWing => PlayerPosition.RightWing,
        PlayerPosition.RightWing => PlayerPosition.LeftWing,
        _ => position,
    };

    sealed class LoadedFormations
    {
        public FormationData? Data;
    }
}
