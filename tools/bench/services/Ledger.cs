using Nimbar.Cloud.CloudSaveData;

namespace Blueline.Bench;

/// <summary>A record that counts purchases, and repeats the count throughout, so that half a record would show.</summary>
[Serializable]
sealed class Ledger : IDataObject
{
    const string Identifier = "ledger";

    int[] pages = [];

    public static Ledger Current => DataObjectManager.GetOrCreateFullyManagedDataObject<Ledger>(Identifier)!;

    public int Purchases => pages.FirstOrDefault();
    public bool IsWhole => pages.All(page => page == Purchases);

    public static void Save(int purchases, int bytes)
    {
        Current.pages = [.. Enumerable.Repeat(purchases, bytes / sizeof(int))];
        var status = DataObjectManager.SetModifiedFullyManagedDataObject<Ledger>(Identifier);
        if (status != 0) throw new InvalidOperationException($"Saving answered {status}.");
    }

    public void InitialiseToDefaults(object? parentObject) { }
}
