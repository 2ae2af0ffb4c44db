using static Blueline.Engine.UiBuilding;
using static ZazovaZido.MenuNavigation;

namespace Blueline.Tests;

/// <summary>The navigator among empty menus and popups.</summary>
public class NavigationTests : WorldTest
{
    readonly SceneObject home = Menu("Home"), a = Menu("A"), b = Menu("B"), c = Menu("C");
    readonly SceneObject question = Popup("Question"), answer = Popup("Answer"), exit = Popup("Exit");
    readonly MenuNavigation navigation;

    public NavigationTests()
    {
        var canvas = Screen("Canvas", 0, home, a, b, c, question, answer, exit);
        navigation = new()
        {
            MenuCanvas = canvas.Get<Canvas>()!, StartMenu = home, HomeMenu = home, ExitAppPopupMenu = exit,
            FadeTimeMultiplier = 6, FadePauseDuration = 0.03f,
        };
        navigation.TutorialMatchSetup.Add(this, navigation.EnterMenus);
        World.Spawn(Building.New("Navigation", navigation, canvas));
        Frames();
    }

    static string Shown =>
        string.Join(' ', World.FindTagged("Menu").Concat(World.FindTagged("Popup")).Select(thing => thing.Name));

    [Fact]
    public void GoingBackLeadsThroughTheMenusThatWerePutOnTheWay()
    {
        navigation.NavigateForward(c, [a, b]);
        Assert.Equal(NavigationType.Forwards, LastOperation);
        Seconds(0.5f);
        Assert.Equal("C", Shown);
        Assert.Equal(["B", "A", "Home", "Home Exit", "Home"], Enumerable.Range(0, 5).Select(_ => AfterBackKey()));
    }

    [Fact]
    public void AMenuThatFadesIsNotCurrentAndNothingAnswersUntilTheNextIsThere()
    {
        navigation.NavigateForward(a);
        Frames(3);
        Assert.True(home.ActiveSelf);
        Assert.Null(navigation.GetCurrentMenu());
        Assert.Equal("", navigation.GetCurrentMenuName());
        Hands.Tap(Key.Escape);
        Assert.False(UiInput.Current.Enabled);
        Seconds(0.35f);
        Assert.True(UiInput.Current.Enabled);
        Assert.Equal("A", navigation.GetCurrentMenuName());
    }

    [Fact]
    public void AStepDuringAFadeWaitsItsTurnAndInputStaysOffUntilBothAreDone()
    {
        navigation.NavigateForward(a);
        Frames(4);
        navigation.NavigateForward(b);
        Play.Until(() => UiInput.Current.Enabled, within: 0.5f);
        Assert.Equal("B", Shown);
        Assert.Equal(1, b.Get<CanvasGroup>()!.Alpha);
        Assert.Equal("A", AfterBackKey());
    }

    [Fact]
    public void AShownPopupTakesTheBackKeyFromTheMenuUnderIt()
    {
        navigation.NavigateForward(a);
        Seconds(0.5f);
        navigation.PopupShow(question);
        navigation.PopupNavigateForward(answer);
        Assert.Equal("A Answer", Shown);
        Assert.Equal(["A Question", "A", "Home"], Enumerable.Range(0, 3).Select(_ => AfterBackKey()));
    }

    [Fact]
    public void APopupThatIsShownAgainWhileItClosesStays()
    {
        navigation.PopupShow(question);
        Seconds(0.5f);
        navigation.PopupNavigateBack(closeAll: false);
        Assert.Equal(question, navigation.ShownPopup);
        navigation.PopupHideAll();
        Frames(2);
        Assert.Null(navigation.ShownPopup);
        navigation.PopupShow(question);
        Seconds(1);
        Assert.Equal("Home Question", Shown);
    }

    [Fact]
    public void WhatAnswersTheBackKeyItselfIsLeftAlone()
    {
        var curtain = World.Spawn(Building.New("Curtain"));
        navigation.CustomBackMenus.AddRange(curtain, question);
        Assert.Equal("Home", AfterBackKey());
        curtain.SetActive(false);
        navigation.PopupShow(question);
        Assert.Equal("Home Question", AfterBackKey());
    }

    [Fact]
    public void AFlowEndsOnGoingBackToWhereItBegan()
    {
        navigation.BeginPreMatchFlow();
        navigation.NavigateForward(a);
        navigation.NavigateForward(b);
        Seconds(0.5f);
        AfterBackKey();
        navigation.EndFlow(FlowType.FirstTime);
        Assert.Equal(FlowType.PreMatch, Flow);
        AfterBackKey();
        Assert.Equal(FlowType.None, Flow);
    }

    [Fact]
    public void ThePitchTakesThePlaceOfTheBackgroundBehindATeamSelection()
    {
        var background = navigation.MenuBackgroundCanvas = new();
        var pitch = navigation.TeamSelectPitch = Building.New("Pitch").Inactive();
        navigation.TeamSelectMenus.Add(a);
        navigation.NavigateForward(a);
        Seconds(0.5f);
        Assert.Equal((0, true), (background.Alpha, pitch.ActiveSelf));
        AfterBackKey();
        Assert.Equal((1, false), (background.Alpha, pitch.ActiveSelf));
    }

    [Fact]
    public void ComingBackFindsTheButtonThatOneLeftBy()
    {
        Button first = new(), second = new();
        home.With(new FocusScope(), Column(0, Box("First", first).High(50), Box("Second", second).High(50)));
        Frames();
        second.Select();
        navigation.NavigateForward(a);
        Seconds(0.5f);
        AfterBackKey();
        Assert.True(second.IsSelected);
    }

    static SceneObject Menu(string name) => Box(name, new CanvasGroup()).Tagged("Menu").Inactive();

    static SceneObject Popup(string name)
    {
        var panel = Box("Panel");
        return Style.OpeningAndClosing(Box(name, panel), panel).Tagged("Popup").Inactive();
    }

    static string AfterBackKey()
    {
        Hands.Tap(Key.Escape);
        Seconds(0.5f);
        return Shown;
    }
}
