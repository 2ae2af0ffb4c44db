/*
 * Runs one inbox per user, in which a message is sent, announced, read and at last gone. Send
 * writes into the receiver's inbox, and AnnounceNews, run for the current user, clears out what is
 * gone and raises an event for each message not yet announced. Lookups, reading and removal go
 * through All, which hides gone messages even before they are cleared out. A message type can
 * carry a bundle of rewards, which MarkAsRead gives.
 */
using Blueline.Platform.Economy;

namespace Blueline.Platform.Cloud;

/// <summary>Messages between the users of this computer. Each is pending until it is read, and gone when it expires.</summary>
public sealed class Messages
{
    internal sealed class Inbox
    {
        public List<Message> Messages { get; set; } = [];
    }

    const int UndeliveredCode = 1;

    readonly LocalPlatform platform;
    readonly Machine machine;
    readonly Friends friends;
    readonly PerUser<Inbox> inboxes;
    readonly Dictionary<string, Bundle?> bundles;

    internal Messages(LocalPlatform platform, Friends friends, CloudTable table)
    {
        this.platform = platform;
        this.friends = friends;
        machine = platform.Machine;
        inboxes = machine.PerUser("messages", CloudJson.Default.Inbox);
        // Each type's bundle is resolved once, here. One that the catalogue lacks is kept as null,
        // so that the check below can name its type.
        bundles = table.MessageBundles.ToDictionary(entry => entry.Key, entry => platform.Shop.Rewards.FindBundle(entry.Value));
        foreach (var (type, bundle) in bundles)
            CloudTable.Expect(bundle is not null, $"{nameof(table.MessageBundles)}.{type}", "is no bundle of the catalogue");
    }

    [Export("cloudServices_getMessagesR")]
    public IEnumerable<Message> All => inboxes.Value.Messages.Where(message => !IsGone(message));

    [Export("cloudServices_hasPendingUserMessages")]
    public bool HasPending => All.Any(message => !message.IsRead);

    [Export("cloudServices_getMessagesOfTypeR")]
    public IEnumerable<Message> OfType(string type) => All.Where(message => message.Type == type);

    [Export("cloudServices_hasPendingUserMessagesOfType")]
    public bool HasPendingOfType(string type) => OfType(type).Any(message => !message.IsRead);

    /// <summary>
    /// Null for a type that the table gives no bundle.
    /// </summary>
    [Export("nbCloudUserMessage_getRewardBundle")]
    public Bundle? BundleOf(Message message) => bundles.GetValueOrDefault(message.Type);

    /// <param name="pushMessageID">Unused: the receiver hears of the message when they next play.</param>
    /// <param name="overwrite">Replaces the sender's earlier messages of this type.</param>
    [Export("cloudServices_sendMessageToUser")]
    public void Send(string userID, string type, string payload, long lifetime, string? pushMessageID, bool overwrite)
    {
        var me = machine.Users.Current;
        if (machine.Steering.Offline || machine.Users.Find(userID) is not { } receiver)
        {
            platform.Events.Cloud_OnError(UndeliveredCode, "The message could not be delivered.");
            return;
        }
        var inbox = inboxes.Edit(receiver).Messages;
        // Removes read and unread ones alike, before the new one goes in; messages of this type
        // from other senders stay.
        if (overwrite) inbox.RemoveAll(message => message.Type == type && message.SenderID == me.Id);
        // One reading of the clock serves both times: a message sent at 1000 with a lifetime of 60
        // is gone from 1060 on.
        long now = machine.Clock.Now;
        inbox.Add(new()
        {
            ID = Guid.NewGuid().ToString("N"),
            Type = type,
            Payload = payload,
            SenderID = me.Id,
            SenderName = me.ShownName,
            Sent = now,
            Expires = now + lifetime,
        });
        // A message to oneself is announced now; other receivers hear of theirs when AnnounceNews
        // runs for them.
        if (receiver == me) AnnounceNews();
    }

    [Export("cloudServices_sendMessageToFriends")]
    public void SendToFriends(string type, string payload, long lifetime, string? pushMessageID, bool overwrite)
    {
        foreach (var friend in friends.All) Send(friend.Id, type, payload, lifetime, pushMessageID, overwrite);
    }

    /// <summary>The first reading gives the message's bundle.</summary>
    [Export("nbCloudUserMessage_markMessageAsRead")]
    public bool MarkAsRead(Message message)
    {
        if (!All.Contains(message)) return false;
        // Tested before the flag is set below, so reading again returns true but gives nothing
        // more.
        if (!message.IsRead) BundleOf(message)?.Give();
        inboxes.Edit();
        message.IsRead = true;
        return true;
    }

    [Export("nbCloudUserMessage_removeMessage")]
    public bool Remove(Message message)
    {
        if (!All.Contains(message)) return false;
        inboxes.Edit();
        // The message only gets a flag here and leaves the list in AnnounceNews. Removing an
        // unread one gives no bundle.
        message.IsRemoved = true;
        return true;
    }

    internal void AnnounceNews()
    {
        if (inboxes.Value.Messages.Count == 0) return;
        // Comes first, so a message that expired or was removed before its announcement raises no
        // event.
        inboxes.Edit().Messages.RemoveAll(IsGone);
        foreach (var message in All.Where(message => !message.IsAnnounced))
        {
            message.IsAnnounced = true;
            platform.Events.Cloud_OnUserMessageReceived(message);
        }
    }

    bool IsGone(Message message) => message.IsRemoved || message.Expires <= machine.Clock.Now;
}
