using System.Globalization;

namespace Blueline.Platform;

/// <summary>The named values of one custom event, gathered before it is sent.</summary>
public sealed class EventAttributes
{
    readonly OrderedDictionary<string, string> values = [];

    [Export("nmBeaconry_createEventDictionaryR")]
    public static EventAttributes Create(int capacity) => new();

    [Export("nmBeaconry_addAttributeInteger")]
    public void Add(string name, int value) => values[name] = value.ToString(CultureInfo.InvariantCulture);

    [Export("nmBeaconry_addAttributeFloat")]
    public void Add(string name, float value) => values[name] = value.ToString(CultureInfo.InvariantCulture);

    [Export("nmBeaconry_addAttributeString")]
    public void Add(string name, string value) => values[name] = $"\"{value}\"";

    public override string ToString() => string.Concat(values.Select(pair => $" {pair.Key}={pair.Value}"));
}
