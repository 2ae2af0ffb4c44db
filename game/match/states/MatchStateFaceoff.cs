namespace ZazovaZido;

/// <summary>
/// The puck is dropped. The human wins it by tapping just after it lands; between two computers a coin decides.
/// </summary>
public sealed class MatchStateFaceoff : MatchStateTimeout
{
    const float DeafTime = 0.25f, GroundHeight = RinkConstants.kPuckHeight / 2;

    public RinkConstants.RinkFaceoffLocation FaceoffLocation = RinkConstants.RinkFaceoffLocation.NeutralDefensiveLeft;
    public Team? FaceoffWinningTeam;
    public readonly Event OnFaceoffOutcomeTooEarly = new(), OnFaceoffOutcomeTooLate = new(), OnFaceoffPuckDropped = new();

    float hitGroundDuration, originalTimeOut = -1;
    Routine? drop;

    public bool IgnoreInput { get; set; }
    public bool HitGround { get; private set; }
    public bool IsMinigameWon => HitGround && hitGroundDuration < TapWindow;
    public bool IsMinigameStarted => ElapsedTime > DeafTime;

    float TapWindow => Match.HumanTeam?.teamDifficultySettings.GetFaceoffWinningTapDuration() ?? 0;

    public void ResetMinigameVariables()
    {
        HitGround = false;
        hitGroundDuration = 0;
        FaceoffWinningTeam = null;
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Match.PlayFromFaceoff = true;
        ResetMinigameVariables();
        if (originalTimeOut < 0) originalTimeOut = TimeoutDuration;
        if (originalTimeOut > 0) TimeoutDuration = MathF.Max(originalTimeOut, TapWindow + 1);

        var spot = Match.PlacePuck(FaceoffLocation);
        drop = Match.Run(DropPuck(spot));
        foreach (var team in Match.Teams) team.ChooseSetup(FaceoffLocation);
        StateManager.ResetTeamBenches();
        StateManager.DoActionOnActiveRinkPlayers(state =>
        {
            state.Reset();
            state.WarpToSetup(spot, AnimationState.FaceoffReady);
            if (!state.player.IsGoalieOrExtra) state.StartFaceoffReady();
        });
        Match.HumanTeam?.OnFaceoffTakePuck.Add(this, OnFaceoffTakePuck);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!Active) return;
        if (!HitGround)
        {
            // A fast puck may land and bounce off again between two frames.
            if (Match.Puck.Position.Y < GroundHeight || Match.Puck.GetVelocity().Y > 0) Land();
            return;
        }

        hitGroundDuration += Time.Delta;
        if (FaceoffWinningTeam is null && hitGroundDuration > TapWindow) DecideWithoutTap();
        if (Match.HumanTeam is null) Leave();
    }

    public void OnFaceoffTakePuck()
    {
        if (IgnoreInput || !IsMinigameStarted || FaceoffWinningTeam is not null) return;
        if (IsMinigameWon)
        {
            FaceoffWinningTeam = Match.HumanTeam;
            Leave();
        }
        else LoseByEarlyTap();
    }

    public void LoseByEarlyTap()
    {
        FaceoffWinningTeam = Match.AITeam;
        OnFaceoffOutcomeTooEarly.Raise();
    }

    public override void OnExit()
    {
        if (FaceoffWinningTeam is null) DecideWithoutTap();
        base.OnExit();
        drop?.Stop();
        HandPuckTo(FaceoffWinningTeam!);
        Match.HumanTeam?.OnFaceoffTakePuck.Remove(this);
        Match.RecorderManager.ResetRecording();
        Match.RecorderManager.SetRecordMode(Mode.Record, 0, 0);
    }

    IEnumerator<Wait> DropPuck(Vector2 spot)
    {
        // Out of sight until the referee lets go.
        Match.Puck.ResetPuck(spot.RinkToWorldVector(30));
        yield return Wait.Seconds(0.5f);
        Match.Puck.ResetPuck(spot.RinkToWorldVector(3 + Rng.Range(0, 0.5f)));
    }

    void Land()
    {
        var puck = Match.Puck;
        puck.Position = puck.Position with { Y = GroundHeight };
        float spin = 20 + 7 * Rng.Value, axis = Rng.Range(0f, 360f);
        puck.SetAngularVelocity(new Vector3(Maths.Sin(axis), 0, Maths.Cos(axis)) * spin);
        HitGround = true;

        // Its clack is the sign to tap.
        OnFaceoffPuckDropped.Raise();
    }

    void DecideWithoutTap()
    {
        bool humanWasLate = Match.HumanTeam is not null;
        FaceoffWinningTeam = humanWasLate ? Match.AITeam : Match.Teams[Rng.Range(0, Match.kTeamCount)];
        if (humanWasLate) OnFaceoffOutcomeTooLate.Raise();
    }

    void HandPuckTo(Team winners)
    {
        var taker = winners.FaceoffTaker();
        Match.PossessionPlayer = taker;
        if (ChooseReceiver(winners, taker) is { } receiver) taker.stateManager.StartPass(receiver, 0.5f);
        StateManager.possessionKeeping.TellPlayersWhoHasThePuck(winners);

        var losers = winners.OpposingTeam.teamAI;
        losers.chaseDelay = 0.2f;
        losers.checkDelay = 0.4f;
    }

    /// <summary>The puck goes back to a defender, or to a winger of a line that has none. Who is alone keeps it.</summary>
    static Player? ChooseReceiver(Team team, Player taker)
    {
        bool left = Rng.Value < 0.5f;
        return team.GetFormationPlayer(left ? PlayerPosition.LeftDefend : PlayerPosition.RightDefend)
            ?? team.GetFormationPlayer(left ? PlayerPosition.LeftWing : PlayerPosition.RightWing)
            ?? team.ActiveRinkPlayers.Find(mate => mate.IsOutfield && mate != taker);
    }
}
