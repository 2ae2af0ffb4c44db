using Blueline.Tools;
using Nimbar.Economy;
using static Blueline.Tools.FrontEndScripts;

namespace Blueline.Pictures;

/// <summary>Two people share the computer, with real keys: each signs in from the settings and finds a game of his own.</summary>
public sealed class PlayersScenario : Scenario
{
    const int Columns = 4;
    const float LookingSeconds = 0.7f;
    const long Winnings = 4321;
    const int MostMoves = 12;
    const float HalfALine = 25;

    readonly List<Picture> pictures = [];
    Studio studio = null!;

    public override string About => "Ann takes her first steps, Ben gets a game of his own, and each comes back to theirs";

    static string Profile => $"{FranchiseTeamManager.Instance!.GetFranchise().TeamInfo.TeamName}, "
        + $"{CurrencyCollection.GetCurrency(CurrencyNames.Cash).Balance} in cash";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        var folder = Directory.CreateTempSubdirectory("blueline-players");
        try
        {
            studio.Relaunch(folder.FullName);
            Start(condition => studio.Until(condition), prepare: () => FranchiseTeamManager.Instance!.DisableTutorials = false);
            CurrencyCollection.GetCurrency(CurrencyNames.Cash).AwardCurrency(Winnings, applyMultiplier: false);
            OpenAccounts();
            Choose("Identity/SignIn");
            WriteNewName("Ann");
            Expect(MenuNames.Hub, "Settings");
            Press("Escape");
            string ann = Profile;

            OpenAccounts();
            Choose("Identity/SignOut");
            Choose("Identity/SignIn");
            WriteNewName("Ben");
            Expect(MenuNames.Hub, "IdentitySwitchAccount");
            Choose("Identity/Switch");
            Expect(MenuNames.Hub, "IdentityAccountSwitched");
            Choose("Identity/Continue");
            AwaitLessons();

            // Ann finds them in the place of her game.
            Press("Escape", "Up", "Return");
            Photograph();
            Press("Left", "Return");
            Expect(MenuNames.ClubEditor, popup: null);
            Press("Up", "Up", "Up", "Up", "Up", "Up", "Return");
            Expect(MenuNames.Hub, popup: null);
            if (Profile != ann) Log.Error($"Ann left {ann}, and came back to {Profile}.");

            OpenAccounts();
            Choose("Identity/SignIn");
            ChooseText("Ben");
            Expect(MenuNames.Hub, "IdentitySwitchAccount");
            Choose("Identity/Switch");
            Choose("Identity/Continue");
            AwaitLessons();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
        studio.Save("players", Picture.Sheet(pictures, Columns));
    }

    void AwaitLessons()
    {
        FrontEndScripts.AwaitMatch(condition => studio.Until(condition, 20));
        studio.Seconds(2);
        Photograph();
    }

    void OpenAccounts()
    {
        Press("Tab", "Return");
        while (!Find<SettingsPopup>().Tabs[SettingsPopup.AccountTab].IsOn) Press("Right");
        Choose("Settings/Players");
        Expect(MenuNames.Hub, "IdentitySignIn");
    }

    /// <summary>A chosen field takes letters at once, and Enter signs in.</summary>
    void WriteNewName(string name)
    {
        GoTo(World.Running<TextField>().Single());
        studio.Write(name);
        Photograph();
        Press("Return");
    }

    void Choose(string term) => ChooseText(Localisation.Get(term));

    void ChooseText(string words)
    {
        GoTo(World.Running<Button>().Last(button => button.Owner.Below<Text>()?.Value == words));
        Press("Return");
    }

    /// <summary>With the arrows, first to its line.</summary>
    void GoTo(Widget widget)
    {
        for (int move = 0; move < MostMoves && !widget.IsSelected; move++)
        {
            var way = widget.Owner.Rect.ScreenCenter - Ui.Current.TopScope!.Selected!.Owner.Rect.ScreenCenter;
            if (MathF.Abs(way.Y) > HalfALine) studio.Tap(way.Y > 0 ? "Up" : "Down");
            else studio.Tap(way.X > 0 ? "Right" : "Left");
        }
    }

    void Press(params string[] keys)
    {
        foreach (string key in keys)
        {
            studio.Tap(key);
            studio.Seconds(LookingSeconds);
        }
    }

    void Expect(string menu, string? popup)
    {
        studio.Until(() => IsSettled, 20);
        studio.Seconds(LookingSeconds);
        var navigation = MenuNavigation.Instance!;
        var shown = (navigation.GetCurrentMenu()?.Name, navigation.ShownPopup?.Name);
        Photograph();
        if (shown != (menu, popup)) Log.Error($"{(menu, popup)} should be shown, and {shown} is.");
    }

    void Photograph() => pictures.Add(studio.Photograph().Halved());
}
