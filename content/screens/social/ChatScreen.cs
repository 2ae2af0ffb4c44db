using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The chat's window, and the button that opens it. No menu offers them while nothing opens the connection.</summary>
public static class ChatScreen
{
    const float Width = 660, ListHeight = 330;
    const int LongestLine = 160;

    public static SceneObject Build()
    {
        var lines = Column(Gap.Small);
        var field = Field(Term("Chat/Hint"), LongestLine, TextSize.Body).Take(out TextField input);
        var box = new ChatBoxUI
        {
            MessagesContentPanel = lines, ChatMessageInputField = input, ChatMessageTemplate = new(Line),
        };
        var window = Popup(Term("Chat/Title"), Width, box.OnCloseButtonClick, Scrolling(lines).High(ListHeight), field)
            .StartingAt(input).With(box);
        var opener = new ChatButton { ChatPopup = window };
        return Box("Chat", new FocusScope(), opener,
            PushButton(Term("Chat/Title"), Blue, opener.OnButtonClick).Place(Anchor.BottomLeft, Gap.Large, Gap.Large, Auto, Auto),
            window.Inactive());
    }

    static SceneObject Line() =>
        Plate(Blue.Faded(0.35f), null, Label("", align: Anchor.Left).Wrapping().Inset(Gap.Medium, Gap.Small));
}
