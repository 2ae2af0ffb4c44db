/*
 * Counts how many uses of a shooting power end in a goal, by distance and by the goalie's energy.
 * Print has PowerOrder run a worker for each power and level; there Work plays seeds from 1 up on
 * one PowerMatch and writes the uses as JSON. Play releases the power when the caster has the puck
 * in range, the start event opens a use, and the loop closes it after a goal, six seconds or the
 * end of the match.
 */
using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// How often the powers that shoot score in whole matches. They are fired from near by, and now and then from far away.
/// </summary>
static class PowerShots
{
    /// <summary>Each power at each level gets a process of its own, started with this.</summary>
    public const string WorkerArgument = "--power-shots";

    const float FarthestNear = 14, FarthestFar = 21, Nearest = 3, LongestAttack = 6, Fresh = 0.75f;

    public sealed record Use(float Metres, float GoalieEnergy, bool Scored);

    public static void Print(
        int matches = 20, int[]? levels = null, PowerLadder ladder = PowerLadder.Last, params string[] powers)
    {
        var order = new PowerOrder(matches, levels, ladder, powers);
        foreach (var (name, uses) in order.Run<List<Use>>(WorkerArgument, ShootsAtGoal))
        {
            Share($"{name}, within {FarthestNear} m", use => use.Metres < FarthestNear);
            // This row and the next split the near uses; an energy of exactly 0.75 counts as
            // tired.
            Share($"{name}, against a fresh goalie", use => use.Metres < FarthestNear && use.GoalieEnergy > Fresh);
            Share($"{name}, against a tired one", use => use.Metres < FarthestNear && use.GoalieEnergy <= Fresh);
            Share($"{name}, from farther away", use => use.Metres > FarthestNear);

            void Share(string which, Predicate<Use> concerns)
            {
                var some = uses.FindAll(concerns);
                // A row without uses is left out, as its share would be 0 divided by 0.
                if (some.Count == 0) return;
                Figure.Print(which, 100.0 * some.Count(use => use.Scored) / some.Count, $"% of {some.Count} score");
            }
        }
    }

    public static void Work(string power, int level, PowerLadder ladder, int matches)
    {
        var staging = new PowerMatch(power, level, ladder);
        var uses = Enumerable.Range(1, matches).SelectMany(seed => Play(staging, seed)).ToList();
        Console.WriteLine(JsonSerializer.Serialize(uses));
    }

    static bool ShootsAtGoal(ArcadeSpecialAbility power) => power
        is { Group: ArcadeSpecialAbility.AbilityGroup.Shooter, AvailableInPossession: true, AvailableInOwnHalf: false };

    static List<Use> Play(PowerMatch staging, int seed)
    {
        var match = staging.Begin(seed, Rulebooks.Arcade);
        var caster = AbilityScripts.CasterOf(match);
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
        var player = new KeyPlayer(match, seed);
        var end = match.StateManager.State(StatePaths.PostMatch);
        List<Use> uses = [];
        Use? current = null;
        int scoredBefore = 0;
        float since = 0;
        // A use begins with this event, not with the release, so distance, energy and score are
        // those of the moment when the power starts. Until it comes, the loop releases again in
        // each frame in which he is in range.
        match.OnSpecialAbilityStart.Add(uses, _ =>
        {
            current = new(ToGoal(caster), goalie.EnergyNormalisedToScaledHP, Scored: false);
            scoredBefore = match.HomeTeam.score;
            since = 0;
        });
        while (!end.Active)
        {
            // The count of closed uses is the number of the coming one: 0 and 1 are tried from
            // near by, 2 from far away, 3 and 4 from near by again.
            if (current is null && match.PossessionPlayer == caster && IsInRange(ToGoal(caster), use: uses.Count))
                caster.specialAbility!.Release();
            player.Step();
            World.Current.Step();
            if (current is null || match.SpecialAbilityManager.TimeFrozen) continue;
            since += Time.Delta;
            bool scored = match.HomeTeam.score > scoredBefore;
            // The end of the match closes an open use early, so that it is still counted.
            if (!scored && since < LongestAttack && !end.Active) continue;
            uses.Add(current with { Scored = scored });
            current = null;
        }
        player.LetGo();
        return uses;
    }

    /// <summary>Every third use is from far away.</summary>
    static bool IsInRange(float metres, int use) =>
        use % 3 == 2 ? metres is > FarthestNear and < FarthestFar : metres is > Nearest and < FarthestNear;

    /// <summary>
    /// Measured along the rink only, so standing far to the side adds nothing. Behind the goal line
    /// it is negative, which IsInRange refuses.
    /// </summary>
    static float ToGoal(Player player) => RinkConstants.kGoalLineOffset - player.RinkPosition.Y * player.team.forwardZValue;
}
