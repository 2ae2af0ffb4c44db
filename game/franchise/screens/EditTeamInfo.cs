using System.Globalization;
using Nimbar.Cloud;
using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>The menu on which the club gets its name, home and kit: first of all for a new player, and later at will.</summary>
public sealed class EditTeamInfo : Component
{
    public const int ShortNameLength = 3;

    public required MenuNavigation MenuNavigation;
    public TeamManagement? TeamManagementMenu;
    public required TextField TeamName, ShortName;

    /// <summary>A toggle's place in its group is the number of its region, kit or colour.</summary>
    public required ToggleGroup RegionSelection, KitStyleSelection, PrimaryColourSelection, SecondaryColourSelection;

    /// <summary>The welcome of a new player, in place of the confirming button until he closes it or types.</summary>
    public required SceneObject IntroMessage, NameHighlight;
    public required Button IntroCloseButton, ConfirmButton;

    /// <summary>Says why the club can't be left like this.</summary>
    public required SceneObject UnnamedNotice;

    /// <summary>Hidden from a new player, who has nowhere to go back to.</summary>
    public SceneObject[] WaysBack = [];

    /// <summary>For somebody who finds a newcomer's game in place of his own.</summary>
    public required Button Predecessor;
    public Image[] KitImages = [];
    public KitPreview? KitPreview;

    bool useAutoShortName, populating;

    static FranchiseTeamManager Manager => FranchiseTeamManager.Instance!;
    static bool IsFirstTime => MenuNavigation.Flow == MenuNavigation.FlowType.FirstTime;
    bool IsNamed => !string.IsNullOrWhiteSpace(TeamName.Value) && !string.IsNullOrWhiteSpace(ShortName.Value);

    /// <summary>A Turk's i keeps its dot, and his other one is no small letter among capitals.</summary>
    public static char ValidateInput(string input, int charIndex, char addedChar) =>
        char.ToUpper(addedChar, CultureInfo.CurrentCulture);

    /// <summary>Keeps the choices and leaves.</summary>
    public void OnBackPressed()
    {
        if (!IsNamed)
        {
            Log.Info("Can't continue if name or short name are empty.");

            // It pops up anew for whoever tries to leave.
            UnnamedNotice.SetActive(false);
            UnnamedNotice.SetActive(true);
            return;
        }
        var club = Manager.GetFranchise();
        Store(club.TeamInfo);
        Manager.NeedsInitialEdit = false;
        club.Tutorials.AddEvent(TutorialConstants.kFranchiseCreated);
        club.Save();
        CloudServices.GamerName = club.TeamInfo.TeamName;

        if (!IsFirstTime) MenuNavigation.NavigateBack();
        else
        {
            MenuNavigation.EndFlow();
            MenuNavigation.SelectStartingMenu(transition: true);
        }
    }

    public void OnCloseTutorialPressed()
    {
        ShowIntro(false);
        UiInput.Current.LetRead();
    }

    protected override void Created()
    {
        TeamName.Validator = ValidateInput;
        ShortName.Validator = ValidateInput;
        Listen(TeamName.OnChanged, OnNameChanging);
        Listen(ShortName.OnChanged, OnShortNameChanged);
        Listen(IntroCloseButton.OnClick, OnCloseTutorialPressed);
        Listen(ConfirmButton.OnClick, OnBackPressed);
        Listen(Predecessor.OnClick, ReturnToPredecessor);
        foreach (var group in (ToggleGroup[])[KitStyleSelection, PrimaryColourSelection, SecondaryColourSelection])
            foreach (var toggle in group.Toggles) Listen(toggle.OnChanged, OnKitChanged);
    }

