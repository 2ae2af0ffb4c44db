using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Cloud.LiveEvents.LiveEventManager;

namespace Nimbar.Cloud.LiveEvents;

/// <summary>Finds the types of timed live events by name; an unknown name is an <see cref="ArgumentException"/>.</summary>
public static class LiveEventManager
{
    sealed class Caches
    {
        public readonly ObjectStringDictionaryCache<LiveEventType> DictionaryCache = new();
    }

    public static LiveEventType GetLiveEventType(string typeName) =>
        World.Shared<Caches>().DictionaryCache.GetOrSetCachedObject(typeName, Find)!;

    static LiveEventType Find(string typeName) =>
        new LiveEventType(cloudServices_getLiveEventType(typeName), releaseOnFinalize: false)
            .SafeNull(Exceptions.CreateThrowBadIDExceptionAction(nameof(typeName), typeName))!;
}
