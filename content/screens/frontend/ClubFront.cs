namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class ClubFront
{
    /// <summary>
    /// The computer's share of its attributes. On a ladder it is the opponents' levels that should grow, and upgrades must be
    /// able to answer them: no upgrade helps against the single match's Champion. `bench career ladder` measures this.
    /// </summary>
    const float EarlyStatScale = 0.7f, LateStatScale = 0.73f;

    public static void AddManagers(FrontEnd front) => front.AddManager(new MatchLoader
    {
        MatchGeneratorPrefabName = MatchContent.Generator,
        MainCanvas = front.Navigation.MenuCanvas.Owner,
        UserDifficultySettingsTier0 = Difficulty("Assisted"),
        UserDifficultySettings = Difficulty("Standard"),
        AIDifficultySettingsTier0 = Difficulty("Amateur", EarlyStatScale),
        AIDifficultySettingsTier1 = Difficulty("Amateur", EarlyStatScale),
        AIDifficultySettingsTier2 = Difficulty("Pro", EarlyStatScale),
        AIDifficultySettings = Difficulty("Pro", LateStatScale),
        TimeProfiles = MatchContent.TimeProfiles,
        Rules = Rulebooks.Arcade,
        BossMatchPrefab = new(BossTemplates.Match),
        BossLook = BossTemplates.Look,
        TutorialMatchPrefab = new(TutorialContent.Match),
        TutorialRecapPrefab = new(TutorialContent.Recap),
        TutorialHomeTeam = TutorialContent.HomeTeam(),
        TutorialAwayTeam = TutorialContent.AwayTeam(),
    });

    static TeamDifficultySettings Difficulty(string name, float statScale)
    {
        var settings = Difficulty(name).Copy();
        settings.statScale = statScale;
        return settings;
    }

    static TeamDifficultySettings Difficulty(string name) =>
        Array.Find(TeamContent.Difficulties, settings => settings.Name == name)
        ?? throw Table.Fault("Difficulties", name, "the match loader needs an entry of this name.");
}
