using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using static ZazovaZido.RealtimeChat;

namespace Blueline.Tests;

public sealed class ChatTests : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly TcpListener server = new(IPAddress.Loopback, 0);
    readonly List<string> log = [];
    readonly List<LocalQueuedMessage> heard = [];

    public ChatTests()
    {
        Play.NewWorld();
        World.Current.Strict = false;
        World.Current.OnLogged.Add(this, line =>
        {
            if (line.Text.Contains("Websocket") || line.Text.Contains("chat")) log.Add($"{line.Level}: {line.Text}");
        });
        OnNewMessageRecievedEvent.Add(this, heard.Add);
        server.Start();
    }

    static RealtimeChat Chat => RealtimeChat.Instance!;

    public void Dispose() => server.Dispose();

    [Fact]
    public void LinesGoBothWaysAndWhatIsNoLineIsDroppedWithAWord()
    {
        using var gateway = Open();
        Chat.SendChatMessage("Hello <b>\"all\"</b>");
        Chat.SendChatMessage("Ready?");
        Assert.Matches("""^{"action":"onMessage","userid":"\w+","username":.*,"message":"Hello .*"}$""", Receive(gateway));
        Assert.Contains("Ready?", Receive(gateway));

        int before = log.Count;
        Send(gateway, "<html>");
        Send(gateway, "null");
        Send(gateway, $$"""{"message":"{{new string('a', 1024 * 1024)}}"}""");
        Send(gateway, """{"action":"onMessage","userid":"u7","username":"Big <i>Sven</i>","message":"Yes!"}""");

        // The connection reports from its own thread, and its words may come a frame after the line.
        Until(() => heard.Count > 0 && log.Count >= before + 4);
        Assert.Equal([new("u7", "Big <i>Sven</i>", "Yes!")], heard);
        Assert.Equal(before + 4, log.Count);
        Assert.All(log, line => Assert.InRange(line.Length, 1, 200));
        Assert.True(Chat.IsConnected);
    }

    [Theory]
    [InlineData("the gateway closes", "Info: Websocket connection closed! Good night")]
    [InlineData("the game closes", "Info: Websocket connection closed! ")]
    [InlineData("the line breaks", "Error: Websocket connection error! ")]
    public void AClosedOrBrokenConnectionIsReportedOnceAndStaysClosed(string how, string expected)
    {
        using var gateway = Open();
        log.Clear();
        if (how == "the line breaks") gateway.Abort();
        else if (how == "the game closes")
        {
            Chat.Disconnect();
            Assert.Equal("", Receive(gateway));
            Wait(gateway.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));
        }
        else Wait(gateway.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "Good night", default));
        Until(() => log.Count > 0);

        Chat.SendChatMessage("Anybody?");
        Chat.Connect();
        World.Current.Step();
        Assert.StartsWith(expected, Assert.Single(log));
        Assert.Equal((false, true), (Chat.IsConnected, Chat.HasFailed));
    }

    [Theory, InlineData(null), InlineData("the gateway")]
    public void AGatewayThatIsNotThereIsAnErrorAndTheGameGoesOn(string? address)
    {
        server.Stop();
        Connect(address);
        Until(() => Chat.HasFailed && log.Count > 0);
        Assert.StartsWith("Error: Websocket connection error! ", Assert.Single(log));
    }

    [Fact]
    public void TheWindowShowsOwnLinesWithoutAConnectionAndOthersWithTheirTags()
    {
        World.Spawn(UiBuilding.Screen("Page", 0, ChatScreen.Build()));
        Hands.Click(Localisation.Get("Chat/Title"));
        Hands.Tap(Key.Enter);
        Input.Feed.Type("Hi {0}!");
        Hands.Tap(Key.Enter);
        OnNewMessageRecievedEvent.Raise(new("u7", "<i>Sven</i>", "<color=red>Hi"));
        var lines = World.Find<ChatBoxUI>()!.MessagesContentPanel.AllBelow<Text>();
        Assert.Equal(
            [("me: Hi {0}!", false), ("<i>Sven</i>: <color=red>Hi", false)], lines.Select(line => (line.Value, line.Rich)));

        Hands.Tap(Key.Enter);
        Input.Feed.Type("On second thoughts");
        Hands.Tap(Key.Escape, Key.Escape);
        Assert.DoesNotContain("me: Hi {0}!", Hands.Shown);
    }

    static void Wait(Task task) => Assert.True(task.Wait(Patience));

    static void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        World.Current.Step();
        return condition();
    }, Patience));

    static void Send(WebSocket gateway, string text) => Wait(
        gateway.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, default));

    static string Receive(WebSocket gateway)
    {
        var buffer = new byte[1024];
        var received = gateway.ReceiveAsync(buffer, default);
        Wait(received);
        return Encoding.UTF8.GetString(buffer, 0, received.Result.Count);
    }

    void Connect(string? address = null)
    {
        Chat.ConnectionString = address ?? $"ws://{server.LocalEndpoint}/live";
        log.Clear();
        Chat.Connect();
    }

    /// <summary>The gateway's end of a new connection.</summary>
    WebSocket Open()
    {
        Connect();
        var stream = server.AcceptTcpClient().GetStream();
        var reader = new StreamReader(stream);
        Assert.Equal("GET /live HTTP/1.1", reader.ReadLine());
        string key = "";
        while (reader.ReadLine() is { Length: > 0 } header)
            if (header.StartsWith("Sec-WebSocket-Key: ", StringComparison.OrdinalIgnoreCase)) key = header.Split(' ')[1];
        string accepted = Convert.ToBase64String(
            SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        stream.Write(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Accept: {accepted}\r\n\r\n"));
        var gateway = WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
        Until(() => Chat.IsConnected && log.Count > 0);
        return gateway;
    }
}
