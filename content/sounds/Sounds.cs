namespace Blueline.Content;

/// <summary>The sounds of art/sounds by name. They are made at their levels in the mix, so all play at volume 1.</summary>
public static class Sounds
{
    /// <summary>How much of a sound on the ice comes from its place; the rest is the stadium's answer.</summary>
    public const float OnTheIce = 0.75f;

    /// <summary>How far the pitch of a sound that is heard often may stray. Above this a voice becomes another's.</summary>
    public const float PitchSpread = 0.04f;

    public static AudioClip One(string name) => Assets.RequireFile<AudioClip>("Sounds/" + name);

    /// <summary>The variants name_1, name_2 and so on.</summary>
    public static AudioClip[] Takes(string name) =>
    [
        One(name + "_1"),
        .. Enumerable.InfiniteSequence(2, 1).Select(take => Assets.LoadFile<AudioClip>($"Sounds/{name}_{take}"))
            .TakeWhile(clip => clip is not null).OfType<AudioClip>(),
    ];
}
