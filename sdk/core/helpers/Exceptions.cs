namespace Nimbar.Helpers;

/// <summary>The SDK's two complaints about arguments.</summary>
public static class Exceptions
{
    public static bool CheckForValidRange(string parameterName, int value, int minimum, int maximum)
    {
        if (value >= minimum && value <= maximum) return true;
        throw new ArgumentOutOfRangeException(parameterName, value,
            $"Value should be in the range {minimum} - {maximum} inclusive.");
    }

    /// <summary>Index 0 of an empty list passes: the library answers it with nothing.</summary>
    public static void CheckIndex(string parameterName, int index, int count) =>
        CheckForValidRange(parameterName, index, 0, Math.Max(0, count - 1));

    public static Action CreateThrowBadIDExceptionAction(string parameterName, string? value) =>
        () => throw new ArgumentException($"Object with ID {value} was not found.", parameterName);
}
