using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Economy.TestStoreQuestion;

namespace Nimbar.Economy;

/// <summary>The local platform has no window, so its test store has the game ask the player about a purchase.</summary>
public sealed class TestStoreQuestion
{
    readonly Event<InAppPurchase?> changed = new();

    public TestStoreQuestion() =>
        RegisterEvent<nint>(EventID.Local_OnPurchaseQuestion, ptr => changed.Raise(InAppPurchase.GetOrAddInAppPurchase(ptr)));

    /// <summary>With the purchase to ask about, or with none when the question is over.</summary>
    public static Event<InAppPurchase?> OnChanged => World.Shared<TestStoreQuestion>().changed;

    /// <summary>What the player can spend in the test store, in cents; none where it asks for nothing.</summary>
    public static Currency? PlayMoney => CurrencyCollection.GetOrSetCurrency(local_getPlayMoney());

    public static void Answer(bool buy) => local_answerPurchaseQuestion(buy);
}
