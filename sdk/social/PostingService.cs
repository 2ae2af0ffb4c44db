using static Nimbar.Native.Social.Services.PostingService;

namespace Nimbar.Social.Services;

/// <summary>Publishes links and screenshots.</summary>
public sealed class PostingService(SocialService.ServiceType serviceType)
    : SocialService(serviceType, nbSocialPosting_getSocialPosting((int)serviceType))
{
    public bool CanTakeScreenshots => nbSocialPosting_canTakeScreenshots(Ptr);

    public void Publish(string? name, string? link, string? caption, string? pictureURL, string? description) =>
        nbSocialPosting_publish(Ptr, name, link, caption, pictureURL, description);

    public void CaptureScreenshot() => nbSocialPosting_captureScreenshot(Ptr);
    public void PublishScreenshot(string? comment) => nbSocialPosting_publishScreenshot(Ptr, comment);
}
