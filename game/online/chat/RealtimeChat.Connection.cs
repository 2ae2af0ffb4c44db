using System.Net.WebSockets;
using System.Text;
using TollmarkThreading;

namespace ZazovaZido;

// The connection lives on threads of its own, which hand lines and news to the main one. It is opened once.
public sealed partial class RealtimeChat
{
    /// <summary>In bytes. What is longer is no chat, and is dropped.</summary>
    const int LongestMessage = 16 * 1024;

    /// <summary>The gateway, as "wss://HOST/live".</summary>
    public string ConnectionString = "";

    readonly CancellationTokenSource leaving = new();
    ClientWebSocket? _wsConnection;
    Task sending = Task.CompletedTask;
    volatile bool _connected, _perminentFailure;

    public bool IsConnected => _connected;

    /// <summary>The connection was lost, closed or never made, and there won't be another.</summary>
    public bool HasFailed => _perminentFailure;

    public void Connect()
    {
        if (_wsConnection is not null || ConnectionString == "") return;
        var socket = new ClientWebSocket();
        _wsConnection = socket;
        Task.Run(() => Converse(socket));
    }

    /// <summary>The gateway answers by closing its side.</summary>
    public void Disconnect()
    {
        if (!IsConnected) return;
        _connected = false;
        SendNext(socket => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, leaving.Token));
    }

    protected override void Destroyed() => leaving.Cancel();

    void Send(string text) => SendNext(socket =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, leaving.Token));

    /// <summary>A socket sends one thing at a time.</summary>
    void SendNext(Func<ClientWebSocket, Task> send)
    {
        sending = After(sending);

        async Task After(Task earlier)
        {
            await earlier;
            try { await send(_wsConnection!); }
            catch (Exception fault) when (fault is WebSocketException or OperationCanceledException)
            {
                // Whoever listens at the broken connection reports it.
            }
        }
    }

    async Task Converse(ClientWebSocket socket)
    {
        try
        {
            await socket.ConnectAsync(new(ConnectionString), leaving.Token);
            OnOpened();
            await HearOut(socket);
            OnClosed(socket.CloseStatusDescription);
            if (socket.State == WebSocketState.CloseReceived)
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, leaving.Token);
        }
        catch (OperationCanceledException)
        {
            // The game has left.
        }
        catch (Exception fault)
        {
            // Also what is wrong with the address: nobody waits for this task.
            OnError(fault.Message);
        }
        finally
        {
            socket.Dispose();
        }
    }

    async Task HearOut(ClientWebSocket socket)
    {
        var message = new byte[LongestMessage];
        int length = 0;
        bool isTooLong = false;
        while (true)
        {
            var part = await socket.ReceiveAsync(message.AsMemory(length), leaving.Token);
            if (part.MessageType == WebSocketMessageType.Close) return;
            length += part.Count;
            if (!part.EndOfMessage)
            {
                if (length < LongestMessage) continue;
                isTooLong = true;
            }
            else if (isTooLong)
            {
                isTooLong = false;
                Report(Log.Warning, $"A chat message of over {LongestMessage} bytes was dropped.");
            }
            else OnMessage(Encoding.UTF8.GetString(message, 0, length));
            length = 0;
        }
    }

    void OnOpened()
    {
        _connected = true;
        Report(Log.Info, "Websocket connection opened!");
    }

    void OnClosed(string? reason)
    {
        _perminentFailure = true;
        _connected = false;
        Report(Log.Info, "Websocket connection closed! " + reason);
    }

    void OnError(string error)
    {
        _perminentFailure = true;
        _connected = false;
        Report(Log.Error, "Websocket connection error! " + error);
    }

    void OnMessage(string text)
    {
        if (Parse(text) is { } sent)
            _localMessagesRecieved.Enqueue(new(sent.UserID ?? "", sent.UserName ?? "", sent.Message ?? ""));
        Report(Log.Info, "Websocket received " + text);
    }

    void Report(Action<string> log, string news) => ThreadSafeInvoker.SafeInvoke(() =>
    {
        if (Instance == this) log(news);
    });
}
