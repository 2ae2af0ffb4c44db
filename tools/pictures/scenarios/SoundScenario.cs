using Blueline.Desktop;
using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>Plays in real time with sound and prints when each sound begins, to compare with a recording of the device.</summary>
public sealed class SoundScenario : Scenario
{
    public override string About => "[seconds]: no pictures; the hub and a scripted human's match, aloud";

    public override void Play(Studio studio, string[] arguments)
    {
        float seconds = arguments is [var given] ? int.Parse(given) : 60;
        using var speakers = new Speakers();
        FrontEndScripts.Start(condition => studio.Until(condition));
        MatchLoader.Instance!.CallAfter(5, () =>
        {
            LadderScripts.Enter(ArcadeContent.Modes[0].Name).ChooseLadderOpponent(0);
            MatchLoader.Instance.PlayMatch(bossMatch: false);
        });

        KeyPlayer? human = null;
        HashSet<long> begun = [];
        World.Current.OnRendered.Add(this, () =>
        {
            if (human is null && World.Find<Match>() is { } match)
            {
                human = new(match, World.Current.Seed);
                match.Run(ScoreAfter(seconds / 2, match));
            }
            human?.Step();
            foreach (var voice in World.Running<AudioSource>().SelectMany(source => source.Voices))
                if (begun.Add(voice.Id)) Console.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {voice.Clip.Name} {voice.Volume:0.00}");
            if (Time.RealNow > seconds) World.Current.Quit();
        });
        studio.Window.Run();
    }

    /// <summary>A goal is the loudest moment, so a recording must have one.</summary>
    static IEnumerator<Wait> ScoreAfter(float seconds, Match match)
    {
        yield return Wait.Seconds(seconds);
        while (!match.StateManager.timeKeeping.inPlay) yield return Wait.NextFrame;
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
    }
}
