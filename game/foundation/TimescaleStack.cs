namespace ZazovaZido;

/// <summary>Owns the time scale: it is the product of named factors, so pause and slow motion never undo each other.</summary>
public static class TimescaleStack
{
    sealed class Factors : SortedList<string, float>
    {
        public Factors() : base(StringComparer.Ordinal) { }
    }

    static Factors Timescales => World.Shared<Factors>();

    public static void SetTimescale(string elementName, float timescale)
    {
        Timescales[elementName] = timescale;
        UpdateTimescale();
    }

    public static void UnsetTimescale(string elementName)
    {
        if (Timescales.Remove(elementName)) UpdateTimescale();
    }

    public static void ResetStack()
    {
        Timescales.Clear();
        UpdateTimescale();
    }

    public static void UpdateTimescale()
    {
        float product = 1;
        for (int i = 0; i < Timescales.Count; i++) product *= Timescales.GetValueAtIndex(i);
        Time.Scale = product;
    }
}
