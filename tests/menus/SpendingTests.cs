using System.Reflection;
using Blueline.Pictures;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Economy;

namespace Blueline.Tests;

/// <summary>Every menu and popup, staged as for its picture, in the hands of a player who could afford anything.</summary>
public class SpendingTests
{
    /// <summary>Whoever has these is offered no more.</summary>
    const string StarsForSale = SeasonPassController.kSeasonLevelBonusCurrencyName;
    const int Riches = 5000, Taps = 6, FramesBetweenTaps = 15;

    /// <summary>Popups about one thing and its price, which begin at their no.</summary>
    static readonly string[] Questions =
        ["PurchaseConfirm", "CardPack", "CardPackNotAwarded", "BuildingInProgress", "RenamePlayer"];

    readonly List<string> faults = [];
    readonly HashSet<string> pressed = [];

    static bool IsInMenus => MenuNavigation.Instance is not null && MatchLoader.Instance is { IsBusy: false };
    static string? Screen => Front.PopupName ?? Front.MenuName;

    [Fact]
    public void TappingEnterSpendsNothingAndPucksArePaidOnlyInAnswerToAQuestion()
    {
        foreach (var sample in typeof(MenuSamples).GetMethods(BindingFlags.Public | BindingFlags.Static))
        {
            Play.NewWorld();
            var stage = new ScreenStage();
            sample.CreateDelegate<Action<ScreenStage>>()(stage);
            if (!IsInMenus) continue;
            foreach (var currency in CurrencyCollection.Currencies)
            {
                if (currency is { Regenerates: false, ID: not StarsForSale })
                    currency.AwardCurrency(Riches, applyMultiplier: false);
            }
            stage.Studio.Seconds(1);

            string? player = CloudServices.CurrentUserID, screen = Screen;
            var scope = Ui.Current.TopScope;
            TapEnter(stage.Studio);
            bool isElsewhere = !IsInMenus || !scope.Exists() || CloudServices.CurrentUserID != player;
            if (!isElsewhere && !Questions.Contains(screen)) PressAllButtons(scope!, screen!, stage.Studio);
        }
        Assert.True(faults is [], string.Join("\n", faults));
    }

    void TapEnter(Studio time)
    {
        string? player = CloudServices.CurrentUserID;
        for (int tap = 0; tap < Taps; tap++)
        {
            var before = Goods();
            var widget = Ui.Current.TopScope?.Selected;
            string name = widget is null ? "nothing" : NameOf(widget);
            if (widget is { Costs: true }) faults.Add($"Selected unasked: {name}");
            Hands.Tap(Key.Enter);
            time.Frames(FramesBetweenTaps);
            if (!IsInMenus || CloudServices.CurrentUserID != player) return;
            var after = Goods();
            if (before.Any(goods => after[goods.Key] < goods.Value)) faults.Add($"Spent by Enter: {name}");
        }
    }

    void PressAllButtons(FocusScope scope, string screen, Studio time)
    {
        foreach (var button in scope.Owner.AllBelow<Button>(includeInactive: true))
        {
            if (screen == Front.Navigation.ExitAppPopupMenu?.Name) return;
            if (Screen != screen)
            {
                Front.Navigation.PopupHideAll();
                Front.Open(screen);
            }
            if (!button.Exists() || !button.IsUsable || !pressed.Add(NameOf(button))) continue;
            string name = NameOf(button);
            long before = Goods()[CurrencyNames.Pucks];
            button.Click();
            time.Frames(2);
            if (Goods()[CurrencyNames.Pucks] < before) faults.Add($"Paid without a question: {name}");
            TestStoreQuestion.Answer(buy: false);
            if (!IsInMenus) return;
        }
    }

    static string NameOf(Widget widget) =>
        $"{widget.Owner.Path} [{string.Join(", ", widget.Owner.AllBelow<Text>().Select(text => text.Value))}]";

    static Dictionary<string, long> Goods()
    {
        var club = FranchiseTeamManager.Instance!.GetFranchise();
        var goods = CurrencyCollection.Currencies.OfType<Currency>().Where(currency => !currency.Regenerates)
            .ToDictionary(currency => currency.ID, currency => (long)currency.Balance);
        goods["cards"] = club.Cards.Count + club.Squad.Count;
        return goods;
    }
}
