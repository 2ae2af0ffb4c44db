using Nimbar.Cloud.CloudSaveData;

/// <summary>Where a user is, and what he has agreed to. Its name, which has no namespace, and its members are a format.</summary>
[Serializable]
public sealed class GDPRData : IDataObject
{
    public enum GDPRInEUStatus { kUnknown, kInEU, kNotInEU }

    public enum GDPRConsentStatus { kConsentUnknown, kConsentNotRequired, kConsentGiven, kConsentNotGiven }

    public GDPRInEUStatus LastInEU { get; private set; }
    public GDPRInEUStatus EverInEU { get; private set; }
    public GDPRConsentStatus ConsentStatus { get; set; }

    public bool HasAnswered => ConsentStatus is GDPRConsentStatus.kConsentGiven or GDPRConsentStatus.kConsentNotGiven;

    public void InitialiseToDefaults(object? parentObject)
    {
        LastInEU = EverInEU = GDPRInEUStatus.kUnknown;
        ConsentStatus = GDPRConsentStatus.kConsentUnknown;
    }

    public void SetInEU() => LastInEU = EverInEU = GDPRInEUStatus.kInEU;

    public void SetNotInEU()
    {
        LastInEU = GDPRInEUStatus.kNotInEU;
        if (EverInEU == GDPRInEUStatus.kUnknown) EverInEU = GDPRInEUStatus.kNotInEU;
    }
}
