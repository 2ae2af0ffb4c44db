using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popup of a special offer: its pack between its cash and its pucks.</summary>
static class SpecialOfferScreen
{
    const float Width = 780, HeapSize = 170, PackSize = 250;

    public static void Add(FrontEnd front)
    {
        var pack = Box("Pack",
            Picture("Menu/rays", Gold.Faded(0.8f)).Inset(-Gap.Huge),
            Slot("Wrapper").Take(out Image wrapper).Pulsing());
        var goods = Plate(Violet, Color.Lerp(Violet, Night, 0.7f), Row(Gap.Small,
            Heap(CurrencyNames.Cash, out var cash).Popping(0.2f, delay: 0.25f), Plus(),
            pack.Sized(PackSize, PackSize).Popping(0.2f, delay: 0.15f), Plus(),
            Heap(CurrencyNames.Pucks, out var pucks).Popping(0.2f, delay: 0.35f)).Padded(Gap.Small, Gap.Medium));
        var terms = Row(Gap.Large,
            Title("", 34).Take(out Text worth).Growing(),
            PushButton("", Green, size: TextSize.Heading).Wide(220).Take(out Text price).Take(out Button buy),
            SeasonLook.Countdown("ArcadeSeason/EndsIn", out var timer).Growing());
        var screen = new SpecialOfferPopup
        {
            MenuNavigation = front.Navigation, MenuController = front.Get<MenuController>(),
            Price = price, Timer = timer, CashAmount = cash, PucksAmount = pucks, PackImage = wrapper, WorthValue = worth,
        };
        buy.OnClick.Add(screen, screen.OnBuyButtonPressed);
        var popup = Popup(Term("Store/SpecialOfferTitle"), Width, front.Navigation.ClosePopup, goods, terms);
        front.AddPopup("SpecialOffer", popup, screen);
    }

    static SceneObject Plus() => Title("+", 48);

    static SceneObject Heap(string currency, out Text amount) => Column(Gap.None,
        Picture($"Cards/Heap{currency}").Sized(HeapSize, HeapSize), Headline("", 36).Take(out amount)).Wide(HeapSize);
}
