using Nimbar.Identity;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The choice of a test account, which may come up over any screen.</summary>
static class TestAccountScreen
{
    static readonly Vector2 AccountSize = new(220, 58), LargestList = new(480, 230);

    public static SceneObject Build()
    {
        var accounts = Grid(AccountSize, Gap.Medium).Padded(Gap.Small);
        var list = Scrolling(accounts).High(LargestList.Y);
        var known = Column(Gap.Tiny, Label(Term("TestAccount/Choose"), color: Sky), list);
        var dialog = Dialog("",
            Label("", TextSize.Body, Steel).Wrapping().Take(out Text message),
            known,
            Row(Gap.Small,
                Field(Term("TestAccount/NewName"), TestAccounts.LongestName, TextSize.Body).Growing().Take(out TextField name),
                PushButton(Term("TestAccount/Use"), Green, size: TextSize.Body).Wide(120).Take(out Button use)),
            PushButton(Term("TestAccount/Cancel"), Blue).Take(out Button cancel))
            .Take(out Text title);
        return Screen("Test accounts", ScreenOrder.Platform, dialog.StartingAt(name).Inactive(), new TestAccountDialog
        {
            Panel = dialog, Accounts = accounts, AccountList = list, LargestList = LargestList, KnownContent = known,
            Title = title, Message = message, NewName = name, UseNewName = use, Cancel = cancel,
            AccountTemplate = new(() => PushButton("", Gold, size: TextSize.Body)),
        });
    }
}
