namespace ZazovaZido;

/// <summary>The window of the chat: what has been said, and a field for the player's own line.</summary>
public sealed class ChatBoxUI : Component
{
    const string LineFormat = "{0}: {1}";

    public required SceneObject MessagesContentPanel;
    public required TextField ChatMessageInputField;

    /// <summary>A line, which holds a text.</summary>
    public Template? ChatMessageTemplate;

    /// <summary>The back key is this window's before it is a menu's.</summary>
    protected override StepOrder Order => StepOrder.Services;

    public void OnInputFieldEditEnd(string text)
    {
        // The editing also ends when the player thinks better of it.
        if (string.IsNullOrWhiteSpace(text)) return;
        AddNewMessage(Localisation.Get("Chat/Me"), text);
        RealtimeChat.Instance?.SendChatMessage(text);
        ChatMessageInputField.Value = "";
    }

    public void OnMessageRecieved(RealtimeChat.LocalQueuedMessage message) => AddNewMessage(message.UserName, message.Message);

    public void AddNewMessage(string userName, string message)
    {
        if (ChatMessageTemplate is null) return;
        var line = ChatMessageTemplate.Copy(MessagesContentPanel);
        line.Below<Text>()!.Value = string.Format(null, LineFormat, userName, message);
        ScrollView.Reveal(line.Rect);
    }

    public void OnCloseButtonClick() => Owner.SetActive(false);

    protected override void Created()
    {
        Listen(RealtimeChat.OnNewMessageRecievedEvent, OnMessageRecieved);
        Listen(ChatMessageInputField.OnEndEdit, OnInputFieldEditEnd);
    }

    protected override void Step()
    {
        if (BackKey.Take()) OnCloseButtonClick();
    }
}
