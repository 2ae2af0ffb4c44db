using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the player has received, on cards before turning rays. A press anywhere ends it.</summary>
static class ReceivedScreen
{
    const float ShowingSeconds = 2, FadeSeconds = 0.15f, RaysSize = 760, RaysDegrees = -40;
    const float PictureSize = 170, CardGap = 76, CornerSize = 190;

    public static CurrencyReceivedPopup Add(FrontEnd front)
    {
        var rays = Picture("Menu/rays", Gold.Faded(0.75f)).Sized(RaysSize, RaysSize);
        var holder = Row(CardGap).Sized(Auto, Auto);
        var look = new SeasonLook();
        var skip = new Button();
        var hint = Row(Gap.Large, Headline(Term("Generic/TapToContinue")), KeyOrPad(KeyCap(Term("Keys/Enter"), 34), "pad_south"))
            .Place(0, -260, Auto, Auto).Pulsing();
        var popup = Screen("Received", ScreenOrder.Received, new FocusScope(), Veil(0.85f).With(skip), rays, holder,
            look.Corners(CornerSize, beyond: -Gap.Large), look.Theme,
            Title(Term("Rewards/Received")).Place(0, 220, 900, TextSize.Title).Popping(2), hint,
            new AudioSource { Clip = Sounds.One("goods_received"), Group = AudioGroup.Interface, PlayWhenShown = true });
        popup.Playing(
            popup.Fades(0).To(1, FadeSeconds).Hold(ShowingSeconds - 2 * FadeSeconds).To(0, FadeSeconds),
            rays.Turns(0).To(RaysDegrees, ShowingSeconds, Ease.Linear));

        var screen = popup.Add(new CurrencyReceivedPopup
        {
            Holder = holder, Theme = look.Theme, ContinueHint = hint,
            RewardPrefabs =
            [
                .. RewardWidget.Templates(PictureSize).Select(widget => Card(widget.Build)),
                CurrencyCard(CurrencyNames.Energy), CurrencyCard("UnlimitedEnergy"),
            ],
            ClubCurrencyPrefabs = MenuAssets.ClubCurrencies.ToDictionary(currency => currency, CurrencyCard),
        });
        skip.OnClick.Add(screen, screen.OnAnimationComplete);
        front.Navigation.CustomBackMenus.Add(front.AddOverlay(popup.Inactive()));
        return screen;
    }

    static Template CurrencyCard(string currency) => Card(() => RewardWidget.OfPicture($"Currency/{currency}", PictureSize));

    /// <summary>The card is the widget's own object, so that the popup finds the widget on it.</summary>
    static Template Card(Func<SceneObject> widget) => new(() =>
    {
        var card = widget();
        var back = Panel("Card", Plate(Color.Lerp(Blue, Sky, 0.3f), Navy).Inset(PanelRim), Rim(Gold).Inset(-2));
        card.Add(back.Inset(-Gap.Large, -Gap.Huge - Gap.Small, -Gap.Large, -Gap.Huge)).SiblingIndex = 0;
        return card.Popping(0.2f, delay: 0.1f);
    });
}
