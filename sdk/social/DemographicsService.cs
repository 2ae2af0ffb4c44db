namespace Nimbar.Social.Services;

/// <summary>What a platform knows about its users; no library offers it, so it is never handed out.</summary>
public sealed class DemographicsService(SocialService.ServiceType serviceType) : SocialService(serviceType, ptr: 0);
