namespace ZazovaZido;

/// <summary>Asks players in the European Union for their consent. As yet no scene holds one, so nobody is asked.</summary>
public abstract class GDPRConsentController : Singleton<GDPRConsentController>
{
    public const int kInEU = 1;

    public abstract int InEU { get; }

    public abstract bool NeedToPromptForConsent();
    public abstract void ShowPromptForConsent();
    public abstract bool IsPromptActive();
}
