using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Sets the scene that a power is made for, many times in one match. Everybody is more or less tired, as in the middle of a
/// match.
/// </summary>
sealed class PowerTrials
{
    public readonly record struct Goals(int Scored, int Conceded);

    const int FramesToSettle = 20, LatestPress = 120, LongestTrial = 60 * 60;
    const float SecondsOfPlay = 14, LeastEnergy = 0.15f, Hurt = 0.5f;

    readonly Match match;
    readonly Player caster;
    readonly Team own, opponents;
    Random random = new(0);
    bool started;

    public PowerTrials(PowerMatch staging)
    {
        match = staging.Begin(seed: 1, Rulebooks.Arcade.WithoutCalls);
        caster = AbilityScripts.CasterOf(match);
        own = caster.team;
        opponents = own.OpposingTeam;
        match.OnSpecialAbilityStart.Add(this, _ => started = true);
    }

    public float Cooldown => caster.specialAbility!.CooldownDuration;

    /// <summary>Nothing if there was no use for the power.</summary>
    public PowerWorth.Pair? Play(int seed)
    {
        var with = Play(seed, presses: true);
        return started ? new(with, Play(seed, presses: false)) : null;
    }

    Goals Play(int seed, bool presses)
    {
        UntilPlay();
        Rng.Seed(seed);
        random = new(seed);
        SetScene();
        started = false;
        var ability = caster.specialAbility!;
        ability.CooldownTimeRemaining = presses ? 0 : ability.CooldownDuration;
        var player = new KeyPlayer(match, seed) { Passes = false };
        float played = 0;
        for (int frame = 0; frame < LongestTrial && played < SecondsOfPlay && own.score + opponents.score == 0; frame++)
        {
            if (presses && !started && frame is > FramesToSettle and < LatestPress) ability.Release();
            player.Step();
            World.Current.Step();
            if (match.StateManager.timeKeeping.inPlay && !match.SpecialAbilityManager.TimeFrozen) played += Time.Delta;
        }
        player.LetGo();
        return new(own.score, opponents.score);
    }

    /// <summary>The next faceoff is won, in the middle of the first period and with a level score.</summary>
    void UntilPlay()
    {
        var states = match.StateManager.StateMachine;
        MatchScripts.DropPuckIntoNet(own);
        World.Current.Step();
        do
        {
            if (states.CurrentPath is not (StatePaths.InPlay or StatePaths.Faceoff)) states.Skip();
            World.Current.Step();
        }
        while (states.CurrentPath != StatePaths.InPlay);
        own.score = opponents.score = 0;
        var clock = match.StateManager.timeKeeping;
        clock.currentPeriodNumber = 1;
        clock.remainingTime = match.Rulebook.RegulationMatchDurationSeconds / 3;
    }

    void SetScene()
    {
        match.PuckGoesLoose();

        // Nobody calls for a healer before he is hurt.
        var power = caster.specialAbility!.ArcadeSpecialAbility!;
        float mostEnergy = power is ArcadeSpecialAbilityHealingWave ? Hurt : 1;
        foreach (var player in match.StateManager.AllPlayers)
            player.energy.SetEnergy(Between(LeastEnergy, mostEnergy) * player.energy.ScaledHP, null, fromRegen: true);

        bool attacks = power.AvailableInPossession && (!power.AvailableOutOfPossession || random.Next(2) == 0);
        if (attacks) Attack(power.AvailableInOwnHalf);
        else Defend();
    }

    /// <summary>One opponent is at his heels and others are before him; on a long way to the goal they stand farther apart.</summary>
    void Attack(bool fromAfar)
    {
        float toGoal = fromAfar ? Between(34, 42) : Between(9, 15);
        Vector2 spot = new(Between(-4, 4), RinkConstants.kGoalLineOffset - toGoal);
        Put(caster, spot, speed: 5);
        Put(Own(PlayerPosition.LeftWing), spot + new Vector2(-7, -2), speed: 5);
        Put(Own(PlayerPosition.RightWing), spot + new Vector2(7, -2), speed: 5);
        Put(Other(PlayerPosition.Center), spot + new Vector2(Between(-2, 2), -Between(3, 5)), speed: fromAfar ? 7 : 5);
        Put(Other(PlayerPosition.LeftWing), spot + new Vector2(Between(0, 3), Between(5, 7)), speed: -2);
        float depth = fromAfar ? Between(9, 12) : Between(4, 7);
        Put(Other(PlayerPosition.RightWing), spot + new Vector2(-Between(0, 3), depth), speed: -2);
        GivePuckTo(caster);
    }

    /// <summary>Three opponents come at his goal, and he stands in their way.</summary>
    void Defend()
    {
        Vector2 spot = new(Between(-4, 4), RinkConstants.kGoalLineOffset - Between(36, 42));
        Put(Other(PlayerPosition.Center), spot, speed: -4);
        Put(Other(PlayerPosition.LeftWing), spot + new Vector2(6, 1), speed: -4);
        Put(Other(PlayerPosition.RightWing), spot + new Vector2(-6, 1), speed: -4);
        Put(caster, spot + new Vector2(Between(-3, 3), -Between(3, 6)), speed: 0);
        Put(Own(PlayerPosition.LeftWing), spot + new Vector2(-Between(3, 6), Between(-4, 4)), speed: -2);
        Put(Own(PlayerPosition.RightWing), spot + new Vector2(Between(3, 6), Between(-4, 4)), speed: -2);
        GivePuckTo(Other(PlayerPosition.Center));
    }

    void GivePuckTo(Player carrier)
    {
        match.Puck.ResetPuck(carrier.PuckBone.Position);
        match.PossessionPlayer = carrier;
    }

    float Between(float least, float most) => least + (most - least) * random.NextSingle();
    Player Own(PlayerPosition place) => own.GetActivePlayer(place)!;
    Player Other(PlayerPosition place) => opponents.GetActivePlayer(place)!;

    /// <summary>Place and speed are as the caster's team attacks.</summary>
    void Put(Player player, Vector2 place, float speed)
    {
        AbilityScripts.Place(player, place * own.forwardZValue);
        player.Motion.CurrentVelocityVector = Vector2.UnitY * own.forwardZValue * speed;
    }
}
