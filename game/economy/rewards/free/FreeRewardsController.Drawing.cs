using static Nimbar.Economy.KeyValues;

namespace ZazovaZido;

// What is offered next. The server may tune all chances, which are in percent.
public sealed partial class FreeRewardsController
{
    const int FewGoodPlayers = 4, ManyGoodPlayers = 8, ClubPackChance = 50;

    /// <summary>Draws each row's reward, and the type of pack by how many good players the club has.</summary>
    public void ResetProgress()
    {
        Progress.RandomEntryIndices = [.. Configurations.Select(DrawEntry)];
        var club = FranchiseTeamManager.Instance!.GetFranchise();
        string chanceKey = club.CountGoodPlayers() switch
        {
            < FewGoodPlayers => "freeRewardClubPackChance4Bronze",
            < ManyGoodPlayers => "freeRewardClubPackChance8Bronze",
            _ => "freeRewardClubPackChance",
        };
        Progress.CurrentPackType = Happens(GetKeyValue(chanceKey, ClubPackChance)) ? Pack.PackType.Club : Pack.PackType.Free;
    }

    /// <summary>The higher the league, the likelier are contracts rather than training.</summary>
    public void ResetShortTermProgress()
    {
        int level = (Championship.ChampionshipManager.Instance?.ActiveChampionship as FranchiseLeague)?.SaveData.Level ?? 0;
        var reward = Happens(TrainingChance(level)) ? ShortTermFreeTrainingConfiguration : ShortTermFreeContractsConfiguration;
        Progress.ShortTermRewardName = reward.EconomyName;
    }

    static int DrawEntry(FreeRewardConfigurationSet set)
    {
        int drawn = Rng.Range(0, set.Configuration.Count);
        var economy = EconomyController.Instance!;
        bool isUseless = economy.IsArenaFinished && set.Configuration[drawn].Payment?.Currency == economy.GetArenaCurrency();
        return isUseless ? (drawn + 1) % set.Configuration.Count : drawn;
    }

    static int TrainingChance(int level)
    {
        if (level < GetKeyValue("advertShortChanceBracket1Max", 3)) return GetKeyValue("advertShortTPChance1", 80);
        if (level < GetKeyValue("advertShortChanceBracket2Max", 7)) return GetKeyValue("advertShortTPChance2", 50);
        return GetKeyValue("advertShortTPChance3", 20);
    }

    static bool Happens(int percent) => Rng.Range(0, 100) < percent;
}
