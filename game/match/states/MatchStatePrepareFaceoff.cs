namespace ZazovaZido;

/// <summary>The players skate to their places round the faceoff spot; when all stand, the wipe leads to the drop.</summary>
public sealed class MatchStatePrepareFaceoff : MatchStateBase
{
    const int kFaceOffPerformAnimationVariation = 0;
    const int kFaceOffWatchAnimationVariationMinimum = 1, kFaceOffWatchAnimationVariationCount = 3;
    const float LongestWayToSinBin = 4;
    static readonly int IDLE_STATE_HASH = Animator.Hash("Idle");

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
            foreach (var offender in team.SinBinnedPlayers) ShortenWayToSinBin(offender);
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
            player.StandStill();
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

    /// <summary>Under cover of the camera's cut, so that he is seated before the puck drops.</summary>
    static void ShortenWayToSinBin(Player offender)
    {
        if (offender.team.PermanentTeamObjects.sinBinBench is not { } bench) return;
        var door = bench.EntryExitPointRinkPosition;
        var way = door - offender.RinkPosition;
        if (way.Length() > LongestWayToSinBin) offender.movementAI.WarpToTarget(door - way.ClampLength(LongestWayToSinBin), way);
    }

    static int RandomWatchVariant() =>
        kFaceOffWatchAnimationVariationMinimum + Rng.Range(0, kFaceOffWatchAnimationVariationCount);

    static int NeighbouringWatchVariant(int variant, int step) => kFaceOffWatchAnimationVariationMinimum
        + (variant - kFaceOffWatchAnimationVariationMinimum + step + kFaceOffWatchAnimationVariationCount)
        % kFaceOffWatchAnimationVariationCount;
}
