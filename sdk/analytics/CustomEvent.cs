/*
 * Gathers named values and, on SendEvent, copies them into a native dictionary that is made for
 * that one sending. The values stay here afterwards, so the next sending repeats them unless they
 * are overwritten or cleared.
 */
using static Nimbar.Native.Analytics.CustomEvent;

namespace Nimbar.Analytics;

/// <summary>A report with named values, which can be filled and sent again and again.</summary>
public sealed class CustomEvent(string eventName)
{
    readonly OrderedDictionary<string, object?> attributes = [];

    public void AddAttribute(string attributeName, int value) => attributes[attributeName] = value;
    public void AddAttribute(string attributeName, float value) => attributes[attributeName] = value;

    /// <summary>A value of null is not sent.</summary>
    public void AddAttribute(string attributeName, string? value) => attributes[attributeName] = value;

    /// <summary>
    /// The cast only unboxes, so T must be the type that was added: 3 stored as an int and read as
    /// a float throws InvalidCastException. A missing name and a stored null both give the default.
    /// </summary>
    public T? GetAttribute<T>(string attributeName) =>
        attributes.GetValueOrDefault(attributeName) is { } value ? (T)value : default;

    public void ClearAttributes() => attributes.Clear();

    public void SendEvent(Beaconry.MessageUrgencyLevel urgencyLevel)
    {
        nint dictionary = nmBeaconry_createEventDictionaryR(attributes.Count);
        foreach (var (name, value) in attributes)
        {
            // A null matches no type pattern and so is passed over.
            switch (value)
            {
                case int whole: nmBeaconry_addAttributeInteger(dictionary, name, whole); break;
                case float real: nmBeaconry_addAttributeFloat(dictionary, name, real); break;
                case string text: nmBeaconry_addAttributeString(dictionary, name, text); break;
            }
        }
        // The library takes the dictionary over.
        nmBeaconry_sendEventDictionary(dictionary, eventName, (int)urgencyLevel);
    }
}
