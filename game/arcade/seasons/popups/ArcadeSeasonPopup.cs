namespace ZazovaZido;

/// <summary>A popup about one season, which wears that season's look and may count down to its end.</summary>
public abstract class ArcadeSeasonPopup : Component
{
    const float ClockSeconds = 1;

    public required MenuNavigation MenuNavigation;
    public required ArcadeSeasonTheme Theme;
    public Text? SeasonRemainingTime;

    /// <summary>To be set before the popup is shown.</summary>
    public SeasonPassEntry? SeasonPassEntry
    {
        get;
        set
        {
            field = value;
            Theme.OverrideSeasonData = value?.SeasonPass;
        }
    }

    /// <summary>Where the player stands in that season.</summary>
    public SeasonProgressSaveData? SeasonProgressData => Seasons.Data[SeasonPassEntry];

    protected static SeasonPassController Seasons => SeasonPassController.Instance!;

    /// <summary>Puts the stars that come with the pass plus into a text about it.</summary>
    public static string SeasonPassPlusInfoLocalize(string translation) =>
        translation.Replace("{0}", $"{Seasons.SeasonPassLevelBonus}");

    protected static void ClaimWhatWaits(CurrencyReceivedPopup received) =>
        received.ShowSeasonRewards(Seasons.CurrentSeasonPass, Seasons.ClaimCurrentSeasonUnclaimedRewards());

    protected override void WhenEnabled()
    {
        if (SeasonRemainingTime is not null) Repeat(UpdateClock, delay: 0, ClockSeconds).UntilHidden();
    }

    void UpdateClock()
    {
        if (SeasonPassEntry is { InProgress: true } entry) SeasonRemainingTime!.Value = entry.TimeUntilEnd.GetCountdownString();
    }
}
