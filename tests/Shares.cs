using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Blueline.Tests.Shares", "Blueline.Tests")]

namespace Blueline.Tests;

/// <summary>
/// A process holds one world at a time, so "./test" runs several, and TEST_SHARE ("2/4") leaves each its part of the classes.
/// </summary>
public sealed class Shares : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections)
    {
        var all = testCollections.OrderBy(collection => collection.DisplayName, StringComparer.Ordinal);
        if (Environment.GetEnvironmentVariable("TEST_SHARE")?.Split('/') is not [var share, var shares]) return all;
        return all.Where((_, place) => place % int.Parse(shares) == int.Parse(share) - 1);
    }
}
