namespace ZazovaZido;

/// <summary>The players skate to their places round the faceoff spot; when all stand, the wipe leads to the drop.</summary>
public sealed class MatchStatePrepareFaceoff : MatchStateBase
{
    const int kFaceOffPerformAnimationVariation = 0;
    const int kFaceOffWatchAnimationVariationMinimum = 1, kFaceOffWatchAnimationVariationCount = 3;
    const float LongestWayToPlace = 3, LongestWayToNet = 1, LongestWayToSinBin = 4;
    const float FarthestOut = RinkConstants.kHalfRinkWidth - 1;
    static readonly int IDLE_STATE_HASH = Animator.Hash(PlayerStateNames.Idle);

    public RinkConstants.RinkFaceoffLocation FaceoffLocation = RinkConstants.RinkFaceoffLocation.Center;

    Vector2 spot;
    bool wipeStarted;

    public static bool IsPlayerReady(Player player) => player.stateManager.IsReadyAtSetupPoint(true);

    public override void OnEnter()
    {
        base.OnEnter();
        wipeStarted = false;
        RinkLayers.PlayersHitPlayers(false);
        Match.PlayFromFaceoff = true;
        spot = Match.PlacePuck(FaceoffLocation);
        foreach (var team in Match.Teams)
        {
            team.PrepareLineChange();
            team.DoLineChange(false);
            team.ChooseSetup(FaceoffLocation);
            ShortenWays(team);
        }

        // Wingers who stand shoulder to shoulder never watch in the same pose.
        int homeWingers = RandomWatchVariant();
        int awayWingers = NeighbouringWatchVariant(homeWingers, Rng.Value < 0.5f ? 1 : -1);
        SendToPlaces(Match.HomeTeam, homeWingers);
        SendToPlaces(Match.AwayTeam, awayWingers);
        Stadium.RestartMatchLights();
    }

    public override void OnUpdate()
    {
        bool allReady = true;
        foreach (var team in Match.Teams)
            foreach (var player in team.ActiveRinkPlayers)
                allReady &= TakePlace(player);
        if (allReady && !wipeStarted) wipeStarted = LeaveBehindWipe();
    }

    public override void OnExit()
    {
        base.OnExit();
        RinkLayers.PlayersHitPlayers(true);
    }

    void SendToPlaces(Team team, int wingerVariant)
    {
        foreach (var player in team.ActiveRinkPlayers)
        {
            player.Motion.ForceHalt();
            player.stateManager.StartGoToSetup(spot);
            if (player.IsGoalieOrExtra) continue;
            player.Motion.SetAnimationVariant(
                player == team.FaceoffTaker() ? kFaceOffPerformAnimationVariation
                : player.linePosition is PlayerPosition.LeftWing or PlayerPosition.RightWing ? wingerVariant
                : RandomWatchVariant());
        }
    }

    bool TakePlace(Player player)
    {
        var state = player.stateManager;
        if (state.GetCurrentStateHash() == IDLE_STATE_HASH) state.StartGoToSetup(spot);
        if (!IsPlayerReady(player)) return false;
        if (player.IsGoalieOrExtra) return true;

        if (player == player.team.FaceoffTaker()) state.StartFaceoff();
        else state.StartFaceoffReady();
        return true;
    }

    /// <summary>
    /// Under cover of the camera's cut, so that the game goes on soon and the penalised are seated before the puck drops. Only
    /// before a match do they come all the way from the gate.
    /// </summary>
    void ShortenWays(Team team)
    {
        if (!Clock.MatchStarted) return;
        foreach (var player in team.ActiveRinkPlayers)
        {
            var place = team.teamAI.GetSetupPositionForPlayer(player.FormationPosition, true);

            // A goalie has his net behind him. The others come straight up to the spot, and needn't turn at their places.
            if (player.IsGoalieOrExtra) ShortenWay(player, place, LongestWayToNet, place - player.RinkPosition);
            else ShortenWay(player, place, LongestWayToPlace, spot - place);
        }
        if (team.PermanentTeamObjects.sinBinBench is not { } bench) return;
        var door = bench.EntryExitPointRinkPosition;
        foreach (var offender in team.SinBinnedPlayers)
            ShortenWay(offender, door, LongestWayToSinBin, door - offender.RinkPosition);
    }

    static void ShortenWay(Player player, Vector2 target, float longest, Vector2 direction)
    {
        if (Vector2.Distance(player.RinkPosition, target) <= longest) return;
        var start = target - direction.Normalized() * longest;
        start.X = Maths.Clamp(start.X, -FarthestOut, FarthestOut);
        player.movementAI.WarpToTarget(start, direction);
    }

    static int RandomWatchVariant() =>
        kFaceOffWatchAnimationVariationMinimum + Rng.Range(0, kFaceOffWatchAnimationVariationCount);

    static int NeighbouringWatchVariant(int variant, int step) => kFaceOffWatchAnimationVariationMinimum
        + (variant - kFaceOffWatchAnimationVariationMinimum + step + kFaceOffWatchAnimationVariationCount)
        % kFaceOffWatchAnimationVariationCount;
}
