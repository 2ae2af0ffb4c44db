namespace ZazovaZido;

/// <summary>Knows the special offers and which of them runs. As yet no scene holds one, so nothing is on offer.</summary>
public abstract class SpecialOfferController : Singleton<SpecialOfferController>
{
    public abstract bool OfferActive { get; }
    public abstract TimeSpan TimeRemaining { get; }

    public abstract SpecialOffer? FindActiveOffer();
    public abstract SpecialOffer? FindOfferByIAPName(string iapName);
    public abstract void OnPurchasedOffer(string uniqueId);
}
