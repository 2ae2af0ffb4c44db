namespace Nimbar.Social.Services;

/// <summary>Talking to other players; no library offers it, so it is never handed out.</summary>
public sealed class VoiceChatService(SocialService.ServiceType serviceType) : SocialService(serviceType, ptr: 0);
