namespace Nimbar.Helpers;

/// <summary>Turns a count and a getter into a sequence.</summary>
static class Walk
{
    /// <summary>The count is read when the walk begins, and anew for every walk.</summary>
    public static IEnumerable<T> Over<T>(Func<int> count, Func<int, T> at)
    {
        int length = count();
        for (int i = 0; i < length; i++) yield return at(i);
    }
}
