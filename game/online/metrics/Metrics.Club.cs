/*
 * Reports to the analytics what happens to packs and how a season ended. Each public method first
 * asks Allowed and returns without a report if it is false, then begins an event, adds its figures
 * under fixed keys and sends it. The three pack reports start in BeginPackReport, so they share
 * the way the pack's type is written. A pack's contents are added up by PackTotals, while the
 * season's figures arrive ready in an EndSeasonOptions.
 */
using Nimbar.Analytics;

namespace ZazovaZido;

// The reports of the club: its packs and its seasons.
public static partial class Metrics
{
    public static void PackReceived(Pack.PackType packType, PackSource source)
    {
        if (!Allowed) return;
        var report = BeginPackReport(CustomEventType.PACK_RECEIVED, packType);
        // Goes out as the number of the enum member, so a bought pack is 3; moving members of
        // PackSource would change the meaning of the figures.
        report.AddAttribute("packsource", (int)source);
        report.Send();
    }

    public static void PackUnlocked(Pack.PackType packType, int otherPacksCount)
    {
        if (!Allowed) return;
        var report = BeginPackReport(CustomEventType.PACK_UNLOCKED, packType);
        report.AddAttribute("otherpacksinslots", otherPacksCount);
        report.Send();
    }

    public static void PackOpened(Pack pack, PackSource source)
    {
        if (!Allowed) return;
        // Made after the check, as the constructor goes through the pack's cards many times.
        var totals = new PackTotals(pack);
        var report = BeginPackReport(CustomEventType.PACK_CONTENTS, pack.Type);
        report.AddAttribute("tier", totals.Tier);
        report.AddAttribute("packsource", (int)source);
        report.AddAttribute("commonplayers", totals.CommonPlayers);
        report.AddAttribute("bronzeplayers", totals.BronzePlayers);
        report.AddAttribute("silverplayers", totals.SilverPlayers);
        report.AddAttribute("goldplayers", totals.GoldPlayers);
        report.AddAttribute("legendaryplayers", totals.LegendaryPlayers);
        report.AddAttribute("cashamount", totals.Cash);
        report.AddAttribute("pucksamount", totals.Pucks);
        report.AddAttribute("contractamount", totals.Contracts);
        report.AddAttribute("trainingamount", totals.Training);
        report.AddAttribute("medicalamount", totals.Medical);
        report.AddAttribute("arenaamount", totals.Arena);
        report.AddAttribute("strategyamount", totals.Strategy);
        report.Send();
    }

    public static void EndSeason(EndSeasonOptions? season)
    {
        if (season is null || !Allowed) return;
        var report = Begin(CustomEventType.END_SEASON);
        report.AddAttribute("leaguelevel", season.LeagueLevel);
        report.AddFlag("promoted", season.Promoted);
        report.AddAttribute("commonplayers", season.CommonPlayers);
        report.AddAttribute("bronzeplayers", season.BronzePlayers);
        report.AddAttribute("silverplayers", season.SilverPlayers);
        report.AddAttribute("goldplayers", season.GoldPlayers);
        report.AddAttribute("legendaryplayers", season.LegendaryPlayers);
        // Counts common players too, which the eight figures below leave out, so it can be more
        // than their sum.
        report.AddAttribute("outofcontract", season.OutOfContractPlayers);
        report.AddAttribute("outofcontractteambronze", season.OutOfContractTeamBronzePlayers);
        report.AddAttribute("outofcontractteamsilver", season.OutOfContractTeamSilverPlayers);
        report.AddAttribute("outofcontractteamgold", season.OutOfContractTeamGoldPlayers);
        report.AddAttribute("outofcontractteamlegend", season.OutOfContractTeamLegendaryPlayers);
        report.AddAttribute("outofcontractsquadbronze", season.OutOfContractSquadBronzePlayers);
        report.AddAttribute("outofcontractsquadsilver", season.OutOfContractSquadSilverPlayers);
        report.AddAttribute("outofcontractsquadgold", season.OutOfContractSquadGoldPlayers);
        report.AddAttribute("outofcontractsquadlegend", season.OutOfContractSquadLegendaryPlayers);
        report.AddAttribute("injured", season.InjuredPlayers);
        report.Send();
    }

    /// <summary>
    /// Begins the report without sending it: the caller adds the rest and must call Send.
    /// </summary>
    static CustomEvent BeginPackReport(CustomEventType type, Pack.PackType packType)
    {
        var report = Begin(type);
        // The type goes out by name, not number, in lower case that doesn't depend on the device's
        // language.
        report.AddAttribute("packtype", packType.ToString().ToLowerInvariant());
        return report;
    }
}
