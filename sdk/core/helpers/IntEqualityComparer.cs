namespace Nimbar.Helpers;

/// <summary>Compares the keys of the callback tables.</summary>
public sealed class IntEqualityComparer : IEqualityComparer<int>
{
    public bool Equals(int x, int y) => x == y;
    public int GetHashCode(int obj) => obj;
}
