using static ZazovaZido.EnergyController;

namespace ZazovaZido;

/// <summary>The player's energy as bottles, one for each match, with the time until he can play and the way to more.</summary>
public sealed class EnergyDisplay : Component
{
    const float RefreshSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public required SceneObject EnergyShopPopup, OpenShopIcon, UnlimitedEnergyMarker;
    public required Image[] BottleImages;

    /// <summary>From the empty bottle to the full one.</summary>
    public required Sprite[] BottleContentsSprites;
    public Text? TimerText;

    static EnergyController Energy => EnergyController.Instance!;

    public void Refresh()
    {
        if (Energy.HasNoEnergyFeature)
        {
            Owner.SetActive(false);
            return;
        }
        Energy.RefreshUnlimitedEnergyDisplay(UnlimitedEnergyMarker);
        if (TimerText is not null) Energy.RefreshTimerDisplay(TimerText);
        OpenShopIcon.SetActive(!Energy.UnlimitedActive);
        for (int i = 0; i < BottleImages.Length; i++)
        {
            int filling = Math.Clamp(Energy.CurrentBalance - i * kBottleCapacity, 0, kBottleCapacity);
            BottleImages[i].Sprite = BottleContentsSprites[filling];
            BottleImages[i].Enabled = !Energy.UnlimitedActive;
        }
    }

    public void OnDisplayButtonPressed()
    {
        if (!Energy.UnlimitedActive) MenuNavigation.PopupShow(EnergyShopPopup);
    }

    protected override void WhenEnabled() => Repeat(Refresh, delay: 0, RefreshSeconds).UntilHidden();
}
