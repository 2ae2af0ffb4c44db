namespace TollmarkGameControls;

/// <summary>The one rule for the bounds of hold times, lengths and speeds.</summary>
static class Limits
{
    /// <summary>The maximum itself is out; one that is not above the minimum is no bound at all.</summary>
    public static bool IsWithin(this float value, float minimum, float maximum) =>
        value >= minimum && (maximum <= minimum || value < maximum);
}
