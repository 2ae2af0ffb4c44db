namespace Blueline.Platform;

/// <summary>
/// Counts the good moments after which a player may be asked for a rating. There is no store page and no mail to open,
/// so those two only say so in the log.
/// </summary>
public sealed class RatingPrompt(LocalPlatform platform)
{
    internal sealed class Memory
    {
        public string? Version { get; set; }
        public bool IsUpdate { get; set; }
        public bool ShownInThisVersion { get; set; }
        public bool EverShown { get; set; }
        public int Moments { get; set; }
        public int Dismissals { get; set; }
    }

    sealed record Rules(
        string SupportEmail, int MostDismissals, int First, int Again, int FirstAfterUpdate, int AgainAfterUpdate);

    readonly Document<Memory> memory = platform.Machine.PerMachine("rating-prompt", DeviceJson.Default.Memory);
    Rules? rules;

    [Export("appRate_hasShownAtLeastOnce")]
    public bool EverShown => memory.Value.EverShown;

    [Export("appRate_setup")]
    public void SetUp(string supportEmail, int mostDismissals, int first, int again, int firstAfterUpdate, int againAfterUpdate)
    {
        rules = new(supportEmail, mostDismissals, first, again, firstAfterUpdate, againAfterUpdate);
        if (memory.Value.Version == platform.Setup.AppVersion) return;
        var known = memory.Edit();
        known.IsUpdate = known.Version is not null;
        known.Version = platform.Setup.AppVersion;
        known.ShownInThisVersion = false;
        known.Moments = 0;
    }

    /// <summary>True when it is time to ask.</summary>
    [Export("appRate_raiseSignificantEvent")]
    public bool CountMoment()
    {
        if (rules is null || memory.Value.Dismissals >= rules.MostDismissals) return false;
        var known = memory.Edit();
        known.Moments++;
        int needed = known.IsUpdate
            ? known.ShownInThisVersion ? rules.AgainAfterUpdate : rules.FirstAfterUpdate
            : known.ShownInThisVersion ? rules.Again : rules.First;
        if (known.Moments < needed) return false;

        known.Moments = 0;
        known.ShownInThisVersion = true;
        known.EverShown = true;
        return true;
    }

    [Export("appRate_dismissAppRate")]
    public void Dismiss() => memory.Edit().Dismissals++;

    [Export("appRate_showAppReviewPage")]
    public void ShowReviewPage() => platform.Log(LogLevel.Info, $"{platform.Setup.AppName} has no review page to open.");

    [Export("appRate_composeSupportEmail")]
    public void ComposeSupportEmail() =>
        platform.Log(LogLevel.Info, rules is null ? "No support address is set." : $"Support is at {rules.SupportEmail}.");
}
