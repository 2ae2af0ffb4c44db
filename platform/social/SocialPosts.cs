namespace Blueline.Platform;

/// <summary>Posts and invitations, which go no further than a journal.</summary>
public sealed class SocialPosts(LocalPlatform platform)
{
    public Journal Journal { get; } = new(platform.Machine, "posts");

    /// <summary>The platform cannot see the game's window.</summary>
    [Export("nbSocialPosting_canTakeScreenshots")]
    public bool CanTakeScreenshots => false;

    [Export("nbSocialPosting_captureScreenshot")]
    public void CaptureScreenshot() => platform.Log(LogLevel.Warning, "The local social service takes no screenshots.");

    [Export("nbSocialPosting_publishScreenshot")]
    public void PublishScreenshot(string? comment) => Note("posts", comment);

    [Export("nbSocialPosting_publish")]
    public void Publish(string? name, string? link, string? caption, string? pictureURL, string? description) =>
        Note("posts", name, link, caption, pictureURL, description);

    [Export("nbSocialChallenge_sendInviteToFriends")]
    public void Invite(string? message, string? title) => Note("invites", title, message);

    void Note(string deed, params string?[] texts) =>
        Journal.Note($"{platform.Machine.Users.Current.ShownName} {deed}: {string.Join(" | ", texts.OfType<string>())}");
}