    protected override void WhenEnabled()
    {
        if (IsFirstTime)
        {
            TeamManagementMenu?.PreCacheThumbnails();
            Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_EnterName);
            UiInput.Current.LetRead();
        }
        Populate(Manager.GetFranchise().TeamInfo);
        ShowIntro(IsFirstTime);
        foreach (var way in WaysBack) way.SetActive(!IsFirstTime);
        OfferPredecessor(IsFirstTime ? TestAccounts.PredecessorName : null);
    }

    protected override void Step()
    {
        if (!MenuNavigation.TakeBackKey(Owner)) return;
        if (!IsFirstTime) OnBackPressed();
        else if (MenuNavigation.ExitAppPopupMenu is { } question) MenuNavigation.PopupShow(question);
    }

    static string ShortNameOf(string name) => name.ToUpper(Localisation.CurrentCulture)[..Math.Min(name.Length, ShortNameLength)];

    static int Chosen(ToggleGroup group) => Math.Max(group.Toggles.FindIndex(toggle => toggle.IsOn), 0);

    static void Choose(ToggleGroup group, int choice, int choices, string mismatch)
    {
        if (group.Toggles.Count != choices) Log.Warning(mismatch);
        group.Toggles.ElementAtOrDefault(choice)?.IsOn = true;
    }

    void Populate(FranchiseTeamInfo info)
    {
        populating = true;
        info.SelectRandomTeamName();
        TeamName.Value = info.TeamName ?? "";
        ShortName.Value = info.Abbreviation ?? "";
        useAutoShortName = ShortName.Value == ShortNameOf(TeamName.Value);
        Log.Info($"Use auto = {useAutoShortName}");
        Choose(RegionSelection, (int)info.HomeRegion, Enum.GetValues<FranchiseTeamInfo.Region>().Length,
            "The number of Region toggles does not match the number of Regions.");
        Choose(KitStyleSelection, info.KitSelection, Manager.KitTextureNames.Length,
            "The number of Kit toggles does not match the number of Styles.");
        Choose(PrimaryColourSelection, info.PrimaryColourIndex, Manager.TeamColours.Length,
            "The number of Primary colour toggles does not match the number of Colours.");
        Choose(SecondaryColourSelection, info.SecondaryColourIndex, Manager.TeamColours.Length,
            "The number of Secondary colour toggles does not match the number of Colours.");
        populating = false;
        RefreshButtons();
        RecolourKits();
    }

    void Store(FranchiseTeamInfo info)
    {
        info.TeamName = TeamName.Value;
        info.Abbreviation = ShortName.Value;
        info.HomeRegion = (FranchiseTeamInfo.Region)Chosen(RegionSelection);
        info.KitSelection = Chosen(KitStyleSelection);
        info.PrimaryColourIndex = Chosen(PrimaryColourSelection);
        info.SecondaryColourIndex = Chosen(SecondaryColourSelection);
    }

    /// <summary>The short name follows the name, unless the player has written one of his own.</summary>
    void OnNameChanging(string editedName)
    {
        if (populating) return;
        if (useAutoShortName) ShortName.Value = ShortNameOf(editedName);
        else useAutoShortName = ShortName.Value == ShortNameOf(editedName);
        ShowIntro(false);
        RefreshButtons();
    }

    void OnShortNameChanged(string newShortName)
    {
        useAutoShortName = newShortName == ShortNameOf(TeamName.Value);
        if (!useAutoShortName && !populating) Log.Info("Shortname changed");
        RefreshButtons();
    }

    void OnKitChanged(Toggle toggle)
    {
        if (toggle.IsOn && !populating) RecolourKits();
    }

    /// <summary>Who gets here by leaving a newcomer's lessons leaves them to him.</summary>
    static void ReturnToPredecessor()
    {
        var club = Manager.GetFranchise();
        club.Tutorials.RemoveEvent(TutorialConstants.kMatchPlayed);
        club.Save();
        TestAccounts.ReturnToPredecessor();
    }

    void OfferPredecessor(string? name)
    {
        Predecessor.Owner.SetActive(name is not null);
        if (name is null) return;
        Predecessor.Owner.Below<Text>()!.Value =
            Localisation.Format("Identity/BackTo", name.ToUpper(Localisation.CurrentCulture));
    }

    void RefreshButtons()
    {
        ConfirmButton.Interactable = IsNamed;
        UnnamedNotice.SetActive(!IsNamed);
        IntroCloseButton.Owner.SetActive(TeamName.Value != "");
    }

    void ShowIntro(bool shown)
    {
        IntroMessage.SetActive(shown);
        NameHighlight.SetActive(shown);
        ConfirmButton.Owner.SetActive(!shown);
        Owner.Below<FocusScope>()?.Default = shown ? IntroCloseButton : ConfirmButton;
    }

    void RecolourKits()
    {
        var kit = new KitData
        {
            KitTextureName = Manager.GetKitTextureName(Chosen(KitStyleSelection)) ?? "", TextureIsColourised = true,
            BaseColour = Manager.GetColour(Chosen(PrimaryColourSelection)),
            SecondColour = Manager.GetColour(Chosen(SecondaryColourSelection)),
        };
        foreach (var image in KitImages) image.Recolouring = kit.GetKit2DMaterial();
        KitPreview?.Show(kit);
    }
}
