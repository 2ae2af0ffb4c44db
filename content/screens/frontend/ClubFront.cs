namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class ClubFront
{
    public static void AddManagers(FrontEnd front) => front.AddManager(new MatchLoader
    {
        MatchGeneratorPrefabName = MatchContent.Generator,
        MainCanvas = front.Navigation.MenuCanvas.Owner,
        UserDifficultySettingsTier0 = Difficulty("Assisted"),
        UserDifficultySettings = Difficulty("Standard"),
        AIDifficultySettingsTier0 = Difficulty("Rookie"),
        AIDifficultySettingsTier1 = Difficulty("Amateur"),
        AIDifficultySettingsTier2 = Difficulty("Pro"),
        AIDifficultySettings = Difficulty("Champion"),
        TimeProfiles = MatchContent.TimeProfiles,
        Rules = Rulebooks.Arcade,
        BossMatchPrefab = new(BossTemplates.Match),
        BossLook = BossTemplates.Look,
        TutorialMatchPrefab = new(TutorialContent.Match),
        TutorialRecapPrefab = new(TutorialContent.Recap),
        TutorialHomeTeam = TutorialContent.HomeTeam(),
        TutorialAwayTeam = TutorialContent.AwayTeam(),
    });

    static TeamDifficultySettings Difficulty(string name) =>
        Array.Find(TeamContent.Difficulties, settings => settings.Name == name)
        ?? throw Table.Fault("Difficulties", name, "the match loader needs an entry of this name.");
}
