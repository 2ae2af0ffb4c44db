using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the player has received, on cards before turning rays. A press anywhere ends it early.</summary>
static class ReceivedScreen
{
    const float ShowingSeconds = 2, FadeSeconds = 0.15f, RaysSize = 760, RaysDegrees = -40;

    static readonly Vector2 CardSize = new(220, 270);

    public static CurrencyReceivedPopup Add(FrontEnd front)
    {
        var rays = Picture("Menu/rays", Gold.Faded(0.75f)).Sized(RaysSize, RaysSize);
        var holder = Row(Gap.Large).Padded(Gap.Large, 0);
        var skip = new Button();
        var popup = Screen("Received", ScreenOrder.Received, new FocusScope(), Veil(0.85f).With(skip), rays, holder,
            Title(Term("Rewards/Received")).Place(0, 220, 900, TextSize.Title).Popping(2),
            new AudioSource { Clip = Sounds.One("goods_received"), Group = AudioGroup.Interface, PlayWhenShown = true });
        popup.Playing(
            popup.Fades(0).To(1, FadeSeconds).Hold(ShowingSeconds - 2 * FadeSeconds).To(0, FadeSeconds),
            rays.Turns(0).To(RaysDegrees, ShowingSeconds, Ease.Linear));

        var screen = popup.Add(new CurrencyReceivedPopup
        {
            Holder = holder,
            RewardPrefabs =
            [
                CurrencyCard(CurrencyNames.Cash), CurrencyCard(CurrencyNames.Pucks), CurrencyCard(CurrencyNames.Shards),
                new(CharacterCard), new(CharacterCard), CurrencyCard(CurrencyNames.Energy), CurrencyCard("UnlimitedEnergy"),
            ],
            ClubCurrencyPrefabs = MenuAssets.ClubCurrencies.ToDictionary(currency => currency, CurrencyCard),
        });
        skip.OnClick.Add(screen, screen.OnAnimationComplete);
        front.Navigation.CustomBackMenus.Add(front.AddOverlay(popup.Inactive()));
        return screen;
    }

    static Template CurrencyCard(string currency) => new(() => Card(CurrencyIcon(currency).Inset(Gap.Medium), portrait: null));

    static SceneObject CharacterCard() => Card(Portrait().Take(out Image portrait), portrait);

    static SceneObject Card(SceneObject picture, Image? portrait)
    {
        const float AmountHeight = 70;
        var card = Panel("Card",
            Plate(Color.Lerp(Blue, Sky, 0.3f), Navy).Inset(PanelRim).Take(out Image background),
            Box("Picture", picture).Inset(Gap.Small, AmountHeight, Gap.Small, Gap.Small),
            Plate(Night.Faded(0.8f), null,
                Headline("", 44).Inset(Gap.Small).Take(out Text amount),
                Headline("").Inset(Gap.Small).Inactive().Take(out Text smallAmount))
                .Place(Anchor.Bottom, 0, PanelRim, CardSize.X - 2 * PanelRim, AmountHeight - PanelRim),
            Rim(Gold).Inset(-2));
        return card.Sized(CardSize).Popping(0.2f, delay: 0.1f).With(new ArcadeRewardInfo
        {
            AmountText = amount, SmallAmountText = smallAmount, CharacterImage = portrait,
            Background = portrait is null ? null : background,
        });
    }
}
