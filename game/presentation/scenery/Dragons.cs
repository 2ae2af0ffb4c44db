/*
 * Copies every template once in Created, then in Step starts each rested dragon on the first free
 * path in the order of Paths, in a random direction. A path is taken while its CurrentDragon is
 * set.
 */
namespace ZazovaZido;

/// <summary>Makes a stadium's dragons, and sends each that has rested along a free path.</summary>
public sealed class Dragons : Component
{
    public required Template[] DragonPrefabs;
    public required DragonPath[] Paths;

    readonly List<Dragon> dragons = [];

    protected override void Created()
    {
        foreach (var template in DragonPrefabs)
        {
            var dragon = template.Copy(Owner).Get<Dragon>() ?? throw new ContentException("A dragon's template has no Dragon.");
            dragon.Setup(this);
            dragons.Add(dragon);
        }
    }

    protected override void Step()
    {
        foreach (var dragon in dragons)
        {
            if (dragon.Active || !dragon.CanActivate) continue;
            // With no path free for this dragon there is none for the rest of the list either.
            if (Array.Find(Paths, static path => path.CurrentDragon is null) is not { } free) return;
            dragon.StartFlight(free, reverse: Rng.Cosmetic.Value < 0.5f);
        }
    }
}
