namespace ZazovaZido;

/// <summary>Welcomes the player to the elite track, and pays what that has opened to him.</summary>
public sealed class ArcadeSeasonPassReceivedPopup : ArcadeSeasonPopup
{
    public required CurrencyReceivedPopup CurrencyReceivedPopup;

    /// <summary>Whoever has sold the pass shows it for the pass plus.</summary>
    public required SceneObject SeasonPassPlusObject;

    public void Show(SeasonPassEntry? season, bool isPlus)
    {
        SeasonPassEntry = season;
        SeasonPassPlusObject.SetActive(isPlus);
        MenuNavigation.PopupShow(Owner);
    }

    public void ContinuePressed()
    {
        ClaimWhatWaits(CurrencyReceivedPopup);
        MenuNavigation.ClosePopup();
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) ContinuePressed();
    }
}
