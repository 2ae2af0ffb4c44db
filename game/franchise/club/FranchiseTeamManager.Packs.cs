using static ZazovaZido.PackSpecification;

namespace ZazovaZido;

// What packs hold for the club as it is now.
public sealed partial class FranchiseTeamManager
{
    /// <summary>
    /// A row of <see cref="PackDefinitions"/>. What the club can't use at present has turned into blueprints; once its arena is
    /// finished into training, and into more players when nobody of the line can be trained any more.
    /// </summary>
    public PackRow? FindPackRow(Pack.PackType packType, int tier)
    {
        if (PackDefinitions?.FindRow(packType, tier) is not { } row) return null;
        var club = GetFranchise();
        bool canBuild = EconomyController.Instance?.IsArenaFinished != true;
        bool canTrain = club.Squad.Exists(card => card.RarityType != Card.Rarity.Legendary);
        var useful = row with
        {
            ArenaChance = canBuild ? row.ArenaChance : 0,
            TrainingChance = canTrain ? row.TrainingChance : 0,
            MedicalChance = CanHealWholeSquad(club) ? 0 : row.MedicalChance,
            ContractsChance = CanRenewWholeSquad(club) ? 0 : row.ContractsChance,
            StrategyChance = club.Strategy.IsComplete ? 0 : row.StrategyChance,
        };
        float spare = row.TotalChance - useful.TotalChance;
        return canBuild ? useful with { ArenaChance = useful.ArenaChance + spare }
            : canTrain ? useful with { TrainingChance = useful.TrainingChance + spare }
            : useful;
    }

    /// <summary>It still has to be applied. None for a type and tier without a row.</summary>
    public Pack? GenerateCardPack(Pack.PackType packType, int tier) =>
        FindPackRow(packType, tier) is { } row
            ? Pack.GeneratePack(row, GetEconomyPackSettings(), SearchData, TeamSource)
            : null;

    /// <summary>Even if everybody's contract ended at once.</summary>
    static bool CanRenewWholeSquad(Franchise club) => EconomyController.Instance?.GetContractsCurrency()?.Balance
        >= new PlayerCard(Card.Rarity.Bronze).GetContractRenewalInfo().Cost * club.Squad.Count;

    /// <summary>Even if everybody were hurt at once, and as badly as can be.</summary>
    static bool CanHealWholeSquad(Franchise club)
    {
        if (EconomyController.Instance is not { } economy) return false;
        var hurt = new PlayerCard(Card.Rarity.Common) { InjuredMatches = economy.GetEconomyTeamSettings().MaximumInjuredGames };
        return economy.GetMedicalCurrency()?.Balance >= hurt.GetMedicalItem().Cost * club.Squad.Count;
    }
}
