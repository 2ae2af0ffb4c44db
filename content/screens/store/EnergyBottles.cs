using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The energy meter for any menu: three bottles, and a button that opens the energy shop.</summary>
static class EnergyBottles
{
    public static SceneObject Build(FrontEnd front, float bottleHeight = 56)
    {
        const float BottleWidth = 0.62f, PlusSize = 0.42f;
        Image[] bottles = [.. Enumerable.Range(0, EnergyController.kBottleCount).Select(_ => new Image { KeepAspect = true })];
        var size = new Vector2(bottleHeight);
        var unlimited = CurrencyIcon("UnlimitedEnergy").Sized(size).Inactive();
        var rack = Box("Rack", Row(Gap.None, [.. bottles.Select(bottle =>
            Box("Place", Box("Bottle", bottle).Inset(-bottleHeight * (1 - BottleWidth) / 2, 0))
                .Sized(bottleHeight * BottleWidth, bottleHeight))]), unlimited);
        var plus = PlusButton(Math.Max(bottleHeight * PlusSize, 30));
        var button = new Button();
        var meter = MenuLine("Energy", button, Column(Gap.Tiny,
            Row(Gap.Small, rack, plus),
            Headline("", Math.Max(bottleHeight / 5, TextSize.Small), Gold).Take(out Text timer)).Padded(Gap.Medium, Gap.Small));
        var display = new EnergyDisplay
        {
            MenuNavigation = front.Navigation, EnergyShopPopup = front.Get<EnergyShopPopup>().Owner, OpenShopIcon = plus,
            UnlimitedEnergyMarker = unlimited, BottleImages = bottles, TimerText = timer,
            BottleContentsSprites =
            [
                .. Enumerable.Range(0, EnergyController.kBottleCapacity + 1)
                    .Select(filling => new Sprite($"Sprites/Currency/Bottle{filling}")),
            ],
        };
        button.OnClick.Add(display, display.OnDisplayButtonPressed);
        return meter.With(display).Wide(Auto);
    }

    /// <summary>The green sign that says that there is more to be had.</summary>
    public static SceneObject PlusButton(float size) =>
        Box("Plus", ButtonFace(Green), Picture("Menu/plus").Inset(size * 0.2f, size * 0.24f, size * 0.2f, size * 0.16f))
            .Sized(size, size);
}
