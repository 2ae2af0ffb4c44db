namespace Blueline.Content;

/// <summary>The screens on which characters are picked and upgraded, and the news of a new tier.</summary>
static class CharactersFront
{
    public static void AddScreens(FrontEnd front)
    {
        UpgradeScreen.Add(front);
        TeamSelectScreen.Add(front);
        TierChangeScreen.Add(front);
        ChampionsScreen.Add(front);
    }
}
