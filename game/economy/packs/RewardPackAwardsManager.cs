using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>Remembers a pack that the club has earned until its hub hands it over, even if the game is closed before.</summary>
public sealed class RewardPackAwardsManager : Singleton<RewardPackAwardsManager>
{
    /// <summary>The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        public bool ForWinningMatch, ForUserPromotion;

        public void InitialiseToDefaults(object? parentObject) { }
    }

    const string RecordName = "RewardPacksDue";

    readonly HeldRecord<SaveData> _due = new();

    public bool AwardPackDueForWinningMatch
    {
        get => _due.Data.ForWinningMatch;
        set => Change(ref _due.Data.ForWinningMatch, value);
    }

    public bool AwardPackDueForUserPromotion
    {
        get => _due.Data.ForUserPromotion;
        set => Change(ref _due.Data.ForUserPromotion, value);
    }

    /// <summary>A defeat takes nothing away: an earlier win's pack may still wait for a slot.</summary>
    public void OnMatchEnded(Match match)
    {
        if (match.HumanTeam is { } club && club.score > club.OpposingTeam.score) AwardPackDueForWinningMatch = true;
    }

    public void OnUserPromoted() => AwardPackDueForUserPromotion = true;

    /// <summary>The pack lies in a slot, has been opened, or was let go.</summary>
    public void Settle(bool forWin)
    {
        if (forWin) AwardPackDueForWinningMatch = false;
        else AwardPackDueForUserPromotion = false;
    }

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, Load);
        Load();
    }

    void Load() => _due.Load(RecordName);

    void Change(ref bool due, bool value)
    {
        if (due == value) return;
        due = value;
        _due.Save(reload: Load);
    }
}
