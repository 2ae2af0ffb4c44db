using System.Collections;
using Nimbar.Helpers;

namespace Nimbar.Cloud.LiveEvents;

public sealed partial class LiveEventType
{
    public delegate int LiveEventCountDelegate(nint type);

    public delegate nint LiveEventGetDelegate(nint type, int index);

    /// <summary>One list of a type's events. Those that fail its condition leave it, and the others move up.</summary>
    public sealed class LiveEventCollection(
        nint type, LiveEventCountDelegate count, LiveEventGetDelegate get, Predicate<LiveEvent>? condition = null)
        : IEnumerable<LiveEvent?>
    {
        readonly ObjectListCache<LiveEvent> listCache = new();
        long lastUpdateFrame;

        public int EventCount => count(type);

        public LiveEvent? this[int index] => GetEvent(index);

        public LiveEvent? GetEvent(int index)
        {
            UpdateCollection();
            Exceptions.CheckIndex(nameof(index), index, EventCount);
            // With those before it: an event that was never fetched would leave without the others moving up.
            for (int slot = 0; slot < index; slot++) Fetch(slot);
            return Fetch(index);
        }

        /// <summary>Keeps the cached events in step with the platform's list; it looks once a frame at most.</summary>
        public void UpdateCollection()
        {
            if (condition is null || lastUpdateFrame == Time.Frame) return;
            for (int slot = listCache.Count - 1; slot >= 0; slot--)
            {
                if (listCache[slot] is { } cached && !condition(cached))
                    listCache.RemoveCachedObject(slot, shiftCachedObjects: true);
            }
            lastUpdateFrame = Time.Frame;
        }

        public IEnumerator<LiveEvent?> GetEnumerator()
        {
            UpdateCollection();
            int events = EventCount;
            for (int index = 0; index < events; index++) yield return GetEvent(index);
        }

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        LiveEvent? Fetch(int index) =>
            listCache.GetOrSetCachedObject(index, slot => LiveEvent.GetOrAddLiveEvent(get(type, slot)));
    }
}
