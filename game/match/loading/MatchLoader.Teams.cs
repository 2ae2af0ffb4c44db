using static ZazovaZido.MatchGenerator;

namespace ZazovaZido;

// Who plays whom, how well, and where.
public sealed partial class MatchLoader
{
    bool IsNewcomer => UserStatsAccessor.MatchesWon < GentleWins;

    /// <summary>What the match is part of: its name for the analytics, its tier, and that as the user counts it.</summary>
    (string Name, int Tier, int Level) Competition =>
        leagueMatch is { League: var league } ? (league.GetInternalName(), leagueMatch.Club.Tier, league.SaveData.DisplayLevel)
        : ActiveMode is { } mode ? (mode.MetricsName, mode.Data.Tier, mode.DisplayTier)
        : (NoModeName, 0, 0);

    int ReportedDifficulty => Math.Clamp(Competition.Tier, 0, Metrics.kNumberOfDifficultySettings - 1);

    /// <summary>Always a copy. Through each tier of a ladder the computer grows from the strength of the tier before.</summary>
    public TeamDifficultySettings GetDifficulty(bool isHuman)
    {
        if (isHuman)
        {
            int? present = leagueMatch?.Club.Tier ?? ActiveMode?.Data.Tier;
            var own = (present == 0 ? UserDifficultySettingsTier0 : UserDifficultySettings).Copy();
            if (leagueMatch is { Difficulty: var shooters })
            {
                own.shootoutMinigameSavingTapDuration = shooters.shootoutMinigameSavingTapDuration;
                own.shootoutMinigameSavingSpread = shooters.shootoutMinigameSavingSpread;
            }
            return own;
        }
        if (leagueMatch is not null) return leagueMatch.Difficulty.Copy();

        if (ActiveMode is not { Data: { Tier: var tier, Form: var form } } mode) return AIDifficultySettings.Copy();

        TeamDifficultySettings[] byTier =
            [AIDifficultySettingsTier0, AIDifficultySettingsTier1, AIDifficultySettingsTier2, AIDifficultySettings];
        var settings = At(tier).Copy();
        float progress = Math.Min(mode.GetCurrentProgressPercent() / 100f, 1);
        settings.statScale = float.Lerp(At(tier - 1).statScale, settings.statScale, progress);
        return mode.Definition.Form?.RivalsAt(form, settings) ?? settings;

        TeamDifficultySettings At(int tier) => byTier[Math.Clamp(tier, 0, byTier.Length - 1)];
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

    void CountStart(TeamData human, TeamData computer)
    {
        UserStatsAccessor.MatchStarted();
        Metrics.StartGame(Competition.Name, ReportedDifficulty, new()
        {
            LeagueLevel = Competition.Level, UserTeamName = ReportedName(human), AITeamName = computer.TeamName,
            UserCharacter1Name = CharacterName(human, 1), UserCharacter2Name = CharacterName(human, 2),
            UserCharacter3Name = CharacterName(human, 3),
            MatchesPlayed = UserStatsAccessor.MatchesCompleted, GamePadConnected = Input.Pads.Count > 0,
        });
    }

    bool SetUpFixture(MatchGenerator generator, bool bossMatch)
    {
        if (ActiveMode is not { Fixture: { } fixture } mode) return false;
        if (fixture.GetGeneratedHomeTeamData() is not { } home || fixture.GetGeneratedAwayTeamData() is not { } away)
            return false;

        bool humanIsHome = fixture.HomeTeamIsHuman;
        SetUpSide(generator.HomeTeamSetup, home, humanIsHome, IsNewcomer);
        SetUpSide(generator.AwayTeamSetup, away, !humanIsHome, IsNewcomer);
        ApplyModifiers(mode, generator);
        HockeyTeamData.ScaleAgainstEachOther(
            home, generator.HomeTeamSetup.TeamDifficulty.statScale, away, generator.AwayTeamSetup.TeamDifficulty.statScale);

        if (!bossMatch)
        {
            TireGoalie(home, humanIsHome ? UserGoalieEnergy : AIGoalieEnergy, mode.Data.Tier);
            TireGoalie(away, humanIsHome ? AIGoalieEnergy : UserGoalieEnergy, mode.Data.Tier);
        }
        AddObservers(generator, TutorialRecapPrefab);
        if (bossMatch) SetUpBoss(generator, opponents: humanIsHome ? away : home);
        generator.StadiumSceneName = mode.Locations[Rng.Range(0, mode.Locations.Count)];
        if (humanIsHome && UserAudioPrefab is not null) generator.AudioPrefab = UserAudioPrefab;

        CountStart(human: humanIsHome ? home : away, computer: humanIsHome ? away : home);
        return true;
    }

    static void TireGoalie(HockeyTeamData team, IReadOnlyList<float> energyByTier, int tier)
    {
        var goalie = team.PlayerData.First(player => player.position.IsGoalie());
        goalie.HP = Maths.RoundToInt(goalie.HP * energyByTier[Math.Min(tier, energyByTier.Count - 1)]);
    }

    void SetUpBoss(MatchGenerator generator, HockeyTeamData opponents)
    {
        AddObservers(generator, BossMatchPrefab);
        generator.UseBossIntro = true;
        generator.Rules.regulationPeriodCount = 1;
        var goalie = opponents.PlayerData.OfType<HockeyPlayerData>().First(player => player.IsGoalie);
        goalie.Look = BossLook ?? goalie.Look;
    }

    /// <summary>Club players bring their own attributes; nothing is worked out from levels.</summary>
    bool SetUpLeagueMatch(MatchGenerator generator, LeagueMatch match)
    {
        leagueMatch = match;
        SetUpSide(generator.HomeTeamSetup, match.Home, match.HumanIsHome, IsNewcomer);
        SetUpSide(generator.AwayTeamSetup, match.Away, !match.HumanIsHome, IsNewcomer);
        AddObservers(generator, TutorialRecapPrefab);
        generator.Rules = match.Rules with { };
        generator.StadiumSceneName = match.Stadium;
        if (match.HumanIsHome && UserAudioPrefab is not null) generator.AudioPrefab = UserAudioPrefab;
        CountStart(match.Club, match.Opponent);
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
        generator.Rules.regulationPeriodCount = 1;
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
