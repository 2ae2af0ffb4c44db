using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>Stands in for an advert network, with spots for the brands on our boards. Nothing leaves this computer.</summary>
public sealed class LocalAdNetwork : Component
{
    public enum News { Loaded, FailedToLoad, Opening, FailedToShow, EarnedReward, Closed }

    /// <summary>One advert, which can be shown once.</summary>
    /// <param name="tell">Is called on another thread, with the reason when a load has failed.</param>
    public sealed class Advert(bool isRewarded, bool personalised, Action<News, string?> tell)
    {
        public bool IsRewarded => isRewarded;
        public bool IsPersonalised => personalised;
        public bool IsLoaded { get; internal set; }

        // The thread is waited for, so that the same seed and input still give the same game.
        internal void Tell(News news, string? error = null)
        {
            var messenger = new Thread(() => tell(news, error));
            messenger.Start();
            messenger.Join();
        }
    }

    /// <summary>Makes the screen of a spot.</summary>
    public required Template SpotTemplate;
    public float LoadSeconds = 0.2f;

    /// <summary>While it is set, every load fails for this reason.</summary>
    public string? LoadError;
    public bool FailsToShow;

    public Advert? LastRequested { get; private set; }

    public void Load(Advert advert)
    {
        LastRequested = advert;
        Run(Fetch(advert));
    }

    public void Show(Advert advert)
    {
        bool canShow = advert.IsLoaded && !FailsToShow;
        advert.IsLoaded = false;
        advert.Tell(canShow ? News.Opening : News.FailedToShow);
        if (canShow) Run(Play(advert));
    }

    IEnumerator<Wait> Play(Advert advert)
    {
        var spot = SpotTemplate.Copy(Owner).Get<AdvertSpot>()!;
        spot.RewardHint.SetActive(advert.IsRewarded);
        yield return Wait.Until(() => spot.IsOver);
        if (spot.WasSeenToTheEnd && advert.IsRewarded) advert.Tell(News.EarnedReward);
        spot.Owner.Destroy();
        advert.Tell(News.Closed);
    }

    IEnumerator<Wait> Fetch(Advert advert)
    {
        yield return Wait.RealSeconds(LoadSeconds);
        bool isOffline = CloudServices.SynchroniseStatus == CloudServices.SyncStatus.NetworkUnreachable;
        string? error = isOffline ? AdProviderAdMob.kErrorReasonNetworkError : LoadError;
        advert.IsLoaded = error is null;
        advert.Tell(advert.IsLoaded ? News.Loaded : News.FailedToLoad, error);
    }
}
