/*
 * Compares what follows when a carrier near an opponent fires his power with what follows when he
 * doesn't. Print has PowerOrder run a worker for each power and level; there Work plays matches
 * with seeds from 1 up on one PowerMatch and writes the rushes as JSON, and Print splits them by
 * the toss. Play keeps at most one current rush, which IsHarried lets begin and which a goal,
 * twelve seconds or the end of the match closes.
 */
using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// What becomes of a carrier's rush in whole matches, when he has pressed the button and when he hasn't: a toss decides each
/// time that an opponent is near. Staged rushes hide what the powers for escaping are good for, since few of them are checked.
/// </summary>
static class PowerRushes
{
    /// <summary>Each power at each level gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--power-rushes";

    const float LeastHold = 0.3f, NearOpponent = 6, LatestStart = 0.5f, SecondsToCount = 12;

    /// <param name="Gain">The goals for and against him in the seconds after.</param>
    public sealed record Rush(bool Pressed, bool Lost, bool Shot, int Gain);

    public static void Print(
        int matches = 60, int[]? levels = null, PowerLadder ladder = PowerLadder.Last, params string[] powers)
    {
        var order = new PowerOrder(matches, levels, ladder, powers);
        foreach (var (name, rushes) in order.Run<List<Rush>>(WorkerArgument, HelpsToEscape))
        {
            Print($"{name}, pressed", rushes.FindAll(rush => rush.Pressed));
            Print($"{name}, not pressed", rushes.FindAll(rush => !rush.Pressed));
        }
    }

    public static void Work(string power, int level, PowerLadder ladder, int matches)
    {
        var staging = new PowerMatch(power, level, ladder);
        var rushes = Enumerable.Range(1, matches).SelectMany(seed => Play(staging, seed)).ToList();
        Console.WriteLine(JsonSerializer.Serialize(rushes));
    }

    /// <summary>
    /// A rush may begin in the own half, so the power has to be available there too.
    /// </summary>
    static bool HelpsToEscape(ArcadeSpecialAbility power) => power
        is { Group: ArcadeSpecialAbility.AbilityGroup.Mover, AvailableInPossession: true, AvailableInOwnHalf: true };

    static void Print(string name, List<Rush> rushes)
    {
        double[] gains = [.. rushes.Select(rush => (double)rush.Gain)];
        Figure.Print(name, 100.0 * rushes.Count(rush => rush.Shot) / rushes.Count, "% end in a shot, "
            + $"{100.0 * rushes.Count(rush => rush.Lost) / rushes.Count:0} % in a lost puck; "
            + $"{gains.Average():0.##} ± {Aims.Margin(gains):0.##} goals each, {rushes.Count} rushes");
    }

    static List<Rush> Play(PowerMatch staging, int seed)
    {
        var match = staging.Begin(seed, Rulebooks.Arcade);
        var caster = AbilityScripts.CasterOf(match);
        var (own, ability, clock) = (caster.team, caster.specialAbility!, match.StateManager.timeKeeping);
        // Passes are off because losing the puck in play without a shot counts as lost below.
        var player = new KeyPlayer(match, seed) { Passes = false, SlapShotShare = 0 };
        var end = match.StateManager.State(StatePaths.PostMatch);
        var toss = new Random(seed);
        List<Rush> rushes = [];
        Rush? current = null;
        bool started = false, carries = false;
        float held = 0, since = 0;
        int Lead() => own.score - own.OpposingTeam.score;
        int leadBefore = 0;
        match.OnSpecialAbilityStart.Add(rushes, _ => started = true);
        while (!end.Active)
        {
            // A whistle or a frame without the puck starts the count again from 0.
            held = clock.inPlay && match.PossessionPlayer == caster ? held + Time.Delta : 0;
            if (current is null && held > LeastHold && IsHarried(caster))
            {
                current = new(Pressed: toss.Next(2) == 0, Lost: false, Shot: false, Gain: 0);
                // A press mustn't wait for an earlier use to cool down; without a press the
                // cooldown is filled up instead.
                ability.CooldownTimeRemaining = current.Pressed ? 0 : ability.CooldownDuration;
                (started, carries, since, leadBefore) = (false, true, 0, Lead());
            }
            // Repeated in each frame until the start event sets started, but only in the first
            // half second of the rush.
            if (current is { Pressed: true } && !started && since < LatestStart) ability.Release();
            player.Step();
            World.Current.Step();
            // Frames in which time is frozen don't count towards the seconds of a rush.
            if (current is null || match.SpecialAbilityManager.TimeFrozen) continue;

            since += Time.Delta;
            // Only the first time he gives up the puck matters. If a whistle ends his hold without
            // a shot, or he keeps the puck throughout, Shot and Lost both stay false.
            if (carries && match.PossessionPlayer != caster)
            {
                carries = false;
                bool shot = match.Puck.Shot.InProgress && match.Puck.Shot.ShootingPlayer == caster;
                current = current with { Shot = shot, Lost = !shot && clock.inPlay };
            }
            // With a lead of 1 at the beginning, an own goal makes it 2 and closes the rush at
            // once with a Gain of 1; a goal against him gives -1.
            if (since < SecondsToCount && Lead() == leadBefore && !end.Active) continue;
            // A rush that went against its toss is dropped: pressed but not started, or started
            // without a press.
            if (started == current.Pressed) rushes.Add(current with { Gain = Lead() - leadBefore });
            current = null;
        }
        player.LetGo();
        return rushes;
    }

    /// <summary>Before the attacking third, with an opponent near him.</summary>
    static bool IsHarried(Player carrier) =>
        carrier.RinkPosition.Y * carrier.team.forwardZValue < RinkConstants.kBlueLineOffset
        && carrier.team.OpposingTeam.ActiveRinkPlayers.Exists(opponent => opponent.IsOutfield
            && Vector2.Distance(opponent.RinkPosition, carrier.RinkPosition) < NearOpponent);
}
