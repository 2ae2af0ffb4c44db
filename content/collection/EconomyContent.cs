namespace Blueline.Content;

/// <summary>Sets up the economy's front and the energy, with the names that the catalogue gives things.</summary>
public static class EconomyContent
{
    public static void Start()
    {
        World.Spawn(New("Economy", new EconomyController
        {
            CashCurrencyName = CurrencyNames.Cash,
            PucksCurrencyName = CurrencyNames.Pucks,
            ShardsCurrencyName = CurrencyNames.Shards,
            ArenaCurrencyName = "Blueprints",
            TrainingCurrencyName = "Training",
            ContractsCurrencyName = "Contracts",
            MedicalCurrencyName = "Medical",
            StrategyCurrencyName = "Strategy",
            FreeRewardsAvailableCurrencyName = "FreeRewardsAvailable",
            ShortTermFreeRewardsAvailableCurrencyName = "ShortTermFreeRewardsAvailable",
            CurrencyTextSpritesName = MenuAssets.CurrencySprites,
            CantAffordPriceColour = Color.Hex("#FF5560"),

            StadiumInventoryGroupName = "Stadiums",
            SeatsInventoryGroupName = "Seats",
            JumbotronsInventoryGroupName = "Jumbotrons",
            ClubShopsInventoryGroupName = "ClubShops",
            FastFoodInventoryGroupName = "FastFood",

            TrainingCostPerLevelName = "trainingCostPerLevel",
            SalePriceFactorName = "salePriceFactor",
            LineBoostCaptain = "lineBoostCaptain",
            LineBoostAlternateCaptain = "lineBoostAlternateCaptain",
            LineBoostSameClub = "lineBoostSameClub",
            LineBoostSameNationality = "lineBoostSameNationality",
            LineBoostStrategy = "lineBoostStrategy",
            InjuryChance = "injuryChance",
            InjuryMinGames = "injuryMinGames",
            InjuryMaxGames = "injuryMaxGames",
            MinimumBronzePlayers = "minimumBronzePlayers",
            MinimumSilverPlayers = "minimumSilverPlayers",

            ContractsBronzeKey = "ContractBronze",
            ContractsSilverKey = "ContractSilver",
            ContractsGoldKey = "ContractGold",
            ContractsLegendaryKey = "ContractLegendary",
            PromoteToBronzeName = "PromoteToBronze",
            PromoteToSilverName = "PromoteToSilver",
            PromoteToGoldName = "PromoteToGold",
            PromoteToLegendaryName = "PromoteToLegendary",
            MedicalItemName = "Treatment",
            RenameItemName = "RenamePlayer",
        }));
        World.Spawn(New("Energy", new EnergyController { AdPlacementName = AdvertContent.EnergyPlacement }));
    }
}
