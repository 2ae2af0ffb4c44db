namespace ZazovaZido;

// The lessons of stage two: an opponent comes down the ice, and is to be poked or knocked off the puck.
public sealed partial class TutorialMatch
{
    const int Attempts = 3;
    const float CheckPatience = 8, VerdictSeconds = 1.5f;

    /// <summary>The opponent's first speed; how long he has had the puck, and how near he is, when the prompt comes.</summary>
    const float ApproachSpeed = 5, LeastPossession = 0.4f, ReachSquared = 80;

    Routine? forcingSelection;
    bool _actionTriggeredChaseStart, _checkSuccess;

    bool OpponentIsInReach =>
        Match.PossessionPlayer is { IsGoalieOrExtra: false } carrier && carrier.team == Theirs
        && Flow.possessionKeeping.PossessionPlayerRealtime >= LeastPossession
        && Controls.HumanController.ControlledPlayer is { } defender
        && Vector2.DistanceSquared(defender.RinkPosition, carrier.RinkPosition) < ReachSquared;

    bool IsChasing =>
        Controls.HumanController.ControlledPlayer?.stateManager is { PokeCheckChasing: true } or { BodyCheckChasing: true };

    IEnumerator<Wait> SetupStageTwo()
    {
        const float LongestWait = 1.5f;
        ArrowHighlight.SetActive(false);
        Controls.DisableSpecialAbility = true;
        float began = Time.Now;
        yield return Wait.Until(() => Clock.inPlay || Time.Now - began >= LongestWait);

        TheirGoalie.energy.RegenTime = _originalGoalieRegenTime;
        MakeUnbeatable(TheirGoalie);
        MakeUnbeatable(Ours.GetActivePlayer(PlayerPosition.GoalieOrExtra)!);
        yield return Wait.For(UntilInPlay());

        foreach (var player in Theirs.ActiveRinkPlayers) MakeEasyPrey(player);
        foreach (var player in Ours.ActiveRinkPlayers) player.stateManager.SetForceGuaranteePokeCheck(true);
    }

    IEnumerator<Wait> PokeCheckTutorial()
    {
        _checkSuccess = false;
        for (int attempt = 1; attempt <= Attempts && !_checkSuccess; attempt++)
        {
            Match.OnPokeCheckSucceeded.Add(lesson, (checker, _) => NoteCheck(checker));
            yield return Wait.For(Attempt(LessonPrompts.PokeCheck, PanelNames.NonPossessionPokeOnly,
                Controls.OnActionTriggeredPokeCheckChaseStart));
            Match.OnPokeCheckSucceeded.Remove(lesson);

            // Who holds POKE may also come by the puck as it is passed, or after a team-mate's hit: for him that is no miss.
            _checkSuccess |= _actionTriggeredChaseStart && WeHaveThePuck
                && Match.PossessionPlayer == Controls.HumanController.ControlledPlayer;
            if (_checkSuccess) Metrics.LogUsageGoal(Metrics.UsageGoal.TutorialPokeCheck);

            yield return Wait.For(GiveVerdict(LessonPrompts.PokeCheck, attempt));
            forcingSelection?.Stop();
            yield return Wait.For(RestartStageTwo());
        }
    }

    IEnumerator<Wait> BodyCheckTutorial()
    {
        _checkSuccess = false;
        for (int attempt = 1; attempt <= Attempts && !_checkSuccess; attempt++)
        {
            if (attempt > 1) yield return Wait.For(RestartStageTwo());
            Match.OnBodyCheckSucceeded.Add(lesson, (checker, _) => NoteCheck(checker));
            yield return Wait.For(Attempt(LessonPrompts.BodyCheck, PanelNames.NonPossessionBodyOnly,
                Controls.OnActionTriggeredBodyCheckChaseStart));
            Match.OnBodyCheckSucceeded.Remove(lesson);
            forcingSelection?.Stop();

            yield return Wait.For(GiveVerdict(LessonPrompts.BodyCheck, attempt));
        }
        Clock.remainingTime = 0;
        _finished = true;
    }

    bool IsAttackOver(float began) => Time.Now - began >= CheckPatience || !Clock.inPlay || WeHaveThePuck;

    void NoteCheck(Player checker) => _checkSuccess |= checker.team == Ours;

    IEnumerator<Wait> Attempt(LessonPrompts.Check prompts, string layout, Event chaseStart)
    {
        yield return Wait.For(BringOpponentIntoReach());
        Controls.NonPossessionOverrideLayout = layout;
        yield return Wait.NextFrame;

        var prompt = TriggerEvent(prompts.Ask);
        var hold = TriggerEvent(prompts.Hold);
        _actionTriggeredChaseStart = false;
        chaseStart.Add(lesson, () => _actionTriggeredChaseStart = true);
        yield return Wait.For(UntilAnswered(() => IsAnswered(prompt, _actionTriggeredChaseStart)));

        prompt?.Deactivate();
        chaseStart.Remove(lesson);
        // What his team-mates did before he was let loose doesn't count.
        _checkSuccess = false;
        for (float began = Time.Now; !_checkSuccess && !IsAttackOver(began);)
        {
            // He was told that holding is enough, and the stick would lead him away from the carrier.
            AllowSkating(!IsChasing);
            yield return Wait.NextFrame;
        }
        AllowSkating(true);
        hold?.Deactivate();
    }

    /// <summary>The newcomer can only watch meanwhile, so an opponent who loses the puck on his way starts again.</summary>
    IEnumerator<Wait> BringOpponentIntoReach()
    {
        while (true)
        {
            AllowSkating(false);
            Controls.NonPossessionOverrideLayout = PanelNames.NonPossessionDummy;
            yield return Wait.NextFrame;

            var opponent = Theirs.GetActivePlayer(PlayerPosition.Center)!;
            opponent.Motion.CurrentVelocityVector = Theirs.teamAI.TeamHeading * ApproachSpeed;
            opponent.stateManager.KnockedOut = false;
            Match.PossessionPlayer = opponent;
            forcingSelection = Run(ForcePlayerSelection(Match.HomeTeam, PlayerPosition.Center));
            float began = Time.Now;
            yield return Wait.Until(() => OpponentIsInReach || IsAttackOver(began));
            if (Clock.inPlay && OpponentIsInReach) yield break;

            forcingSelection.Stop();
            yield return Wait.For(RestartStageTwo());
        }
    }

    IEnumerator<Wait> ForcePlayerSelection(Team team, PlayerPosition position)
    {
        while (true)
        {
            Controls.SelectPlayer(team.GetActivePlayer(position));
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The last failure is passed over in silence.</summary>
    IEnumerator<Wait> GiveVerdict(LessonPrompts.Check prompts, int attempt)
    {
        const float PlayersStop = 0.1f;
        if (!_checkSuccess)
        {
            if (attempt == Attempts) yield break;
            Match.PuckGoesLoose();
            Flow.DoActionOnActiveRinkPlayers(Staging.Relax);
            yield return Wait.Seconds(PlayersStop);
        }
        var verdict = TriggerEvent(_checkSuccess ? prompts.Success : prompts.Failure);
        yield return Wait.Seconds(VerdictSeconds);
        verdict?.Deactivate();
    }

    /// <summary>The restart places everybody.</summary>
    IEnumerator<Wait> RestartStageTwo()
    {
        Flow.StopPlayManual();
        yield return UntilLeft(StatePaths.OutOfPlay);
    }
}
