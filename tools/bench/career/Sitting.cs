using Blueline.Platform;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// The game from its start until it is closed, with the newcomer in front of it. The services' clock goes with the frames, and a
/// logged error ends the run.
/// </summary>
sealed partial class Sitting
{
    const int FramesASecond = 60, SecondsAClockMove = 10, LongestWaitSeconds = 60, LongestPlaySeconds = 3600;

    /// <summary>Raised when a match shows its result, which has been booked by then.</summary>
    public event Action<Match>? ResultShown;

    Match? reported;

    /// <param name="dataFolder">Starting again with the same one is a restart of the game.</param>
    public Sitting(int seed, string? dataFolder = null)
    {
        HeadlessMatch.NewWorld(seed, dataFolder);
        Steering.StopClock();
    }

    /// <summary>Takes down what the screens show as paid and received, once it has been opened.</summary>
    public ShownLedger Ledger { get; init; } = new();

    public static MenuNavigation Navigation => MenuNavigation.Instance!;

    static Steering Steering => LocalPlatform.Current.Machine.Steering;

    public static bool IsWon(Match match) => match.HumanTeam!.score > match.HumanTeam.OpposingTeam.score;

    public static void PassTime(TimeSpan time) => Steering.MoveClock(time);

    /// <summary>A new profile: the lessons, the club, and the two guided wins.</summary>
    public void BeginAsNewcomer()
    {
        // Whenever the bench is run, he meets the same season on the morning of its first day.
        var seasons = ArcadeContent.Seasons.SeasonPasses;
        var first = seasons.First(season => season.SeasonPass == seasons[0].SeasonPass && season.TimeUntilStart > TimeSpan.Zero);
        PassTime(first.TimeUntilStart + TimeSpan.FromHours(9));

        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Until(() => MenuStartupManager.Instance is not null);
        var newcomer = new Newcomer(Step, Input.Feed.Hold);
        Until(() => Newcomer.IsFree, LongestPlaySeconds, newcomer.Step);
        Settle();
    }

    public void Resume()
    {
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        Settle();
    }

    /// <summary>Plays the match that has been asked for, and sees to all that it brings.</summary>
    public void PlayMatch()
    {
        var match = FrontEndScripts.AwaitMatch(condition => Until(condition));
        var player = new KeyPlayer(match, World.Current.Seed + Time.Frame);
        Until(() => ShowsResult(match), LongestPlaySeconds, () =>
        {
            player.Step();
            if (Ui.Current.TopScope?.Selected is { IsUsable: true } && !ShowsResult(match)) Tap(Key.Enter);
            else Step();
        });
        player.LetGo();
        var result = World.Find<MatchHUDPostMatchRewards>()!;
        Ledger.ReceivedAllIn(result.BossRewardsParent);
        if (result.GateMoneyLine.ActiveInHierarchy) Ledger.Received(result.GateMoneyLine, result.GateMoney);
        match.StateManager.StateMachine.Skip();
        Settle();
    }

    public void Open(string screen) => FrontEndScripts.Open(FrontEndScripts.Named(screen), condition => Until(condition));

    public void Until(Func<bool> condition, int seconds = LongestWaitSeconds, Action? step = null)
    {
        int end = Time.Frame + seconds * FramesASecond;
        while (!condition())
        {
            if (Time.Frame > end) throw new TimeoutException($"Seed {World.Current.Seed} is stuck at {Place()}.");
            (step ?? Step)();
        }
    }

    public void Wait(float seconds)
    {
        for (int frame = 0; frame < seconds * FramesASecond; frame++) Step();
    }

    static bool ShowsResult(Match match) => match.StateManager.State(StatePaths.MatchResults).Active;

    static string Place() => Newcomer.RunningMatch is { } match
        ? match.StateManager.StateMachine.CurrentPath
        : $"{MenuNavigation.Instance?.GetCurrentMenu()?.Name} under {MenuNavigation.Instance?.ShownPopup?.Name ?? "no popup"}, "
            + $"with the keys in {Ui.Current.TopScope?.Owner.Name}";

    void Tap(Key key)
    {
        Input.Feed.Press(key);
        Step();
        Input.Feed.Release(key);
        Step();
    }

    void Step()
    {
        World.Current.Step();
        if (Time.Frame % (SecondsAClockMove * FramesASecond) == 0) PassTime(TimeSpan.FromSeconds(SecondsAClockMove));
        if (Newcomer.RunningMatch is not { } match || match == reported || !ShowsResult(match)) return;
        reported = match;
        ResultShown?.Invoke(match);
    }
}
