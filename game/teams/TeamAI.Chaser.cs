namespace ZazovaZido;

// The one skater who goes for a puck that the team doesn't hold.
public sealed partial class TeamAI
{
    const float ChaseIntensity = 0.8f, ChaseReactionTime = 0.1f, TurningBackFactor = 1.2f, ChoiceSettles = 0.2f;

    /// <summary>This frame's candidates with the seconds each needs to reach the puck, the fastest first.</summary>
    public readonly List<(float Key, Player Player)> chaserList = [];

    readonly List<Player> hadTheirTurn = [];
    float chaserSince, switchLastsUntil;

    public Player? CurrentChaser { get; private set; }

    /// <summary>The human holds a check: the chaser keeps his job for as long as he can do it.</summary>
    public bool LockChaserSelection { get; set; }

    public void DecideChaser(bool forceSwap, float deltaTime)
    {
        bool held = Puck.PossessionPlayer is not null;
        if (held && possession)
        {
            SetChaser(null);
            return;
        }

        if (checkDelay > 0) checkDelay -= deltaTime;
        if (chaseDelay > 0) chaseDelay -= deltaTime;
        if (chaseDelay > 0 && !forceSwap)
        {
            SetChaser(null);
            return;
        }

        if (forceSwap) CurrentChaser = null;
        RankCandidates(evenTooSlow: false);
        if (chaserList.Count == 0) SetChaser(null);
        else if (chaserList[0].Player is var best && best != CurrentChaser && !ChaserKeepsHisJobAgainst(best, held))
            SetChaser(best);
    }

    /// <summary>Gives the job for a while to the next in line. Repeated calls go round all who can chase.</summary>
    public void SwitchChaser(Player from)
    {
        if (Time.Now > switchLastsUntil) hadTheirTurn.Clear();
        hadTheirTurn.Remove(from);
        hadTheirTurn.Add(from);
        RankCandidates(evenTooSlow: true);
        if (NextInLineAfter(from) is not { } next) return;
        SetChaser(next);
        switchLastsUntil = Time.Now + team.teamDifficultySettings.newChaserTimeout;
    }

    /// <summary>
    /// A pass that flies by makes somebody far off the fastest for a few frames. Whoever can still chase keeps the human's stick
    /// until that choice has stood for a moment, and the job too if he holds a check.
    /// </summary>
    public bool KeepsStick(Player? skater)
    {
        if (skater is null || CurrentChaser is null || !CanChase(skater) || Time.Now - chaserSince > ChoiceSettles) return false;
        if (LockChaserSelection && skater != CurrentChaser) SetChaser(skater);
        return true;
    }

    /// <summary>The fastest who has not had his turn; when all have, he whose turn is the longest ago.</summary>
    Player? NextInLineAfter(Player from)
    {
        foreach (var (_, player) in chaserList)
            if (!hadTheirTurn.Contains(player)) return player;
        foreach (var player in hadTheirTurn)
            if (player != from && team.ActiveRinkPlayers.Contains(player) && CanChase(player)) return player;
        return null;
    }

    void RankCandidates(bool evenTooSlow)
    {
        chaserList.Clear();
        foreach (var player in team.ActiveRinkPlayers)
        {
            if (!CanChase(player)) continue;
            float seconds = SecondsToPuck(player);
            if (float.IsInfinity(seconds) && player != CurrentChaser && !evenTooSlow) continue;
            int place = chaserList.Count;
            while (place > 0 && chaserList[place - 1].Key > seconds) place--;
            chaserList.Insert(place, (seconds, player));
        }
    }

    static bool CanChase(Player player) =>
        !player.IsGoalieOrExtra && !player.stateManager.KnockedOut && !player.IsFloored()
        && player.Motion.CurrentAnimationState != AnimationState.BodyCheckedLose
        && !PlayerStateJailed.IsJailed(player) && !PlayerStateSeduced.IsSeduced(player) && !PlayerStateEgged.IsEgged(player);

    float SecondsToPuck(Player player)
    {
        Puck.GetPuckPositionIntersectionForPlayerAlongGoalProjection(
            player, out float seconds, player.GetSprintSpeed(ChaseIntensity), ChaseReactionTime);
        if (!float.IsFinite(seconds)) return float.PositiveInfinity;
        bool puckIsBehind = (Puck.RinkPosition.Y - player.RinkPosition.Y) * team.forwardZValue < 0;
        return puckIsBehind ? seconds * TurningBackFactor : seconds;
    }

    /// <summary>For a while only somebody clearly closer takes over, so that the job doesn't flicker between two.</summary>
    bool ChaserKeepsHisJobAgainst(Player rival, bool puckIsHeld)
    {
        // He who lies on the ice would leave the puck to the opponents, and the human's stick with him.
        if (CurrentChaser is null || !CanChase(CurrentChaser)) return false;
        if (LockChaserSelection || Time.Now <= switchLastsUntil) return true;
        var settings = team.teamDifficultySettings;
        float timeout = puckIsHeld ? settings.newChaserTimeout : settings.newChaserLoosePuckTimeout;
        if (Time.Now - chaserSince > timeout) return false;
        float threshold = puckIsHeld ? settings.newChaserDistanceThreshold : settings.newChaserDistanceLoosePuckThreshold;
        var puck = Puck.RinkPosition;
        return Vector2.Distance(CurrentChaser.RinkPosition, puck) - Vector2.Distance(rival.RinkPosition, puck) <= threshold;
    }

    void SetChaser(Player? chaser)
    {
        CurrentChaser = chaser;
        chaserSince = chaser is null ? 0 : Time.Now;
        switchLastsUntil = 0;
        foreach (var player in team.AllActivePlayers) player.stateManager.SetPlayerChaser(player == chaser);
    }
}
