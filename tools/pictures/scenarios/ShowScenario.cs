using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>What a stadium puts on around the play: the lights of the intro and of a goal, crowd, benches and worn ice.</summary>
public sealed class ShowScenario : Scenario
{
    public override string About => "[stadium 1-6] [intro|goal|seats|ice…]: the light show, the crowd, the benches, worn ice";

    public override void Play(Studio studio, string[] arguments)
    {
        bool Wanted(string part) => arguments.Length < 2 || arguments.Contains(part);
        var match = studio.WatchMatch(stadium: arguments is [var number, ..] ? int.Parse(number) - 1 : 0);
        Photograph(studio, Wanted("intro") ? "intro" : null, () => IsIn(match, StatePaths.Intro), every: 1.5f);
        studio.Until(() => IsIn(match, StatePaths.InPlay));
        if (Wanted("seats")) Seats(studio, match);
        if (Wanted("goal")) Goal(studio, match);
        if (Wanted("ice")) Ice(studio, match);
    }

    static bool IsIn(Match match, string state) => match.StateManager.StateMachine[state]!.Active;

    static void Photograph(Studio studio, string? name, Func<bool> running, float every)
    {
        studio.Seconds(0.5f);
        for (int picture = 1; running(); picture++)
        {
            if (name is not null) studio.Save($"{name}_{picture:00}");
            studio.Seconds(every);
        }
    }

    static void Shoot(Studio studio, string name, Vector3 from, Vector3 at)
    {
        studio.Look(from, at);
        studio.Save(name);
        studio.LookAsTheGame();
    }

    static void Seats(Studio studio, Match match)
    {
        var hosts = match.HomeTeam;
        var sinBin = hosts.PermanentTeamObjects.sinBinBench!;
        foreach (var player in hosts.players) sinBin.OccupyBench(player);
        Shoot(studio, "sin_bin", sinBin.Owner.TransformPoint(new(1.5f, 2, 4.5f)), sinBin.Owner.Position + Vector3.UnitY);
        foreach (var player in hosts.players) sinBin.VacateBench(player);

        var bench = hosts.PermanentTeamObjects.regularBench!.Owner;
        Shoot(studio, "bench", bench.TransformPoint(new(2, 2.6f, 6.5f)), bench.Position + Vector3.UnitY);
        Shoot(studio, "stands", new(7, 2.2f, 13), new(16, 2.2f, 16));
    }

    static void Goal(Studio studio, Match match)
    {
        studio.Until(() => IsIn(match, StatePaths.InPlay));
        match.PossessionPlayer = match.HomeTeam.players[1];
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        studio.Seconds(1);
        var lighting = match.Stadium.realtimeLighting!;
        lighting.CurrentLighting = lighting.GoalLighting;
        Shoot(studio, "goal_lighting", new(-9, 6, -14), new(0, 3, 10));
        lighting.CurrentLighting = lighting.FullLighting;
        Photograph(studio, "goal", () =>
            !IsIn(match, StatePaths.PrepareFaceoff) && !IsIn(match, StatePaths.Faceoff), every: 1.5f);
    }

    static void Ice(Studio studio, Match match)
    {
        studio.Until(() => IsIn(match, StatePaths.InPlay));
        var skater = match.HomeTeam.players[1].Owner.Position;
        Shoot(studio, "shadows", skater + new Vector3(0, 6, -8), skater);
        Shoot(studio, "ice_fresh", new(0, 8.5f, 6), new(0, 0, 20));

        // Only the matches of a game mode wear it down, so here it gets the look of a period's end.
        var ice = match.Stadium.ice!;
        ice.CleanTint = ice.DirtyTint;
        ice.CleanScratches = ice.DirtyScratches;
        studio.Frames(1);
        Shoot(studio, "ice_worn", new(0, 8.5f, 6), new(0, 0, 20));
    }
}
