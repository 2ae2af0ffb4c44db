using Nimbar.Types;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Social.Services.SocialService;
using static Nimbar.Social.SocialServices;

namespace Nimbar.Social.Services;

/// <summary>One kind of service of one social platform. All kinds of a platform share its sign-in.</summary>
public abstract class SocialService(SocialService.ServiceType serviceType, nint ptr) : NBObject(ptr, releaseOnFinalize: false)
{
    public enum ServiceType { Null, GameCenter, GooglePlayServices, Gree, AmazonGameCircle, Facebook, Twitter, Local }
    public enum AuthenticationStatus { NotAuthenticated, Authenticating, Authenticated }

    /// <summary>Changes are reported, to each service's own listeners too, from the first use of this class on.</summary>
    public sealed class ClassEvents
    {
        public readonly Event<SocialService, AuthenticationStatus> OnAuthenticationStatusChange = new();

        public ClassEvents() => RegisterEvent<int, int>(EventID.Social_OnSocialServiceAuthChange,
            (type, status) => TellEveryKind((ServiceType)type, (AuthenticationStatus)status));

        public void AuthenticationStateChange(SocialService? socialService, AuthenticationStatus authenticationStatus)
        {
            if (socialService is null) return;
            socialService.OnAuthenticationStatusChange.Raise(authenticationStatus);
            OnAuthenticationStatusChange.Raise(socialService, authenticationStatus);
        }

        void TellEveryKind(ServiceType type, AuthenticationStatus status)
        {
            SocialService?[] kinds =
            [
                GetChallengeService(type), GetDemographicsService(type), GetFriendsService(type),
                GetPostingService(type), GetScoresService(type), GetVoiceChatService(type),
            ];
            foreach (var service in kinds) AuthenticationStateChange(service, status);
        }
    }

    public static ClassEvents Events => World.Shared<ClassEvents>();

    public readonly Event<AuthenticationStatus> OnAuthenticationStatusChange = new();

    public ServiceType Service => serviceType;
    public bool IsAuthenticated => AuthenticationState == AuthenticationStatus.Authenticated;
    public string? HashedUserID => nmSocialServices_getHashedUserIDR((int)Service);
    public string? DisplayName => nmSocialServices_getDisplayNameR((int)Service);

    public AuthenticationStatus AuthenticationState =>
        (AuthenticationStatus)nmSocialServices_getAuthenticationState((int)Service);

    public void Authenticate(bool userInitiated) => nmSocialServices_authenticateForService((int)Service, userInitiated);
    public void Unauthenticate() => nmSocialServices_unauthenticateForService((int)Service);
}

/// <summary>What a platform knows about its users; no library offers it, so it is never handed out.</summary>
public sealed class DemographicsService(SocialService.ServiceType serviceType) : SocialService(serviceType, ptr: 0);

/// <summary>Talking to other players; no library offers it, so it is never handed out.</summary>
public sealed class VoiceChatService(SocialService.ServiceType serviceType) : SocialService(serviceType, ptr: 0);
