namespace TollmarkGames.RateAndShare;

/// <summary>Asks the player to rate the game, when he knows it well enough, and never often.</summary>
public sealed class RateAndShareManager : Singleton<RateAndShareManager>
{
    const int kSecondsPerMinute = 60;

    public int MinMinutesSinceInstall = 10, MinMinutesSinceSessionStart = 5, MinSessionCount, MinCustomEventCount;
    public int MaxPromptsPerVersion = 3, MinMinutesBetweenPrompts = 18 * 60;

    /// <summary>Asks as soon as it may, without waiting for a hub that allows it.</summary>
    public bool AutoShowRatePrompt;

    /// <summary>The page on which the game is rated. Without one nobody is asked.</summary>
    public string GooglePlayUrl = "";
    public required Template PromptMenu;

    RateAndShareStats _stats = null!;
    SceneObject? prompt;
    bool _forceShowFlag, _showPromptAllowed;

    public bool IsPromptActive() => prompt is not null;

    public bool CriteriaMet()
    {
        if (GooglePlayUrl == "") return false;
        if (_forceShowFlag) return true;
        return !_stats.HasRatedThisVersion
            && _stats.SecondsSincePromptShown >= MinMinutesBetweenPrompts * kSecondsPerMinute
            && _stats.PromptCount < MaxPromptsPerVersion
            && _stats.SecondsSinceInstall >= MinMinutesSinceInstall * kSecondsPerMinute
            && _stats.SecondsSinceSessionStart >= MinMinutesSinceSessionStart * kSecondsPerMinute
            && _stats.SessionCount >= MinSessionCount
            && _stats.CustomEventCount >= MinCustomEventCount;
    }

    /// <summary>A moment at which nothing else is open.</summary>
    public void AllowShowPromptThisFrame() => _showPromptAllowed = true;

    /// <summary>For developers: the next allowed moment will do, whatever has been counted.</summary>
    public void ForceDisplay()
    {
        _forceShowFlag = true;
        if (GooglePlayUrl == "") Log.Info("Nobody is asked for a rating, since there is no page for it.");
    }

    /// <summary>Counts a win.</summary>
    public void IncrementCustomEvent() => _stats.HandleIncrementCustomEvent();

    public void ShowPromptForRating()
    {
        if (IsPromptActive()) return;
        _stats.HandlePromptShown();
        prompt = PromptMenu.Copy(Owner);
    }

    public void HidePromptForRating()
    {
        prompt?.Destroy();
        prompt = null;
    }

    public void RateApp()
    {
        _stats.HandleRatedApp();
        if (GooglePlayUrl != "") Browser.Open(GooglePlayUrl);
    }

    protected override void Established()
    {
        _stats = new();
        _stats.HandleNewSession();
    }

    protected override void Step()
    {
        _stats.NoticeAbsence();
        if ((_showPromptAllowed || AutoShowRatePrompt) && CriteriaMet())
        {
            ShowPromptForRating();
            _forceShowFlag = false;
        }
        _showPromptAllowed = false;
    }
}
