namespace Blueline.Content;

/// <summary>What the player's collection adds to the front end, with the hub.</summary>
static class CollectionFront
{
    public static void AddScreens(FrontEnd front)
    {
        RosterScreen.Add(front);
        var rewards = RewardSelectScreen.Add(front);
        rewards.HUB = HubScreen.Add(front, CharacterReadyScreen.Add(front));
        front.Get<CurrencyOverlay>().NoCurrencyBarMenus.Add(rewards.Owner);
    }
}
