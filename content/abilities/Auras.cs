namespace Blueline.Content;

/// <summary>Lights that are drawn over a whole character.</summary>
static class Auras
{
    const string Shader = "Aura", Rise = "_Rise";

    /// <summary>Clings to his edges, with bands that rise so many times a second.</summary>
    public static Template Glow(Color color, float bandsASecond) =>
        new(() => New("Aura", Rising(Look(color), bandsASecond)));

    /// <summary>Takes the place of his looks, so that the ice shows through him.</summary>
    public static Template Ghost(Color color) => new(() =>
    {
        var ghost = Rising(Look(color).With("_Body", 0.14f).With("_Swell", 0), bandsASecond: 0.5f);
        ghost.EffectMode = FXRenderer.Mode.Replacement;
        return New("Ghost", ghost);
    });

    /// <summary>Gold runs up a skater once, when his ability is ready again.</summary>
    public static SceneObject Charged()
    {
        const float Seconds = 0.8f;
        var sweep = Rising(Look(Palette.Gold), bandsASecond: 1 / Seconds);
        sweep.ParameterTracks["_Tint"] =
            FXParameterTrack.Of(new Gradient((0, Palette.Gold.Faded(0)), (0.2f, Palette.Gold), (1, Palette.Gold.Faded(0))));
        sweep.LoopMode = FXRenderer.Loop.NoLoop;
        sweep.TimeToLive = Seconds;
        sweep.EndLifeAction = FXRenderer.EndOfLifeAction.Disable;
        return New("Charged", sweep).Inactive();
    }

    static Material Look(Color color) => new(Shader) { Blend = Blend.Alpha, Tint = color };

    static FXRenderer Rising(Material look, float bandsASecond) => new()
    {
        EffectMaterial = look.With(Rise, 0),
        Duration = 1 / bandsASecond,
        ParameterTracks = { [Rise] = FXParameterTrack.Of(Curve.Linear((0, 0), (1, 1))) },
    };
}
