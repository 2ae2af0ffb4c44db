/*
 * Replaces three sections of a catalogue with copies in which an id such as box_{tier} becomes
 * box_a and box_b, when the series tier lists a and b. Ids without a brace pass through unchanged,
 * and two entries that end up with one id are a fault.
 */
namespace Blueline.Platform.Economy;

/// <summary>Writes out the entries that a catalogue states once for a whole series of names.</summary>
static class CatalogueSeries
{
    public static void Expand(Catalogue catalogue)
    {
        var series = catalogue.Series;
        // The currencies and items of a series share one entry object; an exchange is copied
        // because its Gives may hold the placeholder too.
        catalogue.Currencies = Expand(series, catalogue.Currencies, nameof(Catalogue.Currencies), (entry, _) => entry);
        catalogue.Items = Expand(series, catalogue.Items, nameof(Catalogue.Items), (entry, _) => entry);
        catalogue.Exchanges = Expand(series, catalogue.Exchanges, nameof(Catalogue.Exchanges),
            (entry, fill) => entry with { Gives = fill(entry.Gives) });
    }

    static Dictionary<string, T> Expand<T>(Dictionary<string, List<string>> series, Dictionary<string, T> entries,
        string section, Func<T, Func<string, string>, T> copy)
    {
        Dictionary<string, T> expanded = [];
        foreach (var (id, entry) in entries)
        {
            if (entry is null || !id.Contains('{'))
            {
                Add(id, entry);
                continue;
            }
            // Without a match this is the default pair, whose null list of names the next line
            // reports.
            var (list, names) = series.FirstOrDefault(candidate => id.Contains($"{{{candidate.Key}}}"));
            if (names is null) throw Tables.Fault(Catalogue.TableName, $"{section}.{id}", "names no known series");
            foreach (string name in names)
            {
                string Fill(string text) => text.Replace($"{{{list}}}", name);
                Add(Fill(id), copy(entry, Fill));
            }
        }
        return expanded;

        void Add(string id, T entry)
        {
            if (!expanded.TryAdd(id, entry)) throw Tables.Fault(Catalogue.TableName, $"{section}.{id}", "is there twice");
        }
    }
}
