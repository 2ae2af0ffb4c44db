namespace ZazovaZido;

/// <summary>A lowest and a highest value; nothing keeps them in that order.</summary>
public class MinMaxRange<T>(T minimumValue, T maximumValue) where T : INumber<T>
{
    public T MinimumValue { get; init; } = minimumValue;
    public T MaximumValue { get; init; } = maximumValue;

    public T ClampValue(T value) => value < MinimumValue ? MinimumValue : value > MaximumValue ? MaximumValue : value;
    public bool ContainsValue(T value) => MinimumValue <= value && value <= MaximumValue;
}
