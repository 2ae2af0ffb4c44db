using Nimbar.Analytics;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using static GDPRData;

namespace ZazovaZido;

/// <summary>Asks players in the European Union whether statistics may be kept and adverts chosen for them.</summary>
public sealed partial class GDPRConsentController : Singleton<GDPRConsentController>
{
    public enum ConsentStatus { kNotRequired, kGiven, kNotGiven }

    public enum InEUStatus { kUnknown, kInEU, kNotInEU }

    public enum DebugLocation { ActualLocation, InEurope, NotInEurope }

    public const string kPersistentFileName = "GDPRSave";

    /// <summary>From the answer to the advert that had to wait for it.</summary>
    public const float SecondsBeforeAdvert = 2;

    public required Template GdprPopupTemplate;
    public bool DebugForceReevaluation, DebugForceLocation;
    public DebugLocation DebugForceLocationValue;

    GDPRData? record;
    SceneObject? popup;
    Action? postConsentAdWatch;
    ConsentStatus? _previousConsentStatus;
    bool _gdprPromptAllowed;

    public static Event<ConsentStatus> ConsentChangedEvent => World.Shared<Event<ConsentStatus>>();

    public InEUStatus InEU => (InEUStatus)(Record?.LastInEU ?? GDPRInEUStatus.kUnknown);

    /// <summary>None while it is open.</summary>
    public ConsentStatus? CurrentConsentStatus => Record?.ConsentStatus switch
    {
        null => _previousConsentStatus,
        GDPRConsentStatus.kConsentGiven => ConsentStatus.kGiven,
        GDPRConsentStatus.kConsentNotGiven => ConsentStatus.kNotGiven,
        GDPRConsentStatus.kConsentNotRequired => ConsentStatus.kNotRequired,
        _ => null,
    };

    /// <summary>Kept between writes and reloads, since asking the store for it allocates.</summary>
    GDPRData? Record => record ??= Fetch();

    /// <summary>What the player looks at; none in a match.</summary>
    static SceneObject? PresentScreen =>
        MenuNavigation.Instance is { } menus ? menus.ShownPopup ?? menus.GetCurrentMenu() : null;

    public bool NeedToPromptForConsent() => Record is { HasAnswered: false, LastInEU: GDPRInEUStatus.kInEU };
    public bool IsPromptActive() => popup is not null;

    /// <summary>Lets it ask by itself.</summary>
    public void SetGDPRPromptAllowed(bool allowed) => _gdprPromptAllowed = allowed;

    public void ShowPromptForConsent() => popup ??= GdprPopupTemplate.Copy(Owner);

    /// <summary>False when the question is open already.</summary>
    public bool ShowPromptForConsentThenWatchAd(AdProvider provider, AdvertisementPlacement placement, string location)
    {
        if (IsPromptActive()) return false;
        var asker = PresentScreen;
        postConsentAdWatch = () =>
        {
            // Whoever has gone on meanwhile would watch it for nothing, or in the middle of a match.
            if (PresentScreen == asker) placement.ShowAdvert(provider, location);
        };
        ShowPromptForConsent();
        return true;
    }

    public void HidePromptForConsent(bool consentGiven)
    {
        if (popup is null) return;
        popup.Destroy();
        popup = null;
        Answer(consentGiven);
        if (postConsentAdWatch is { } watch) Run(AfterAWhile(watch));
        postConsentAdWatch = null;
    }

    public void Answer(bool consentGiven) =>
        Store(consentGiven ? GDPRConsentStatus.kConsentGiven : GDPRConsentStatus.kConsentNotGiven);

    public bool SaveData()
    {
        record = null;
        return DataObjectManager.SetModifiedFullyManagedDataObject<GDPRData>(kPersistentFileName)
            == CloudServices.WriteCloudSaveDataObjectStatus.SaveSuccessful;
    }

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloaded);
        if (!DebugForceReevaluation || Record is not { } data) return;
        data.InitialiseToDefaults(this);
        SaveData();
    }

    protected override void Step()
    {
        LookUpWhenDue();
        if (Record is { ConsentStatus: GDPRConsentStatus.kConsentUnknown, LastInEU: GDPRInEUStatus.kNotInEU })
            Store(GDPRConsentStatus.kConsentNotRequired);
        if (_gdprPromptAllowed && NeedToPromptForConsent()) ShowPromptForConsent();
        CommunicateChangeOfStatus();
    }

    /// <summary>It may be another player now, who has not read the question.</summary>
    void OnReloaded()
    {
        record = null;
        popup?.Destroy();
        popup = null;
        postConsentAdWatch = null;
        CommunicateChangeOfStatus();
    }

    static IEnumerator<Wait> AfterAWhile(Action watch)
    {
        yield return Wait.RealSeconds(SecondsBeforeAdvert);
        watch();
    }

    GDPRData? Fetch()
    {
        if (CloudServices.CurrentUserID is null) return null;
        var data = DataObjectManager.GetOrCreateFullyManagedDataObject<GDPRData>(kPersistentFileName, this);
        if (AssumedLocation == DebugLocation.InEurope) data?.SetInEU();
        if (AssumedLocation == DebugLocation.NotInEurope) data?.SetNotInEU();
        return data;
    }

    void Store(GDPRConsentStatus status)
    {
        if (Record is not { } data) return;
        data.ConsentStatus = status;
        SaveData();
        CommunicateChangeOfStatus();
    }

    /// <summary>A player who takes over from another and hasn't answered yet has not given his consent.</summary>
    void CommunicateChangeOfStatus()
    {
        var status = CurrentConsentStatus;
        if (status == _previousConsentStatus) return;
        Log.Info("TRY CommunicateChangeOfStatus IN GDPR");
        _previousConsentStatus = status;
        Beaconry.Enabled = status is ConsentStatus.kGiven or ConsentStatus.kNotRequired;
        ConsentChangedEvent.Raise(status ?? ConsentStatus.kNotGiven);
    }
}
