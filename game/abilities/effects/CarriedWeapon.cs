namespace ZazovaZido;

/// <summary>What a character carries on his back and wields in place of his stick. Who has none only mimes.</summary>
public sealed class CarriedWeapon
{
    readonly SpecialAbilityEffect effect;
    readonly SceneObject? bone;
    readonly SpringBones? spring;

    public CarriedWeapon(SpecialAbilityEffect effect, string boneName)
    {
        this.effect = effect;
        bone = effect.Player.Owner.Child($"{PlayerBones.Spine2}/{boneName}");
        spring = effect.Player.Owner.AllBelow<SpringBones>(includeInactive: true).Find(chain => chain.Root == bone);

        // In a replay the recorded pose alone moves it.
        var recorder = effect.Player.recorder;
        if (spring is not null) recorder.AdditionalBehaviours = [.. recorder.AdditionalBehaviours, spring];
        if (bone is not null) SizeRecorder.Follow(bone, effect.Match);
    }

    /// <summary>Drawn, it may be larger than would fit on his back.</summary>
    public float DrawnScale { get; init; } = 1;

    /// <summary>Where he holds it while it is drawn.</summary>
    public Vector3 Grip => (bone ?? effect.Player.Stick ?? effect.Owner).Position;

    /// <summary>
    /// The end of its barrel, or where that comes up against a net: whoever aims from behind a goal doesn't reach through.
    /// </summary>
    /// <param name="length">From the grip on.</param>
    public Vector3 MuzzleAt(float length) => effect.Match.Puck.GetPuckCollisionPosition(
        Grip + effect.Player.Forward * length, Layer.Default.GetLayerMask());

    /// <summary>While it is drawn the clip alone moves it, so it doesn't swing.</summary>
    public void SetDrawn(bool drawn)
    {
        effect.SetStickEnabled(!drawn);
        spring?.Enabled = !drawn;
        bone?.Scaled(drawn ? DrawnScale : 1);
    }
}
