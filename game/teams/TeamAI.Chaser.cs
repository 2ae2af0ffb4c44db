namespace ZazovaZido;

// The one skater who goes for a puck that the team doesn't hold.
public sealed partial class TeamAI
{
    const float ChaseIntensity = 0.8f, ChaseReactionTime = 0.1f, TurningBackFactor = 1.2f;

    /// <summary>This frame's candidates with the seconds each needs to reach the puck, the fastest first.</summary>
    public readonly List<(float Key, Player Player)> chaserList = [];

    float appointedUntil;

    public Player? CurrentChaser { get; private set; }
    public float ChaserSince { get; private set; }

    /// <summary>He got the job for a while, and that isn't over.</summary>
    public bool ChaserIsAppointed => Time.Now <= appointedUntil;

    /// <summary>The human holds a check: the chaser keeps his job for as long as he can do it.</summary>
    public bool LockChaserSelection { get; set; }

    public void DecideChaser(bool forceSwap, float deltaTime)
    {
        bool held = Puck.PossessionPlayer is not null;
        if (held && possession)
        {
            AppointChaser(null);
            return;
        }

        if (checkDelay > 0) checkDelay -= deltaTime;
        if (chaseDelay > 0) chaseDelay -= deltaTime;
        if (chaseDelay > 0 && !forceSwap)
        {
            AppointChaser(null);
            return;
        }

        if (forceSwap) CurrentChaser = null;
        RankChasers(evenTooSlow: false);
        if (chaserList.Count == 0) AppointChaser(null);
        else if (chaserList[0].Player is var best && best != CurrentChaser && !ChaserKeepsHisJobAgainst(best, held))
            AppointChaser(best);
    }

    /// <param name="until">He keeps the job till then, for as long as he can do it.</param>
    public void AppointChaser(Player? chaser, float until = 0)
    {
        CurrentChaser = chaser;
        ChaserSince = chaser is null ? 0 : Time.Now;
        appointedUntil = until;
        foreach (var player in team.AllActivePlayers) player.stateManager.SetPlayerChaser(player == chaser);
    }

    /// <summary>Fills <see cref="chaserList"/>.</summary>
    /// <param name="evenTooSlow">Also with those who don't reach the puck on its present way.</param>
    public void RankChasers(bool evenTooSlow)
    {
        chaserList.Clear();
        foreach (var player in team.ActiveRinkPlayers)
        {
            if (!player.CanChase) continue;
            float seconds = SecondsToPuck(player);
            if (float.IsInfinity(seconds) && player != CurrentChaser && !evenTooSlow) continue;
            int place = chaserList.Count;
            while (place > 0 && chaserList[place - 1].Key > seconds) place--;
            chaserList.Insert(place, (seconds, player));
        }
    }

    float SecondsToPuck(Player player)
    {
        Puck.GetPuckPositionIntersectionForPlayerAlongGoalProjection(
            player, out float seconds, player.GetSprintSpeed(ChaseIntensity), ChaseReactionTime);
        if (!float.IsFinite(seconds)) return float.PositiveInfinity;
        bool puckIsBehind = (Puck.RinkPosition.Y - player.RinkPosition.Y) * team.forwardZValue < 0;
        return puckIsBehind ? seconds * TurningBackFactor : seconds;
    }

    /// <summary>
    /// For a while only somebody clearly closer takes over, so that the job doesn't flicker between two. Whoever was asked for
    /// never loses it to somebody farther off, however fast that one could be there.
    /// </summary>
    bool ChaserKeepsHisJobAgainst(Player rival, bool puckIsHeld)
    {
        // He who lies on the ice would leave the puck to the opponents, and the human's stick with him.
        if (CurrentChaser is null || !CurrentChaser.CanChase) return false;
        if (LockChaserSelection || ChaserIsAppointed) return true;
        var puck = Puck.RinkPosition;
        float lead = Vector2.Distance(rival.RinkPosition, puck) - Vector2.Distance(CurrentChaser.RinkPosition, puck);
        if (appointedUntil > 0 && lead >= 0) return true;
        var settings = team.teamDifficultySettings;
        float timeout = puckIsHeld ? settings.newChaserTimeout : settings.newChaserLoosePuckTimeout;
        if (Time.Now - ChaserSince > timeout) return false;
        float threshold = puckIsHeld ? settings.newChaserDistanceThreshold : settings.newChaserDistanceLoosePuckThreshold;
        return -lead <= threshold;
    }
}
