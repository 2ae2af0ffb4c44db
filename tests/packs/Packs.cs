/*
 * Takes an already visible pack opening to its end: one Escape hurries it to Finished, and a last
 * one closes the screen.
 */
namespace Blueline.Tests;

/// <summary>Opens the pack that is on the screen, as a player does.</summary>
public static class Packs
{
    public static PackOpening Screen => Front.Find<PackOpening>();

    public static void Until(PackOpening.State state) => Play.Until(() => Screen.CurrentState == state, within: 6, $"{state}");

    public static void TearAndClose()
    {
        Assert.True(Screen.Owner.ActiveSelf);
        Front.Settle();
        // An open intro would take the Escape that is meant for the pack.
        if (Screen.ClubPackIntroPopup!.ActiveSelf) Hands.Tap(Key.Escape);
        Hands.Tap(Key.Escape);
        Until(PackOpening.State.Finished);
        Front.Settle();
        Hands.Tap(Key.Escape);
        Assert.False(Screen.Owner.ActiveSelf);
    }
}
