namespace Blueline.Content;

/// <summary>Adds the match loader to the front end.</summary>
static class MatchLoaderFront
{
    public static void AddManagers(FrontEnd front)
    {
        var strength = ArcadeContent.Strength;
        front.AddManager(new MatchLoader
        {
            MatchGeneratorPrefabName = MatchContent.Generator,
            MainCanvas = front.Navigation.MenuCanvas.Owner,
            UserDifficultySettingsTier0 = strength.Newcomer,
            UserDifficultySettings = strength.User,
            AIDifficultySettingsTier0 = strength.Computer[0],
            AIDifficultySettingsTier1 = strength.Computer[1],
            AIDifficultySettingsTier2 = strength.Computer[2],
            AIDifficultySettings = strength.Computer[3],
            UserGoalieEnergy = strength.GoalieEnergy.User,
            AIGoalieEnergy = strength.GoalieEnergy.Computer,
            GentleWins = strength.GentleWins,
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
}
