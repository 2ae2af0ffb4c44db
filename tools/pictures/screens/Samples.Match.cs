namespace Blueline.Pictures;

// The screens that interrupt and end a match.
public static partial class Samples
{
    public static void Pause(ScreenStage stage)
    {
        stage.Put(PauseScreen.Build()).Take(out MatchHUDPause pause);
        pause.ContentPanel.SetActive(true);
        pause.Reason.Value = Localisation.Get("Pause/FocusLost");
        foreach (var chosen in (Toggle[])[pause.Medium, pause.VisualAssistOn, pause.SoundOn]) chosen.IsOn = true;
    }

    public static void Question(ScreenStage stage)
    {
        InPlay(stage).OnPauseRequest.Raise();
        World.Find<MatchHUDPause>()!.ExitButton.Click();
    }

    public static void Result(ScreenStage stage) => ShowResult(stage);
    public static void ResultAtHome(ScreenStage stage) => ShowResult(stage).ShowGateMoney(1250);

    public static void BossResult(ScreenStage stage)
    {
        var result = ShowResult(stage);
        result.SummaryPanel.SetActive(false);
        result.BossSummaryPanel.SetActive(true);
        result.ShowRewards([.. Enumerable.Range(0, GameMode.kNumberOfPossibleBossRewards).Select(place => new GameMode.Reward
        {
            RewardType = (GameMode.Reward.RewardTypes)Math.Min(place, 3), Amount = place == 0 ? 1200 : 8,
            BackupAmount = 4, PlayerId = 5 + place,
        })]);
    }

    static MatchHUDPostMatchRewards ShowResult(ScreenStage stage)
    {
        stage.Put(ResultScreen.Build()).Take(out MatchHUDPostMatchRewards result);
        result.Page.SetActive(true);
        result.SetStateWaitForUserInput();
        result.HeaderText.Value = Localisation.Get("ArcadePostMatch/Win");
        var home = ShowTeam(result.TeamInfoHome, team: 0, score: 3);
        var away = ShowTeam(result.TeamInfoAway, team: 1, score: 2);
        result.Shots.Show(14, 18, home, away);
        result.Possession.Show(60, 40, home, away, inPercent: true);
        result.Checks.Show(11, 4, home, away);
        result.Faceoffs.Show(5, 3, home, away);
        return result;
    }

    static KitData ShowTeam(TeamBadge badge, int team, int score)
    {
        var data = TeamContent.Teams.teams[team];
        badge.Show(data, data.HomeKit!);
        badge.TeamScore?.Set(score);
        return data.HomeKit!;
    }
}
