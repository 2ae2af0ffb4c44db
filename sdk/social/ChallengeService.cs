using static Nimbar.Native.Social.Services.ChallengeService;

namespace Nimbar.Social.Services;

/// <summary>Invites friends to play.</summary>
public sealed class ChallengeService(SocialService.ServiceType serviceType)
    : SocialService(serviceType, nbSocialChallenge_getSocialChallenge((int)serviceType))
{
    public void SendInviteToFriends(string? message, string? title) => nbSocialChallenge_sendInviteToFriends(Ptr, message, title);
}
