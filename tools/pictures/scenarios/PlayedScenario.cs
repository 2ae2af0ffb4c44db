using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>A whole match, and the start of the next, with nothing but real keys.</summary>
public sealed class PlayedScenario : Scenario
{
    /// <summary>On the clock of the match, for a few more attacks.</summary>
    const float EnoughSeconds = 400;

    Studio studio = null!;
    KeyPlayer player = null!;
    Match match = null!;

    public override string About =>
        "keys only: a won faceoff, a pass, a slap-shot goal, pause, the result and the next match";

    Team Ours => match.HumanTeam!;
    HumanGameControls Controls => match.Observers.OfType<HumanGameControls>().Single();
    MatchStateFaceoff Faceoff => (MatchStateFaceoff)match.StateManager.State(StatePaths.Faceoff);

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        studio.Load(SceneNames.GeneratorTest);
        StartMatch();

        player = new(match, World.Current.Seed, studio.Hold) { SlapShotShare = 1 };
        WinFaceoff();
        Pass();
        ScoreWithSlapShot();
        Pause();

        PlayUntil(() => match.StateManager.State(StatePaths.PostMatch).Active);
        player.LetGo();
        studio.Seconds(3);
        Save("8-result");
        studio.Tap("Return");
        studio.Until(() => World.Find<GeneratorTest>() is not null, 5);
        StartMatch();
        studio.Seconds(1.1f);
        Save("9-next-match");
    }

    void StartMatch()
    {
        studio.Seconds(1);
        var form = World.Find<GeneratorTest>()!;
        form.AwayTeam.Index = 1;
        form.AwayTeamDifficulty.Index = form.Loader.TeamDifficultySettings.ToList().FindIndex(level => level.Name == "Rookie");
        studio.Tap("Return");
        studio.Until(() => World.Find<Match>()?.StateManager.State(StatePaths.Intro).Active == true, 10);
        match = World.Find<Match>()!;
        studio.Until(() => Faceoff.Active);
    }

    void WinFaceoff()
    {
        PlayUntil(() => Faceoff is { Active: true, HitGround: true }, thenSeconds: 0.2f);
        Save("2-faceoff");
        PlayUntil(() => !Faceoff.Active);
        if (Faceoff.FaceoffWinningTeam != Ours) WinFaceoff();
    }

    void Pass()
    {
        bool passed = false;
        Controls.OnActionTriggeredPass.Add(this, () => passed = true);
        PlayUntil(() => passed && match.PossessionPlayer is null && Ours.teamAI.ExpectedNextPossessionPlayer is not null,
            thenSeconds: 0.15f);
        Save("3-pass");
    }

    void ScoreWithSlapShot()
    {
        int windingUpIn = -1, goals;
        match.OnSlapShotStateUpdate.Add(this, (shooter, charge) =>
        {
            if (shooter.team == Ours && charge > 0.5f) windingUpIn = Time.Frame;
        });
        Picture windUp;
        var clock = match.StateManager.timeKeeping;
        do
        {
            // The match must not end before he has scored.
            clock.remainingTime = MathF.Max(clock.remainingTime, EnoughSeconds);
            PlayUntil(() => windingUpIn == Time.Frame);
            goals = Ours.score;
            windUp = studio.Photograph();
            float deadline = Time.Now + 2.5f;
            PlayUntil(() => Ours.score > goals || Time.Now > deadline);
        }
        while (Ours.score == goals);
        Save("4-slap-shot", windUp);
        player.LetGo();
        studio.Seconds(1);
        Save("5-goal");
    }

    void Pause()
    {
        PlayUntil(() => match.StateManager.timeKeeping.inPlay, thenSeconds: 2);
        player.LetGo();
        studio.Tap("Escape");
        studio.Seconds(0.6f);
        Save("6-pause");
        studio.Tap("Escape");
        PlayUntil(() => match.PossessionPlayer?.team == Ours.OpposingTeam, thenSeconds: 1);
        Save("7-resumed");
    }

    void PlayUntil(Func<bool> condition, float thenSeconds = 0)
    {
        float? end = null;
        studio.Until(() =>
        {
            if (end is null && condition()) end = Time.RealNow + thenSeconds;
            if (Time.RealNow >= end) return true;
            player.Step();
            return false;
        }, mostSeconds: 600);
    }

    void Save(string moment, Picture? picture = null) => studio.Save($"played-{moment}", picture);
}
