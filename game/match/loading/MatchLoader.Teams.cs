using static ZazovaZido.MatchGenerator;

namespace ZazovaZido;

// Who plays whom, how well, and where.
public sealed partial class MatchLoader
{
    static int DifficultyOf(GameMode? mode) => Math.Clamp(mode?.Data.Tier ?? 0, 0, Metrics.kNumberOfDifficultySettings - 1);

    /// <summary>Always a copy. Through each of its tiers the computer grows from the strength of the tier before.</summary>
    public TeamDifficultySettings GetDifficulty(bool isHuman)
    {
        if (isHuman) return (ActiveMode?.Data.Tier == 0 ? UserDifficultySettingsTier0 : UserDifficultySettings).Copy();

        TeamDifficultySettings[] byTier =
            [AIDifficultySettingsTier0, AIDifficultySettingsTier1, AIDifficultySettingsTier2, AIDifficultySettings];
        if (ActiveMode is not { } mode || mode.Data.Tier >= byTier.Length) return AIDifficultySettings.Copy();

        var settings = byTier[mode.Data.Tier].Copy();
        float before = byTier[Math.Max(mode.Data.Tier - 1, 0)].statScale;
        settings.statScale = float.Lerp(before, settings.statScale, Math.Min(mode.GetCurrentProgressPercent() / 100f, 1));
        return settings;
    }

    static void ApplyModifiers(GameMode mode, MatchGenerator generator)
    {
        mode.MatchGameModeModifiers(generator.Rules);
        foreach (var team in new[] { generator.HomeTeamSetup.Team, generator.AwayTeamSetup.Team })
        {
            mode.TeamGameModeModifiers(team);
            foreach (var player in team.PlayerData.Where(player => player.SpecialAbility is not null))
            {
                player.SpecialAbility = player.SpecialAbility!.Copy();
                mode.PlayerGameModeModifiers(player);
            }
        }
    }

    static HockeyTeamData TutorialCopy(HockeyTeamData source)
    {
        var team = source.Copy();
        team.PlayerData = [.. team.PlayerData.Select(player => player.Copy())];
        foreach (var player in team.PlayerData.OfType<HockeyPlayerData>()) player.ArcadeAttributes.Level = 1;
        team.GenerateTeamPlayerData();
        team.GenerateHighestValues();
        return team;
    }

    static void AddObservers(MatchGenerator generator, params Template?[] observers) =>
        generator.OtherObserverPrefabs.AddRange(observers.OfType<Template>());

    static string? CharacterName(TeamData team, int slot) =>
        (team.PlayerData.ElementAtOrDefault(slot) as HockeyPlayerData)?.UniqueName;

    static string ReportedName(TeamData team) =>
        team.TeamId == GameModeConstants.kUserTeamId ? Metrics.kFranchiseTeamName : team.TeamName;

    static void ReportStart(GameMode mode, TeamData human, TeamData computer) =>
        Metrics.StartGame(mode.MetricsName, DifficultyOf(mode), new()
        {
            LeagueLevel = mode.DisplayTier, UserTeamName = human.TeamName, AITeamName = computer.TeamName,
            UserCharacter1Name = CharacterName(human, 1), UserCharacter2Name = CharacterName(human, 2),
            UserCharacter3Name = CharacterName(human, 3),
            MatchesPlayed = UserStatsAccessor.MatchesCompleted, GamePadConnected = Input.Pads.Count > 0,
        });

    bool SetUpFixture(MatchGenerator generator, bool bossMatch)
    {
        if (ActiveMode is not { Fixture: { } fixture } mode) return false;
        if (fixture.GetGeneratedHomeTeamData() is not { } home || fixture.GetGeneratedAwayTeamData() is not { } away) return false;

        isTutorial = false;
        bool humanIsHome = fixture.HomeTeamIsHuman;
        bool isNewcomer = UserStatsAccessor.MatchesWon < GentleWins;
        SetUpSide(generator.HomeTeamSetup, home, humanIsHome, isNewcomer);
        SetUpSide(generator.AwayTeamSetup, away, !humanIsHome, isNewcomer);
        ApplyModifiers(mode, generator);
        HockeyTeamData.ScaleAgainstEachOther(
            home, generator.HomeTeamSetup.TeamDifficulty.statScale, away, generator.AwayTeamSetup.TeamDifficulty.statScale);

        AddObservers(generator, TutorialRecapPrefab, bossMatch ? BossMatchPrefab : null);
        generator.UseBossIntro = bossMatch;
        generator.StadiumSceneName = mode.Locations[Rng.Range(0, mode.Locations.Count)];
        if (humanIsHome && UserAudioPrefab is not null) generator.AudioPrefab = UserAudioPrefab;

        UserStatsAccessor.MatchStarted();
        ReportStart(mode, human: humanIsHome ? home : away, computer: humanIsHome ? away : home);
        return true;
    }

    bool SetUpTutorial(MatchGenerator generator)
    {
        isTutorial = true;
        var home = TutorialCopy(TutorialHomeTeam);
        var away = TutorialCopy(TutorialAwayTeam);
        SetUpSide(generator.HomeTeamSetup, home, isHuman: true, gently: true);
        SetUpSide(generator.AwayTeamSetup, away, isHuman: false, gently: true);
        HockeyTeamData.ScaleAgainstEachOther(home, 1, away, 1);

        AddObservers(generator, TutorialMatchPrefab, TutorialRecapPrefab);
        generator.UseTutorialIntro = true;
        generator.StadiumSceneName = TutorialStadiumName;
        Metrics.LogUsageGoal(Metrics.UsageGoal.Dummy);
        Metrics.LogUsageGoal(Metrics.UsageGoal.TutorialStartMatch);
        return true;
    }

    void SetUpSide(TeamSetup side, HockeyTeamData team, bool isHuman, bool gently)
    {
        side.Team = team;
        side.IsHuman = isHuman;
        side.TeamDifficulty = GetDifficulty(isHuman);
        side.TeamDifficulty.canSpecialAbility = side.TeamDifficulty.canSlapShot = isHuman || !gently;
    }
}
