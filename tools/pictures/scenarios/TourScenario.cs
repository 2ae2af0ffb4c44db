using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>Goes through the screens of a match with real keys. The match is hurried along by code.</summary>
public sealed class TourScenario : Scenario
{
    public override string About => "the HUD, a goal, the pause, the question and the result";

    public override void Play(Studio studio, string[] arguments)
    {
        studio.Load(SceneNames.GeneratorTest);
        World.Find<GeneratorTest>()!.AwayTeam.Index = 1;
        studio.Tap("Return");
        Save("loading", after: 0.1f);
        studio.Until(() => World.Find<MatchHUD>() is not null);
        var match = World.Find<Match>()!;
        studio.Reach(match, StatePaths.Faceoff);
        Save("faceoff", after: 1);
        studio.Reach(match, StatePaths.InPlay);
        Save("play", after: 3);

        studio.Tap("Escape");
        Save("pause", after: 0.5f);
        foreach (string key in (string[])["Up", "Return"]) studio.Tap(key);
        Save("question", after: 0.5f);
        foreach (string key in (string[])["Escape", "Escape"]) studio.Tap(key);

        studio.Reach(match, StatePaths.InPlay);
        match.PossessionPlayer = match.HomeTeam.players[2];
        match.PossessionPlayer = match.HomeTeam.players[1];
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        Save("goal", after: 1.3f);
        studio.Until(() => match.Presenter.TransitionCanvas.TransitionActive);
        Save("wipe", after: 0.2f);

        studio.Reach(match, StatePaths.StartPeriod);
        Save("period", after: 1.5f);

        studio.Reach(match, StatePaths.PostMatch);
        Save("result", after: 2.6f);

        void Save(string name, float after)
        {
            studio.Seconds(after);
            studio.Save(name);
        }
    }
}
