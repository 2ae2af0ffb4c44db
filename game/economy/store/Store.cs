using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>The store's menu: a view for each tab. Other screens say which tab it is to open on.</summary>
public sealed class Store : Component
{
    /// <summary>The statistics know them by these names.</summary>
    public enum Tab { Players, Pucks, Cash, Contracts, Training, Medical, Energy, Featured }

    public sealed record Page(Toggle Toggle, SceneObject View);

    public required Dictionary<Tab, Page> Pages;

    /// <summary>Is shown at the first visit of the players' tab.</summary>
    public SceneObject? FTFIntroMessage;

    Tab selectedTab = Tab.Featured;

    /// <summary>Is gone to at once if the store is open, and otherwise when it opens.</summary>
    public Tab? TargetTab
    {
        get;
        set
        {
            field = value == Tab.Featured && !OffersFeatured ? Tab.Pucks : value;
            if (!Owner.ActiveInHierarchy || field is not { } tab) return;
            MetricsChangeTabs(tab);
            ShowTargetTabIfSet();
        }
    }

    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    /// <summary>Closes all popups and leads here, unless the store is open already.</summary>
    /// <param name="sourceSuffix">Tells the statistics, after the name of the menu, what brought the player.</param>
    public void Visit(MenuNavigation navigation, string sourceSuffix)
    {
        navigation.PopupHideAll();
        if (navigation.GetCurrentMenu() == Owner) return;
        StoreAction(StoreActionType.VisitStore, navigation.GetCurrentMenu()?.Name + sourceSuffix, $"{TargetTab}");
        navigation.NavigateForward(Owner);
    }

    public void Visit(MenuNavigation navigation, Tab tab)
    {
        TargetTab = tab;
        Visit(navigation, sourceSuffix: "");
    }

    public void OnToggleChanged(Tab tab, bool selected)
    {
        if (selected)
        {
            MetricsChangeTabs(tab);
            CheckFirstTimeFlow();
        }
        Pages[tab].View.SetActive(selected);
    }

    public void MetricsChangeTabs(Tab destination)
    {
        if (destination != selectedTab) StoreAction(StoreActionType.ChangeTab, $"{selectedTab}", $"{destination}");
        selectedTab = destination;
    }

    public void ShowTargetTabIfSet()
    {
        if (TargetTab is not { } tab) return;
        if (!Pages.ContainsKey(tab))
        {
            Log.Error("TargetTab set to value not covered in switch");
            tab = Tab.Players;
        }
        selectedTab = tab;
        Pages[tab].Toggle.IsOn = true;
    }

    public void CheckFirstTimeFlow()
    {
        if (selectedTab != Tab.Players || Club is not { } club) return;
        bool firstVisit = club.Tutorials.AddEvent(TutorialConstants.kStoreIntroSeen);
        if (firstVisit && BaseTutorial.AreOn) FTFIntroMessage?.SetActive(true);
        if (club.Tutorials.AddEvent(TutorialConstants.kStoreSeen) || firstVisit) club.Save();
    }

    protected override void Created()
    {
        foreach (var (tab, page) in Pages)
        {
            if (page.Toggle.IsOn) selectedTab = tab;
            Listen(page.Toggle.OnChanged, toggle => OnToggleChanged(tab, toggle.IsOn));
        }
    }

    protected override void WhenEnabled()
    {
        Pages.GetValueOrDefault(Tab.Featured)?.Toggle.Owner.SetActive(OffersFeatured);
        ShowTargetTabIfSet();
        CheckFirstTimeFlow();
    }

    protected override void WhenDisabled() => TargetTab = null;

    /// <summary>A newcomer isn't shown the featured goods before he has upgraded a character.</summary>
    static bool OffersFeatured => !TutorialConstants.kFrontEndTutorialActive || !BaseTutorial.AreOn
        || Club?.Tutorials.HasEventFired(TutorialConstants.kCharacterUnlockedViewed2) == true;
}
