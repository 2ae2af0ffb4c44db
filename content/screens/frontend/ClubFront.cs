namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class ClubFront
{
    /// <summary>
    /// The computer's share of its attributes. On a ladder it is the opponents' levels that should grow, and upgrades must be
    /// able to answer them: no upgrade helps against the single match's Champion. `bench career ladder` measures this.
    /// </summary>
    const float LadderStatScale = 0.73f;

    public static void AddManagers(FrontEnd front) => front.AddManager(new MatchLoader
    {
        MatchGeneratorPrefabName = MatchContent.Generator,
        MainCanvas = front.Navigation.MenuCanvas.Owner,
        UserDifficultySettingsTier0 = TeamContent.Difficulty("Assisted"),
        UserDifficultySettings = TeamContent.Difficulty("Standard"),
        AIDifficultySettingsTier0 = TeamContent.Difficulty("Amateur", LadderStatScale),
        AIDifficultySettingsTier1 = TeamContent.Difficulty("Amateur", LadderStatScale),
        AIDifficultySettingsTier2 = TeamContent.Difficulty("Pro", LadderStatScale),
        AIDifficultySettings = TeamContent.Difficulty("Pro", LadderStatScale),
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
