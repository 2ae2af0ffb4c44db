namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class ClubFront
{
    public static void AddManagers(FrontEnd front) => front.AddManager(new MatchLoader
    {
        MatchGeneratorPrefabName = MatchContent.Generator,
        MainCanvas = front.Navigation.MenuCanvas.Owner,
        UserDifficultySettingsTier0 = TeamContent.Difficulty("Assisted"),
        UserDifficultySettings = TeamContent.Difficulty("Standard"),

        // On a ladder it is the opponents' levels that grow, which upgrades can answer; none helps against a Champion.
        // The first tier's scale is the highest because the user is assisted there. `bench career ladder` measures them.
        AIDifficultySettingsTier0 = TeamContent.Difficulty("Amateur", statScale: 0.83f),
        AIDifficultySettingsTier1 = TeamContent.Difficulty("Amateur", statScale: 0.65f),
        AIDifficultySettingsTier2 = TeamContent.Difficulty("Amateur", statScale: 0.7f),
        AIDifficultySettings = TeamContent.Difficulty("Pro", statScale: 0.73f),
        TimeProfiles = MatchContent.TimeProfiles,
        Rules = Rulebooks.Arcade,
        BossMatchPrefab = new(BossTemplates.Match),
        BossLook = BossTemplates.Look,
        TutorialMatchPrefab = new(TutorialContent.Match),
        TutorialRecapPrefab = new(TutorialContent.Recap),
        TutorialHomeTeam = TutorialContent.HomeTeam(),
        TutorialAwayTeam = TutorialContent.AwayTeam(),
    });
}
