/*
 * Turns moments of the game into analytics events. An event method first asks for the user's
 * leave, takes the event of its type from Begin, fills in the attributes and passes it to Send;
 * usage goals skip all this and go to Beaconry by name. The event objects are reused, so a report
 * has to be filled and sent before the next one of its type begins.
 */
using Nimbar.Analytics;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>The game's front of the analytics. Only usage goals are reported without the user's leave.</summary>
public static partial class Metrics
{
    sealed class Events
    {
        /// <summary>
        /// GetNames sorts by value, so Begin can use a type's number as its index only while the
        /// values run from 0 without gaps. After 0 to 4, a member with the value 10 would sit at
        /// index 5 and be looked for at 10. The member's name is also the event's, so renaming one
        /// changes what is reported.
        /// </summary>
        public readonly CustomEvent[] ByType = [.. Enum.GetNames<CustomEventType>().Select(name => new CustomEvent(name))];
    }

    /// <summary>
    /// Read anew for each report, so a changed setting counts from the next one on.
    /// </summary>
    static bool Allowed => UserSettingsAccessor.SendStats;

    public static void LogUsageGoal(UsageGoal usageGoal)
    {
        Beaconry.LogUsageGoal(usageGoal.ToString());
        Log.Info("Logged Usage Goal: " + usageGoal);
    }

    public static void CurrencyConverted(CurrencyExchange currencyExchange)
    {
        if (!Allowed) return;
        var taken = currencyExchange.TakenCurrency;
        var given = currencyExchange.GivenCurrency;
        var report = Begin(CustomEventType.CURRENCY_CONVERSION);
        report.AddAttribute("fromcurrency", taken.Currency?.ID);
        // The cast makes an int of it, so a fraction would be cut off: 12.9 would go out as 12.
        report.AddAttribute("fromamount", (int)taken.Amount);
        report.AddAttribute("tocurrency", given.Currency?.ID);
        report.AddAttribute("toamount", (int)given.Amount);
        report.Send();
    }

    public static void StoreAction(StoreActionType action, string source, string destination)
    {
        if (!Allowed) return;
        // Stands after the check, so without leave nothing is logged either.
        Log.Info($"Store Action: {action} {source}->{destination}");
        var report = Begin(CustomEventType.STORE_ACTION);
        report.AddAttribute("action", action.ToString());
        report.AddAttribute("locationfrom", source);
        report.AddAttribute("locationto", destination);
        report.Send();
    }

    public static void ObjectiveAction(ObjectiveActionType action, bool forced, string seasonName, int seasonStars, bool elite)
    {
        if (!Allowed) return;
        // Without a manager this is 0, which the report can't tell from a day with nothing done.
        int completed = ObjectiveManager.Instance?.Data.Daily.NumCompletedOrClaimed() ?? 0;
        Log.Info($"Objective Action: {action}, forced: {forced}, season:{seasonName}, stars:{seasonStars}, "
            + $"complete:{completed}, elite:{elite}");
        var report = Begin(CustomEventType.OBJECTIVE_ACTION);
        report.AddAttribute("action", action.ToString());
        report.AddFlag("forced", forced);
        report.AddAttribute("seasonname", seasonName);
        report.AddAttribute("completecount", completed);
        report.AddAttribute("seasonstars", seasonStars);
        report.AddFlag("elite", elite);
        report.Send();
    }

    /// <summary>For a state that the code didn't expect and could go on from.</summary>
    public static void GenericException(string exception)
    {
        if (!Allowed) return;
        var report = Begin(CustomEventType.GENERIC_EXCEPTION);
        report.AddAttribute("exception", exception);
        report.Send();
    }

    public static void PlayerAction(PlayerActionType action, string characterName, int rosterRating, int level)
    {
        if (!Allowed) return;
        Log.Info($"Player Action: {action} {characterName} Rating: {rosterRating} Level: {level}");
        var report = Begin(CustomEventType.PLAYER_ACTION);
        report.AddAttribute("action", action.ToString());
        report.AddAttribute("character", characterName);
        report.AddAttribute("rosterrating", rosterRating);
        report.AddAttribute("level", level);
        report.Send();
    }

    /// <summary>The one event of its type, emptied.</summary>
    static CustomEvent Begin(CustomEventType type)
    {
        var report = World.Shared<Events>().ByType[(int)type];
        // The event still holds what its last report was given; an attribute not set again would
        // go out a second time.
        report.ClearAttributes();
        return report;
    }

    /// <summary>
    /// Flags travel as numbers, so an elite player is reported with elite = 1.
    /// </summary>
    static void AddFlag(this CustomEvent report, string key, bool value) => report.AddAttribute(key, value ? 1 : 0);
    static void Send(this CustomEvent report) => report.SendEvent(Beaconry.MessageUrgencyLevel.Low);
}
