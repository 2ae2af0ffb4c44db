namespace ZazovaZido;

/// <summary>The last few seconds of named values, a sample of each for every frame.</summary>
public sealed class ValueGraph
{
    public const int valueHistory = 180;

    readonly Dictionary<string, float[]> histories = [];
    int _currentIndex;

    public IReadOnlyCollection<string> Keys => histories.Keys;

    public void SubmitValue(string key, float value)
    {
        if (!histories.TryGetValue(key, out var history))
        {
            history = histories[key] = new float[valueHistory];
            Array.Fill(history, float.NaN);
        }
        history[_currentIndex] = value;
    }

    /// <summary>Goes on to the next sample, which is NaN until it is submitted.</summary>
    public void Advance()
    {
        _currentIndex = (_currentIndex + 1) % valueHistory;
        foreach (var history in histories.Values) history[_currentIndex] = float.NaN;
    }

    /// <summary>The oldest sample has the index 0.</summary>
    public float GetValue(string key, int index) => histories[key][(_currentIndex + 1 + index) % valueHistory];
}
