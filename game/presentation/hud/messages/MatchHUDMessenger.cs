namespace ZazovaZido;

/// <summary>
/// Shows messages one after another, each on the handler below it whose object is named like the message's type.
/// </summary>
public sealed class MatchHUDMessenger : MatchHUDPanel
{
    public required MatchHUDMessageHandler DefaultHandler;

    readonly Queue<MatchHUDMessage> waiting = [];
    readonly Dictionary<string, MatchHUDMessageHandler> handlers = [];
    SceneObject? showing;

    public bool IsShowing(string messageType) => showing?.Name == messageType;

    public void ShowMessage(MatchHUDMessage message)
    {
        waiting.Enqueue(message);
        if (showing is not null) return;
        Show();
        Run(ShowWaiting());
    }

    public void HideAllMessages()
    {
        if (showing is null) return;
        waiting.Clear();
        showing.SetActive(false);
        showing = null;
        // This also ends the routine.
        Hide();
    }

    protected override void Connect()
    {
        Listen(Match.OnClearMessages, HideAllMessages);
        // The next taker's turn isn't the last one's goal.
        OnEnter(StatePaths.ShootoutSkateOn, HideAllMessages);
        foreach (var handler in Owner.AllBelow<MatchHUDMessageHandler>(includeInactive: true))
            handlers[handler.Owner.Name] = handler;
    }

    IEnumerator<Wait> ShowWaiting()
    {
        while (waiting.TryDequeue(out var message))
        {
            var handler = handlers.GetValueOrDefault(message.MessageType, DefaultHandler);
            showing = handler.Owner;
            handler.SetupForMessage(message);
            showing.SetActive(true);
            yield return Wait.Seconds(message.Duration);
            showing.SetActive(false);
        }
        HideAllMessages();
    }
}
