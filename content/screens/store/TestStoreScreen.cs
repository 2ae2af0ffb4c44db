/*
 * Lays out a purchase question as a hidden dialog and hands its texts, buttons and colours to a
 * TestStoreDialog, which gets all it works on from here.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The test store's question, which may come up over any screen.</summary>
static class TestStoreScreen
{
    public static SceneObject Build()
    {
        // Goods, price and purse start as empty text; each Take passes out the part that the
        // TestStoreDialog below needs.
        var dialog = Dialog(Term("TestStore/Title"),
            Headline("", TextSize.Heading).Take(out Text goods),
            Headline("", TextSize.Heading, Gold).Take(out Text price),
            Label("").Wrapping().Take(out Text purse),
            Label(Term("TestStore/NoMoney"), TextSize.Body, Steel).Wrapping(),
            Row(Gap.Large,
                PushButton(Term("TestStore/Cancel"), Blue).Growing().Take(out Button cancel),
                PushButton(Term("TestStore/Buy"), Gold).Growing().Take(out Button buy)));

        // Only the dialog starts inactive: the TestStoreDialog sits beside it on the screen, not
        // inside it, so hiding the panel does not switch it off too.
        return Screen("Test store", ScreenOrder.Platform, dialog.StartingAt(cancel).Inactive(),
            new TestStoreDialog
            {
                Panel = dialog, Goods = goods, Price = price, Purse = purse, Buy = buy, Cancel = cancel,
                AffordableColour = Gold, BeyondPurseColour = Red,
            });
    }
}
