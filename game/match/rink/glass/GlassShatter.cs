namespace ZazovaZido;

/// <summary>Lets shards burst out where a pane has broken.</summary>
public sealed class GlassShatter : Component
{
    /// <summary>Each fills the unit square of x and y.</summary>
    public required Mesh[] PreShatteredMeshes;
    public required MeshExploder Exploder;
    public int MeshLayer;

    /// <summary>Both are carried to the pane and played.</summary>
    public AudioSource? Crash;
    public ParticleSystem? Glitter;

    /// <summary>The bursts that are still in the air or on the ground.</summary>
    public readonly List<GlassShatterControl> Controls = [];

    public void Shatter(GlassMesh.Quad quad, Player? shatteringPlayer)
    {
        var burst = Exploder.Explode(FittedTo(quad, Rng.Cosmetic.Pick(PreShatteredMeshes)!));
        burst.Layer = MeshLayer;
        Controls.Add(burst.Add(new GlassShatterControl { GlassShatter = this }));
        Owner.Add(burst);

        Crash?.Owner.Position = quad.Center;
        Crash?.Play();
        Glitter?.Owner.Position = quad.Center;
        Glitter?.Play();
        if (shatteringPlayer.Exists()) shatteringPlayer.Match.OnGlassShattered.Raise(shatteringPlayer);
    }

    public void Freeze() => Controls.ForEach(control => control.SetMoving(false));
    public void Unfreeze() => Controls.ForEach(control => control.SetMoving(true));
    public void RemoveControl(GlassShatterControl control) => Controls.Remove(control);

    static Mesh FittedTo(GlassMesh.Quad quad, Mesh square)
    {
        var fitted = new Mesh($"{square.Name}-managed");
        foreach (var vertex in square.Vertices)
        {
            var uv = vertex.Position.AsVector2();
            fitted.Add(new(quad.GetScaledPosition(uv), quad.Normal, uv, new(1, 0, 0)));
        }
        fitted.SetIndices(square.Indices);
        return fitted;
    }
}
