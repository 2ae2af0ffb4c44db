/*
 * Adds up named results in a table of totals that it is given, under a key made from its own Key
 * and the result's name. A derived class supplies the allowed names and can stop the counting by
 * overriding IsCounting.
 */
namespace Blueline.Platform.Cloud;

/// <summary>The results that all users count up together: for one live event, for a group or for a whole type.</summary>
public abstract class ResultCounters
{
    internal sealed class Totals : Dictionary<string, double>;

    readonly Document<Totals> totals;
    readonly string[] names;

    private protected ResultCounters(Document<Totals> totals, string key, string[] names)
    {
        this.totals = totals;
        this.names = names;
        Key = key;
    }

    /// <summary>What its totals are stored under.</summary>
    internal string Key { get; }

    private protected virtual bool IsCounting => true;

    [Export("nbCloudLiveEvent_isResultAttributeValid"), Export("nbCloudLiveEventGroup_isGroupResultAttributeValid")]
    [Export("nbCloudLiveEventType_isGlobalResultAttributeValid")]
    public bool HasResult(string name) => names.Contains(name);

    [Export("nbCloudLiveEvent_getResultAttributeValue"), Export("nbCloudLiveEventGroup_getGroupResultAttributeValue")]
    [Export("nbCloudLiveEventType_getGlobalResultAttributeValue")]
    public double Result(string name) => totals.Value.GetValueOrDefault(KeyOf(name));

    [Export("nbCloudLiveEvent_incrementResultAttribute"), Export("nbCloudLiveEventGroup_incrementGroupResultAttribute")]
    [Export("nbCloudLiveEventType_incrementGlobalResultAttribute")]
    public bool Count(string name, double amount)
    {
        // A name without a total starts from 0. The sum is tested before it is stored, so an
        // infinite or NaN amount leaves the old total as it was; negative amounts are accepted.
        double total = Result(name) + amount;
        if (!IsCounting || !HasResult(name) || !double.IsFinite(total)) return false;
        totals.Edit()[KeyOf(name)] = total;
        return true;
    }

    /// <summary>
    /// With the key "cup" and the name "wins", the total is stored under "cup: wins".
    /// </summary>
    string KeyOf(string name) => $"{Key}: {name}";
}
