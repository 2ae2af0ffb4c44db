using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>How the newcomer at the keys fares against the first boss, with the squad that he starts with.</summary>
static class BossBalance
{
    sealed record Outcome(int Rewards, bool Scored, bool Exhausted, int Hits, float Seconds, float SecondsUnseen);

    public static void Print(int matches = 100)
    {
        var tries = Enumerable.Range(1, matches).Select(Play).ToList();
        void Share(string what, Func<Outcome, bool> holds) =>
            Figure.Print($"newcomer {what}", 100.0 * tries.Count(holds) / matches, "% of tries");

        Share("takes two rewards or more", outcome => outcome.Rewards >= 2);
        Share("scores against the boss", outcome => outcome.Scored);
        Share("is knocked out by the boss", outcome => outcome.Exhausted);
        Figure.Print("newcomer takes", tries.Average(outcome => outcome.Rewards), "rewards a try");
        Figure.Print("newcomer is struck", tries.Average(outcome => outcome.Hits), "times a try");
        Figure.Print("newcomer is out of the picture", tries.Average(outcome => outcome.SecondsUnseen), "s a try");
        Figure.Print("a boss match lasts", tries.Average(outcome => outcome.Seconds), "s");
    }

    static Outcome Play(int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        BossScripts.ChooseFirst();
        var boss = BossScripts.Start(HeadlessMatch.StepUntil);
        var match = boss.Match;

        int hits = 0;
        float seconds = 0, unseen = 0;
        match.OnHitByDamageZone.Add(boss, (_, _) => hits++);
        match.StateManager.timeKeeping.onTimeElapsed.Add(boss, elapsed =>
        {
            seconds += elapsed;
            if (!IsInPicture(boss.Player!)) unseen += elapsed;
        });
        var player = new KeyPlayer(match, seed);
        var result = match.StateManager.State(StatePaths.MatchResults);
        while (!result.Active)
        {
            player.Step();
            World.Current.Step();
        }
        return new(boss.CollectedRewards.Count, match.HomeTeam.score > 0, boss.Player!.Energy <= 0, hits, seconds, unseen);
    }

    static bool IsInPicture(Player skater) =>
        Camera.Main!.WorldToViewport(skater.Position + Vector3.UnitY) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
}
