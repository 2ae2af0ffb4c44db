namespace Blueline.Engine;

/// <summary>Picks among the takes of a sound: all equally often, and never the last one again.</summary>
public sealed class TakePicker
{
    const int ExpectedSounds = 128;

    // By the first take of each sound. Many things may have the same takes.
    readonly Dictionary<AudioClip, int> lastPicks = new(ExpectedSounds);

    public static AudioClip? Pick(AudioClip[] takes) => takes.Length switch
    {
        0 => null,
        1 => takes[0],
        _ => World.Shared<TakePicker>().PickAnother(takes),
    };

    AudioClip PickAnother(AudioClip[] takes)
    {
        bool isFirst = !lastPicks.TryGetValue(takes[0], out int last);
        int pick = Rng.Cosmetic.Range(0, isFirst ? takes.Length : takes.Length - 1);
        if (!isFirst && pick >= last) pick++;
        lastPicks[takes[0]] = pick;
        return takes[pick];
    }
}
