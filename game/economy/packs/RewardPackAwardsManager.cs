using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Keeps the packs that the club has earned until they lie in a slot or are opened, however long that takes.</summary>
public sealed class RewardPackAwardsManager : Singleton<RewardPackAwardsManager>
{
    /// <summary>A pack that waits for a slot. The names of this class and of its fields are a format.</summary>
    [Serializable]
    public sealed class DuePack
    {
        /// <summary>It was earned by a win, and not by a promotion.</summary>
        public bool ForWin;
        public Pack.PackType Type;
        public int Tier;

        /// <summary>The player has been told that it waits.</summary>
        public bool Announced;
    }

    /// <summary>The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        /// <summary>Older records have only these: one pack of each kind at the most, and not which.</summary>
        public bool ForWinningMatch, ForUserPromotion;

        /// <summary>The oldest first.</summary>
        public List<DuePack> Packs = [];

        public void InitialiseToDefaults(object? parentObject) { }
        public void OnPostDeserialisation(object? parentObject) => Packs ??= [];
    }

    const string RecordName = "RewardPacksDue";
    const int FewGoodCards = 3, ManyGoodCards = 8, UsualClubPackPercent = 50;

    readonly HeldRecord<SaveData> _due = new();

    public bool AwardPackDueForWinningMatch
    {
        get => IsDue(forWin: true);
        set => SetDue(forWin: true, value);
    }

    public bool AwardPackDueForUserPromotion
    {
        get => IsDue(forWin: false);
        set => SetDue(forWin: false, value);
    }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<DuePack> DuePacks => Packs;

    List<DuePack> Packs
    {
        get
        {
            if (_due.Data.ForUserPromotion || _due.Data.ForWinningMatch) ReadOlderRecord(_due.Data);
            return _due.Data.Packs;
        }
    }

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    /// <summary>A defeat takes nothing away: an earlier win's pack may still wait for a slot.</summary>
    public void OnMatchEnded(Match match)
    {
        if (match.HumanTeam is { } club && club.score > club.OpposingTeam.score) Earn(forWin: true);
    }

    public void OnUserPromoted() => Earn(forWin: false);

    /// <summary>The player has been told of such a pack, or is to be told once more.</summary>
    public void NoteAnnounced(bool forWin, Pack.PackType type, int tier, bool announced)
    {
        var pack = Packs.Find(due => due.Announced != announced && due.ForWin == forWin && due.Type == type && due.Tier == tier);
        if (pack is null) return;
        pack.Announced = announced;
        Save();
    }

    /// <summary>Such a pack lies in a slot, or has been opened.</summary>
    public void Settle(bool forWin, Pack.PackType type, int tier)
    {
        int settled = Packs.FindIndex(pack => pack.ForWin == forWin && pack.Type == type && pack.Tier == tier);
        if (settled < 0) return;
        Packs.RemoveAt(settled);
        Save();
    }

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, Load);
        Load();
    }

    static Pack.PackType DrawWinPack()
    {
        string key = Club.CountGoodPlayers() switch
        {
            <= FewGoodCards => "matchRewardClubPack4Bronze",
            >= ManyGoodCards => "matchPackRewardClubPercentage",
            _ => "matchRewardClubPack8Bronze",
        };
        return Rng.Value * 100 < KeyValues.GetKeyValue(key, UsualClubPackPercent) ? Pack.PackType.Club : Pack.PackType.Free;
    }

    void Load() => _due.Load(RecordName);
    void Save() => _due.Save(reload: Load);

    bool IsDue(bool forWin) => Packs.Exists(pack => pack.ForWin == forWin);

    void SetDue(bool forWin, bool value)
    {
        if (IsDue(forWin) == value) return;
        if (value)
        {
            Earn(forWin);
            return;
        }
        Packs.RemoveAll(pack => pack.ForWin == forWin);
        Save();
    }

    /// <summary>What it is depends on the club as it is now.</summary>
    void Earn(bool forWin)
    {
        int tier = forWin ? Club.Data.Tier : Club.Data.PreviousTier;
        var type = forWin ? DrawWinPack() : FranchiseHub.PromotionPack(tier);
        Packs.Add(new() { ForWin = forWin, Type = type, Tier = tier });
        Save();
    }

    /// <summary>Only when somebody asks: the club, which tells what the packs are, is loaded after this record.</summary>
    void ReadOlderRecord(SaveData record)
    {
        bool forPromotion = record.ForUserPromotion, forWin = record.ForWinningMatch;
        record.ForUserPromotion = record.ForWinningMatch = false;
        if (forPromotion) Earn(forWin: false);
        if (forWin) Earn(forWin: true);
    }
}
