using TollmarkTitleSafe;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The energy and the money at the top right of the menus, with the buttons for trophies and settings.</summary>
static class CurrencyBar
{
    const float PillHeight = 40, IconSize = 46, PlusSize = 28, ButtonSize = 46;

    public static void Add(FrontEnd front, Store store)
    {
        var energy = Pill(CurrencyNames.Energy, 140, sold: true, out var energyText).Take(out Button toEnergy);
        var pucks = Pill(CurrencyNames.Pucks, 134, sold: true, out var puckTotal).Take(out Button toPucks);
        var cash = Pill(CurrencyNames.Cash, 152, sold: true, out var cashTotal).Take(out Button toCash);
        var shards = Pill(CurrencyNames.Shards, 90, sold: false, out var shardTotal).Take(out Button toShards);
        var others = Row(Gap.Small, cash, shards);
        var trophies = SignButton("cup").Inactive().Take(out Button toTrophies);
        var settings = SignButton("cog").Take(out Button toSettings);
        var scope = new FocusScope { Enabled = false, Default = toSettings };

        // The settings stay open: there, whoever shares the computer gets to a game of his own.
        var group = new CanvasGroup();
        var purse = Row(Gap.Small, energy, pucks, others, trophies).With(group, new LockedDuringSteps { Group = group });
        var row = Row(Gap.Small, scope, KeyOrPad(KeyCap(Term("Hints/TabKey"), 22), "pad_select"), purse, settings)
            .Aligned(Anchor.Right);
        var veil = Veil(0.5f).Inset(0, 0, 0, TopBarHeight).With(new Button { Selectable = false }).Inactive();

        var overlay = new CurrencyOverlay
        {
            MenuNavigation = front.Navigation, Store = store, Settings = front.Get<SettingsPopup>(),
            EnergyText = energyText, PuckTotal = puckTotal, CashTotal = cashTotal, ShardsTotal = shardTotal,
            EnergyBottleImage = energy.Named(nameof(CurrencyIcon))!.Get<Image>()!,
            NormalBottle = new("Sprites/Currency/Energy"), UnlimitedBottle = new("Sprites/Currency/UnlimitedEnergy"),
            OtherCurrenciesContent = others, ShardsButton = toShards, ShardsInfoPopup = ShardsInfo(front),
            GooglePlayButton = trophies,
        };
        var keys = new CurrencyBarKeys { MenuNavigation = front.Navigation, Scope = scope, Veil = veil };
        toEnergy.OnClick.Add(overlay, () => overlay.OnButtonPressedEnergy(external: false));
        toPucks.OnClick.Add(overlay, () => overlay.OnButtonPressedPuck(external: false));
        toCash.OnClick.Add(overlay, () => overlay.OnButtonPressedCash(external: false));
        toShards.OnClick.Add(overlay, overlay.OnButtonPressedShards);
        toTrophies.OnClick.Add(overlay, front.Get<SettingsPopup>().GoToAchievements);
        toSettings.OnClick.Add(overlay, overlay.OnButtonPressedSettings);
        veil.Get<Button>()!.OnClick.Add(keys, keys.Leave);

        front.Navigation.CustomBackMenus.Add(veil);
        front.AddOverlay(Box("Currencies", overlay, keys, veil,
            Box("Safe area", new TitleSafeConstraint(),
            row.Place(Anchor.TopRight, -Gap.Medium, 0, CurrencyBarWidth - Gap.Medium, TopBarHeight))));
        front.Later(() => overlay.ExtendedBarMenus.AddRange(front.Menus));
    }

    static SceneObject Pill(string currency, float width, bool sold, out Text total)
    {
        var icon = CurrencyIcon(currency).Place(Anchor.Left, -2, 0, IconSize, IconSize);
        icon.Name = nameof(CurrencyIcon);
        var amount = Headline("", TextSize.Body).Rich().Take(out total).Inset(IconSize, 0, Gap.Small + (sold ? PlusSize : 0), 0);
        var pill = Plate(Navy, Color.Lerp(Navy, Blue, 0.25f), Rim(Blue.Faded(0.6f)), icon, amount).CatchingPointer();
        if (sold) pill.Add(EnergyBottles.PlusButton(PlusSize).Place(Anchor.Right, -Gap.Tiny - 1, 0, PlusSize, PlusSize));
        return Pressable(pill.Sized(width, PillHeight));
    }

    static SceneObject SignButton(string sign) =>
        Pressable(Box(sign, ButtonFace(Blue), Picture($"Menu/{sign}").Inset(7, 9, 7, 6)).Sized(ButtonSize, ButtonSize));

    static SceneObject Pressable(SceneObject box)
    {
        var mark = Rim(White).Inset(-Gap.Tiny).Inactive();
        return box.With(mark, new Button { SelectedMark = mark, Springy = box.Rect });
    }

    static SceneObject ShardsInfo(FrontEnd front)
    {
        var close = front.Navigation.ClosePopup;
        return front.AddPopup("ShardsInfo", Popup(Term("Shards/Title"), PopupWidth, close,
            PurchaseScreens.Spotlit(CurrencyIcon(CurrencyNames.Shards)), Paragraph(Term("Shards/Message")),
            PushButton(Term("Error/PurchaseButton_OK"), Gold, close).Wide(PopupButtonWidth)));
    }
}
