using State = ZazovaZido.SeasonProgressSaveData.RewardState;

namespace ZazovaZido;

/// <summary>The card under one reward of a track, which shows whether that is locked, ready or collected.</summary>
public sealed class ArcadeSeasonRewardCard : Component
{
    public required SceneObject RewardHolder;

    /// <summary>The card of an empty level is not, and never has anything to collect.</summary>
    public bool Valid = true;
    public SceneObject? Locked, Unlocked, Uncollected, Collected;
    public State RewardState;

    public bool IsCollectable => Valid && RewardState == State.Unclaimed;
    public bool IsDone => RewardState != State.Locked && !IsCollectable;

    /// <summary>Says whether it can be collected.</summary>
    public bool SetupProgress(bool eliteTrack, int rewardStars, SeasonProgressSaveData? progressData)
    {
        RewardState = progressData?.GetRewardState(eliteTrack, (ushort)rewardStars) ?? State.Locked;
        Locked?.SetActive(RewardState == State.Locked);
        Unlocked?.SetActive(RewardState != State.Locked);
        Uncollected?.SetActive(RewardState == State.Unclaimed);
        Collected?.SetActive(RewardState == State.Claimed);
        return IsCollectable;
    }

    public void SetupButtonClick(Action clicked)
    {
        if (Owner.Get<Button>() is not { } button) return;
        button.Interactable = true;
        button.OnClick.Add(this, clicked);
    }
}
