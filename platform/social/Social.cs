using System.Security.Cryptography;
using System.Text;

namespace Blueline.Platform;

/// <summary>The one social service of this computer, whose members are its users, and their sign-in to it.</summary>
public sealed class Social
{
    public enum Status { SignedOut, SigningIn, SignedIn }

    internal sealed class Memory
    {
        /// <summary>None until there has been a sign-in.</summary>
        public bool? IsSignedIn { get; set; }
    }

    readonly LocalPlatform platform;
    readonly PerUser<Memory> memory;
    Status status;

    internal Social(LocalPlatform platform)
    {
        this.platform = platform;
        memory = platform.Machine.PerUser("sign-in", SocialJson.Default.Memory);
        Scores = new(platform);
        Friends = new(platform);
        Posts = new(platform);
        TakeOverSharedSignIn();
        platform.Machine.Users.Switched += FollowUser;
    }

    /// <summary>Asked for by the player. Nothing is earned or listed until he signs in again.</summary>
    public bool HasSignedOut => memory.Value.IsSignedIn == false;

    public SocialScores Scores { get; }
    public SocialFriends Friends { get; }
    public SocialPosts Posts { get; }

    [Export("nmSocialServices_getPrimaryScoresService")]
    public ServiceType PrimaryForScores => ServiceType.Local;

    [Export("nmSocialServices_getPrimaryChallengeService"), Export("nmSocialServices_getPrimaryDemographicsService")]
    [Export("nmSocialServices_getPrimaryFriendsService"), Export("nmSocialServices_getPrimaryPostingService")]
    [Export("nmSocialServices_getPrimaryVoiceChatService")]
    public ServiceType PrimaryForOthers => ServiceType.None;

    public static string HashOf(User user) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(user.Id)));

    [Export("nmSocialServices_initialise")]
    public void Initialise() => status = memory.Value.IsSignedIn == true ? Status.SignedIn : Status.SignedOut;

    [Export("nbSocialScores_getSocialScores")]
    public SocialScores? ScoresOf(ServiceType service) => service == ServiceType.Local ? Scores : null;

    [Export("nbSocialFriends_getSocialFriends")]
    public SocialFriends? FriendsOf(ServiceType service) => service == ServiceType.Local ? Friends : null;

    [Export("nbSocialPosting_getSocialPosting"), Export("nbSocialChallenge_getSocialChallenge")]
    public SocialPosts? PostsOf(ServiceType service) => service == ServiceType.Local ? Posts : null;

    [Export("nmSocialServices_getAuthenticationState")]
    public Status StatusAt(ServiceType service) => service == ServiceType.Local ? status : Status.SignedOut;

    [Export("nmSocialServices_getHashedUserIDR")]
    public string? HashedUserID(ServiceType service) => MemberOf(service) is { } user ? HashOf(user) : null;

    [Export("nmSocialServices_getDisplayNameR")]
    public string? DisplayName(ServiceType service) => MemberOf(service)?.ShownName;

    /// <summary>Somebody who has signed out is signed in again only when they ask for it.</summary>
    [Export("nmSocialServices_authenticateForService")]
    public void SignIn(ServiceType service, bool userInitiated)
    {
        if (service != ServiceType.Local || status != Status.SignedOut) return;
        if (HasSignedOut && !userInitiated) return;
        status = Status.SigningIn;
        platform.Machine.Later(() =>
        {
            if (status == Status.SigningIn) Become(Status.SignedIn);
        });
    }

    [Export("nmSocialServices_unauthenticateForService")]
    public void SignOut(ServiceType service)
    {
        if (StatusAt(service) != Status.SignedOut) Become(Status.SignedOut);
    }

    User? MemberOf(ServiceType service) => StatusAt(service) == Status.SignedIn ? platform.Machine.Users.Current : null;

    /// <summary>
    /// All users once had one sign-in together. Where there are several, nobody knows who signed out, and none of them is to lose
    /// his trophies for another's wish.
    /// </summary>
    void TakeOverSharedSignIn()
    {
        var shared = platform.Machine.PerMachine("sign-in", SocialJson.Default.Memory);
        if (shared.Value.IsSignedIn is not { } isSignedIn) return;
        if (platform.Machine.Users.All.Count == 1) memory.Edit().IsSignedIn = isSignedIn;
        shared.Edit().IsSignedIn = null;
    }

    /// <summary>The next user is signed in at once, unless he has signed out.</summary>
    void FollowUser()
    {
        var next = HasSignedOut ? Status.SignedOut : Status.SignedIn;
        if (status != next) Become(next);
    }

    void Become(Status next)
    {
        status = next;
        memory.Edit().IsSignedIn = next == Status.SignedIn;
        platform.Events.Social_OnSocialServiceAuthChange(ServiceType.Local, next);
    }
}
