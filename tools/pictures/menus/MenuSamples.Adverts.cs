namespace Blueline.Pictures;

// An advert, and the question that comes before the first.
public static partial class MenuSamples
{
    public static void Consent(ScreenStage stage)
    {
        stage.Start();
        GDPRConsentController.Instance!.ShowPromptForConsent();
    }

    public static void Advert(ScreenStage stage)
    {
        StoreEnergy(stage);
        stage.Studio.Seconds(1);
        EnergyController.Instance!.ShowRewardedAd(ZazovaZido.StoreEnergy.kAdLocation);
        stage.Studio.Seconds(2);
    }
}
