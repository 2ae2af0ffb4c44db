using static ZazovaZido.PackSpecification;

namespace ZazovaZido;

// What packs hold for the club as it is now.
public sealed partial class FranchiseTeamManager
{
    /// <summary>
    /// A row of <see cref="PackDefinitions"/>. What the club can't use any more has turned into blueprints, and those into
    /// contracts once its arena is finished.
    /// </summary>
    public PackRow? FindPackRow(Pack.PackType packType, int tier)
    {
        if (PackDefinitions?.FindRow(packType, tier) is not { } row) return null;
        var club = GetFranchise();
        if (club.Squad.TrueForAll(card => card.RarityType == Card.Rarity.Legendary))
            row = row with { TrainingChance = 0, ArenaChance = row.ArenaChance + row.TrainingChance };
        if (CanHealWholeSquad(club))
            row = row with { MedicalChance = 0, ArenaChance = row.ArenaChance + row.MedicalChance };
        if (club.Strategy.IsComplete)
            row = row with { StrategyChance = 0, ArenaChance = row.ArenaChance + row.StrategyChance };
        return EconomyController.Instance?.IsArenaFinished == true
            ? row with { ArenaChance = 0, ContractsChance = row.ContractsChance + row.ArenaChance }
            : row;
    }

    /// <summary>It still has to be applied. None for a type and tier without a row.</summary>
    public Pack? GenerateCardPack(Pack.PackType packType, int tier) =>
        FindPackRow(packType, tier) is { } row
            ? Pack.GeneratePack(row, GetEconomyPackSettings(), SearchData, TeamSource)
            : null;

    /// <summary>Even if everybody were hurt at once, and as badly as can be.</summary>
    static bool CanHealWholeSquad(Franchise club)
    {
        if (EconomyController.Instance is not { } economy) return false;
        var hurt = new PlayerCard(Card.Rarity.Common) { InjuredMatches = economy.GetEconomyTeamSettings().MaximumInjuredGames };
        return economy.GetMedicalCurrency()?.Balance >= hurt.GetMedicalItem().Cost * club.Squad.Count;
    }
}
