namespace Blueline.Content;

/// <summary>Adds the objectives to the front end: their manager, what renews them, and their popups.</summary>
static class ObjectivesFront
{
    public static void AddManagers(FrontEnd front)
    {
        var parameters = new LocalisationParams();
        front.AddManager(new ObjectiveManager { LocalizationParamsManager = parameters }, parameters);
        var pictures = MenuAssetReferences.Instance;
        front.Get<GameModeController>().Owner.Add(new ObjectiveController
        {
            MenuNavigation = front.Navigation, DailyPool = ArcadeContent.Objectives,
            PackRewardSprites = [.. Enum.GetValues<Pack.PackType>().Select(type => pictures.GetPackSprite(type))],
        });
    }

    public static void AddScreens(FrontEnd front)
    {
        var hub = front.Get<ArcadeHUB>();
        hub.ArcadeObjectiveCompletePopup = ObjectiveCompleteScreen.AddDaily(front);
        hub.ArcadeLongTermObjectiveCompletePopup = ObjectiveCompleteScreen.AddLongTerm(front);
        ObjectivesScreen.Add(front, hub.ArcadeObjectiveCompletePopup);
        front.Get<ObjectiveController>().PackOpeningScript = front.Get<PackOpening>();
        front.Get<ObjectiveController>().CurrencyReceivedPopup = front.Get<CurrencyReceivedPopup>();
    }
}
