namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class MatchLoaderFront
{
    public static void AddManagers(FrontEnd front) => front.AddManager(new MatchLoader
    {
        MatchGeneratorPrefabName = MatchContent.Generator,
        MainCanvas = front.Navigation.MenuCanvas.Owner,
        UserDifficultySettingsTier0 = TeamContent.Difficulty("Assisted", statScale: 0.95f),
        UserDifficultySettings = TeamContent.Difficulty("Standard"),

        // On a ladder it is the opponents' levels that grow, which upgrades can answer; none helps against a Champion.
        // A tier begins at the scale of the one before, where the second takes the user's help away and the fourth brings
        // cleverer computers: with much higher scales their first rungs are walls. `bench career ladder` measures them.
        AIDifficultySettingsTier0 = FirstOpponents(),
        AIDifficultySettingsTier1 = TeamContent.Difficulty("Amateur", statScale: 0.69f),
        AIDifficultySettingsTier2 = TeamContent.Difficulty("Amateur", statScale: 0.72f),
        AIDifficultySettings = TeamContent.Difficulty("Pro", statScale: 0.81f),
        MildestAIDifficultySettings = MildestOpponents(),
        TimeProfiles = MatchContent.TimeProfiles,
        Rules = Rulebooks.Arcade,
        BossMatchPrefab = new(BossTemplates.Match),
        BossLook = BossTemplates.Look,
        TutorialMatchPrefab = new(TutorialContent.Match),
        TutorialRecapPrefab = new(TutorialContent.Recap),
        TutorialHomeTeam = TutorialContent.HomeTeam(),
        TutorialAwayTeam = TutorialContent.AwayTeam(),
    });

    /// <summary>They shoot straight, so that nobody gets through by doing nothing.</summary>
    static TeamDifficultySettings FirstOpponents()
    {
        var settings = TeamContent.Difficulty("Amateur", statScale: 0.865f);
        settings.shotErrorRangeScale = 0.7f;
        return settings;
    }

    /// <summary>They play on, but shoot wide and come late, so that even a child who presses any key wins now and then.</summary>
    static TeamDifficultySettings MildestOpponents()
    {
        var settings = TeamContent.Difficulty("Amateur", statScale: 0.32f);
        settings.shotErrorRangeScale = 3;
        settings.goalieSavePercentageAdjustment = -50;
        settings.passInterceptFailPercentage = 90;
        settings.chaserImmediateReactionTimeMinimum = 1.2f;
        settings.chaserImmediateReactionTimeMaximum = 2;
        return settings;
    }
}
