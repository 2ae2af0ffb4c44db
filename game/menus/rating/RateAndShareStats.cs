/*
 * Keeps the counts and times that RateAndShareManager weighs before it asks for a rating. The
 * constructor reads them from the preferences into fields, and each Handle method changes the
 * fields and then writes the whole set back. HandleNewSession has to be the first of these after
 * construction, because it compares the running version with the saved one, and a save overwrites
 * that. NoticeAbsence, called each frame, counts further sessions after a pause.
 */
using Nimbar;
using Nimbar.Device;

namespace TollmarkGames.RateAndShare;

/// <summary>What is counted and remembered to find the moment for asking. It lies in the preferences of this computer.</summary>
public sealed class RateAndShareStats
{
    /// <summary>A game that stood still for longer begins a new session.</summary>
    const long kMinTimeBetweenSessionsSeconds = 300;

    const string SessionCountKey = "tk_sessioncount", UpdateCountKey = "tk_updatecount", EventCountKey = "tk_customeventcount";
    const string InstalledKey = "tk_installtimestamp", UpdatedKey = "tk_updatetimestamp", VersionKey = "tk_versionnumber";
    const string PromptedKey = "tk_promptshowntimestamp", PromptCountKey = "tk_promptcount", RatedKey = "tk_ratedthisversion";

    readonly long _sessionStartTimestamp;
    long _lastFrameUpdateTimestamp, _installTimestamp, _updateTimestamp, _promptLastShownTimestamp;
    string _lastSavedVersionNumber = "";

    public RateAndShareStats()
    {
        _sessionStartTimestamp = _lastFrameUpdateTimestamp = Now;
        LoadStats();
    }

    public long SessionCount { get; private set; }
    public long UpdateCount { get; private set; }
    public long CustomEventCount { get; private set; }

    /// <summary>This and the rating are of the running version alone.</summary>
    public int PromptCount { get; private set; }
    public bool HasRatedThisVersion { get; private set; }

    public long SecondsSinceInstall => Now - _installTimestamp;
    public long SecondsSinceUpdate => Now - _updateTimestamp;
    public long SecondsSinceSessionStart => Now - _sessionStartTimestamp;
    public long SecondsSincePromptShown => Now - _promptLastShownTimestamp;

    static long Now => Timing.SecondsSince2001Epoch;

    public static string VersionNumber() => Application.Version;

    public void HandleNewSession()
    {
        SessionCount++;
        // On a first start LoadStats falls back to the running version, so the two are equal and
        // no update is counted.
        if (VersionNumber() != _lastSavedVersionNumber)
        {
            UpdateCount++;
            _updateTimestamp = Now;
            PromptCount = 0;
            HasRatedThisVersion = false;
        }
        SaveStats();
    }

    public void HandleIncrementCustomEvent()
    {
        CustomEventCount++;
        SaveStats();
    }

    public void HandlePromptShown()
    {
        PromptCount++;
        _promptLastShownTimestamp = Now;
        SaveStats();
    }

    public void HandleRatedApp()
    {
        HasRatedThisVersion = true;
        // Rating restarts the wait between prompts too, so a new version, which clears
        // HasRatedThisVersion, still has to sit it out.
        _promptLastShownTimestamp = Now;
        SaveStats();
    }

    /// <summary>Once a frame.</summary>
    public void NoticeAbsence()
    {
        long now = Now;
        // At a gap of 300 seconds the session goes on, at 301 a new one is counted. The last time
        // is moved only after this check, or the gap would be zero.
        if (now - _lastFrameUpdateTimestamp > kMinTimeBetweenSessionsSeconds) HandleNewSession();
        _lastFrameUpdateTimestamp = now;
    }

    void LoadStats()
    {
        SessionCount = Get(SessionCountKey, 0);
        UpdateCount = Get(UpdateCountKey, 0);
        CustomEventCount = Get(EventCountKey, 0);
        // Without a saved time the install counts from now, and the first save makes that lasting.
        _installTimestamp = Get(InstalledKey, Now);
        _updateTimestamp = Get(UpdatedKey, Now);
        _lastSavedVersionNumber = Preferences.GetString(VersionKey, VersionNumber());
        // Zero means never shown: the seconds since then are so many that the wait between prompts
        // is long over.
        _promptLastShownTimestamp = Get(PromptedKey, 0);
        PromptCount = Preferences.GetInt(PromptCountKey);
        HasRatedThisVersion = Preferences.GetInt(RatedKey) == 1;
    }

    void SaveStats()
    {
        _lastSavedVersionNumber = VersionNumber();
        Set(SessionCountKey, SessionCount);
        Set(UpdateCountKey, UpdateCount);
        Set(EventCountKey, CustomEventCount);
        Set(InstalledKey, _installTimestamp);
        Set(UpdatedKey, _updateTimestamp);
        Preferences.SetString(VersionKey, _lastSavedVersionNumber);
        Set(PromptedKey, _promptLastShownTimestamp);
        Preferences.SetInt(PromptCountKey, PromptCount);
        Preferences.SetInt(RatedKey, HasRatedThisVersion ? 1 : 0);
        Preferences.Flush();
    }

    // A preference holds 32 bits, so a count or time is kept in two halves.
    static long Get(string key, long otherwise) => Preferences.Has(key + "_l")
        ? (long)Preferences.GetInt(key + "_h") << 32 | (uint)Preferences.GetInt(key + "_l")
        : otherwise;

    static void Set(string key, long value)
    {
        // The cast keeps the low 32 bits, which may read as negative: 3,000,000,000 is stored as
        // -1,294,967,296 with a high half of 0. Get casts this half to uint, so that its sign
        // doesn't spill into the high one.
        Preferences.SetInt(key + "_l", (int)value);
        Preferences.SetInt(key + "_h", (int)(value >> 32));
    }
}
