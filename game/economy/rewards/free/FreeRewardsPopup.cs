/*
 * Each time the popup is shown it builds one row for each reward that FreeRewardsController
 * counts, then listens for the end of an advert and redraws its countdowns each second until
 * hidden. A watched advert makes the controller take a reward, which is paid here, saved and shown
 * in the refreshed rows. Hiding destroys the rows and stops the listening, so the next showing
 * starts from an empty list.
 */
using Nimbar.Cloud;
using static ZazovaZido.FreeRewardsController;

namespace ZazovaZido;

/// <summary>Lists the free rewards with the time until they come back, and pays the one whose advert was watched.</summary>
public sealed class FreeRewardsPopup : Component
{
    const float TimerSeconds = 1;

    public required SceneObject RewardRowsContainer;

    /// <summary>With a <see cref="FreeRewardRow"/>.</summary>
    public required Template RewardRowPrefab;
    public required Text ResetTimerText, ShortTermResetTimerText;
    public required FreeRewardShortTerm FreeRewardShortTerm;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;
    public required PackOpening PackOpening;
    /// <summary>
    /// OnRewardedAdShowCompleted reads this to choose which reward to take, so it must be set
    /// before the advert ends.
    /// </summary>
    public bool MostRecentRewardedAdWasShortTerm;

    readonly List<FreeRewardRow> _rewardRows = [];

    static FreeRewardsController Rewards => FreeRewardsController.Instance!;

    protected override void WhenEnabled()
    {
        FreeRewardShortTerm.Initialise(this);
        for (int row = 0; row < Rewards.RewardRowCount; row++)
        {
            // The new row is found again by its index on the next line, which holds only if the
            // list was empty before the loop. WhenDisabled clears it for that.
            _rewardRows.Add(RewardRowPrefab.Copy(RewardRowsContainer).Get<FreeRewardRow>()!);
            _rewardRows[row].Initialise(this, row);
        }
        Rewards.Progress.DaysSinceInstallWhenPopupLastShown = CloudServices.DaysSinceInstall;
        Rewards.Save();
        Listen(AdProvider.RewardedAdShowCompleted, OnRewardedAdShowCompleted);
        RefreshTimers();
        Repeat(RefreshTimers, TimerSeconds, TimerSeconds).UntilHidden();
    }

    protected override void WhenDisabled()
    {
        foreach (var row in _rewardRows) row.Owner.DestroyNow();
        _rewardRows.Clear();
        StopListening();
        // The controller may be gone by now, so this asks for the instance itself instead of using
        // Rewards, which takes it for granted.
        FreeRewardsController.Instance?.Save();
    }

    void RefreshTimers()
    {
        ResetTimerText.Owner.SetActive(!Rewards.HasAllRewardsAvailable);
        ResetTimerText.Value = Localisation.Format("FreeRewards/Resets", RowsCurrency.NextRegenerateTime.GetCountdownString());
        ShortTermResetTimerText.Value = ShortTermCurrency.NextRegenerateTime.GetCountdownString();
    }

    /// <summary>It is paid before it is saved as taken, so that both are stored together.</summary>
    void OnRewardedAdShowCompleted(bool success)
    {
        if (!success) return;
        // A null from either call means that nothing could be taken. Then nothing is paid, but the
        // rows and timers are still brought up to date.
        if ((MostRecentRewardedAdWasShortTerm ? Rewards.TakeShortTermReward() : Rewards.TakeNextRow()) is { } taken) Pay(taken);
        Rewards.Save();
        _rewardRows.ForEach(row => row.Refresh());
        FreeRewardShortTerm.Refresh();
        RefreshTimers();
    }

    /// <summary>
    /// A pack is opened at the tier of the club's franchise. Otherwise the currency is awarded
    /// without a multiplier, and the popup gets the same amount. A reward with neither gives
    /// nothing.
    /// </summary>
    void Pay(FreeRewardConfiguration reward)
    {
        if (reward.IsPack)
        {
            int tier = FranchiseTeamManager.Instance!.GetFranchise().Data.Tier;
            PackOpening.OpenPack(Rewards.PackType, tier, Metrics.PackSource.Daily);
        }
        else if (reward.Payment is { Currency: { } currency, Amount: var amount })
        {
            currency.AwardCurrency(amount, applyMultiplier: false);
            CurrencyReceivedPopup.Show(currency, amount);
        }
    }
}
