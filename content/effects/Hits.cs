using static Blueline.Content.Particles;

namespace Blueline.Content;

/// <summary>Short bursts. Hot colours say that somebody got hurt, cold ones that he held.</summary>
static class Hits
{
    /// <summary>A check is shown at the height of the heads, and twice over.</summary>
    const float ToChest = -0.55f, ToIce = -1.75f;

    public static SceneObject CheckSuccess(bool rich) => New("Check",
        New("Chest", Flash("bang", 1.65f, 0.2f), Sparks(rich ? 10 : 5, 15, Palette.Orange, Palette.Gold)).At(0, ToChest, 0),
        Upwards(Stars(rich ? 4 : 2, 7)).At(0, ToChest, 0),
        Upwards(Snow(rich ? 8 : 4, 0.8f, 7)).At(0, ToIce + 0.1f, 0),
        New("Ice", rich ? [Wave(5, 0.4f, Palette.Orange, flat: true)] : []).At(0, ToIce, 0));

    /// <summary>The check at the end of the boxer's run.</summary>
    public static SceneObject Haymaker(bool rich) => New("Haymaker",
        New("Chest", Flash("bang", 3.2f, 0.28f), Sparks(rich ? 16 : 8, 24, Palette.Orange, Palette.Gold)).At(0, ToChest, 0),
        Upwards(Stars(rich ? 6 : 4, 11)).At(0, ToChest, 0),
        New("Ice", Wave(8, 0.45f, Palette.Orange, flat: true)).At(0, ToIce, 0));

    public static SceneObject CheckBounce() => New("Bounce",
        New("Chest", Flash("smack", 1.3f, 0.16f), Sparks(4, 11, Palette.Blue, Palette.Sky)).At(0, ToChest, 0));

    public static SceneObject Boards() =>
        New("Boards hit", Flash("smack", 0.95f, 0.14f), Upwards(Snow(4, 0.6f, 4)), Upwards(Chips(6, 6)));

    /// <summary>Makes a breaking pane stand out against the crowd, where its shards alone would be lost.</summary>
    public static SceneObject Glass()
    {
        var effect = New("Glass", Wave(4, 0.22f, Palette.Ice),
            New("Glitter", Glitter(22, 7)), New("Sparks", Sparks(16, 16, Palette.Sky, Color.White)));
        foreach (var part in effect.AllBelow<ParticleSystem>()) part.PlayWhenShown = false;
        return effect;
    }

    public static SceneObject Post() => New("Post hit",
        Flash("twinkle", 1.9f, 0.25f), Wave(2.6f, 0.35f, Palette.Red), Sparks(12, 14, Palette.Orange, Palette.Gold));

    public static SceneObject Save() =>
        New("Save", Flash("smack", 1.3f, 0.18f), Wave(2.1f, 0.3f, Palette.Blue), Upwards(Chips(6, 6)));

    public static SceneObject Body() =>
        New("Body hit", Flash("bang", 1.3f, 0.2f), Sparks(6, 11, Palette.Orange, Palette.Gold), Upwards(Stars(2, 6)));

    public static SceneObject SlapShot() => New("Slap shot",
        New("Ice", Wave(2.6f, 0.25f, Palette.Blue, flat: true)).At(0, 0.03f, 0), Upwards(Snow(5, 0.6f, 5)), Upwards(Chips(7, 7)));
}
