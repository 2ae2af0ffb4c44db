namespace ZazovaZido;

/// <summary>Chance among lists.</summary>
public static class IEnumerableExtensions
{
    public static T PickRandom<T>(this IReadOnlyList<T> list) => list[Rng.Range(0, list.Count)];
}
