namespace ZazovaZido;

/// <summary>Lets shards burst out where a pane has broken.</summary>
public sealed class GlassShatter : Component
{
    /// <summary>So many bursts of each mesh are made while the match loads.</summary>
    const int ReadyBursts = 3;

    /// <summary>Panes that break within so many seconds are heard as one.</summary>
    const float CrashRest = 0.3f;

    /// <summary>Each fills the unit square of x and y.</summary>
    public required Mesh[] PreShatteredMeshes;
    public required MeshExploder Exploder;
    public int MeshLayer;

    /// <summary>Both are carried to the pane and played.</summary>
    public AudioSource? Crash;
    public ParticleSystem? Glitter;

    /// <summary>The bursts that are still in the air or on the ground.</summary>
    public readonly List<GlassShatterControl> Controls = new(16);

    readonly List<GlassShatterControl> spare = [];
    float lastCrash = float.NegativeInfinity;

    public void Shatter(GlassMesh.Quad quad, Player? shatteringPlayer)
    {
        var burst = Take(Rng.Cosmetic.Pick(PreShatteredMeshes)!);
        Fit(burst, quad);
        burst.Explosion.Explode();
        Controls.Add(burst);

        LetCrash(quad.Center);
        Glitter?.Owner.Position = quad.Center;
        Glitter?.Play();
        if (shatteringPlayer.Exists()) shatteringPlayer.Match.OnGlassShattered.Raise(shatteringPlayer);
    }

    public void Freeze() => Controls.ForEach(static control => control.Explosion.Enabled = false);
    public void Unfreeze() => Controls.ForEach(static control => control.Explosion.Enabled = true);

    public void RemoveControl(GlassShatterControl control)
    {
        Controls.Remove(control);
        spare.Add(control);
    }

    protected override void Created()
    {
        foreach (var pattern in PreShatteredMeshes)
            for (int i = 0; i < ReadyBursts; i++)
                spare.Add(Prepare(pattern));
    }

    void LetCrash(Vector3 place)
    {
        if (Crash is null || Time.RealNow < lastCrash + CrashRest) return;
        lastCrash = Time.RealNow;
        Crash.Owner.Position = place;
        Crash.PlayOnce(TakePicker.Pick(Crash.Variants) ?? Crash.Clip);
    }

    static void Fit(GlassShatterControl burst, GlassMesh.Quad quad)
    {
        var fitted = burst.Explosion.Whole;
        for (int i = 0; i < fitted.Vertices.Length; i++)
        {
            var uv = burst.Pattern.Vertices[i].Position.AsVector2();
            fitted.Vertices[i] = new(quad.GetScaledPosition(uv), quad.Normal, uv, new(1, 0, 0));
        }
        fitted.Changed();
    }

    GlassShatterControl Take(Mesh pattern)
    {
        foreach (var burst in spare)
        {
            if (burst.Pattern != pattern) continue;
            spare.Remove(burst);
            return burst;
        }
        return Prepare(pattern);
    }

    GlassShatterControl Prepare(Mesh pattern)
    {
        var explosion = Exploder.Prepare(pattern.Copy($"{pattern.Name}-managed"));
        explosion.Owner.Layer = MeshLayer;
        Owner.Add(explosion.Owner);
        return explosion.Owner.Add(new GlassShatterControl { GlassShatter = this, Explosion = explosion, Pattern = pattern });
    }
}

/// <summary>Ties one burst to the glass that it came from, which may hold it still and uses it again when it is over.</summary>
public sealed class GlassShatterControl : Component
{
    public required GlassShatter GlassShatter;
    public required MeshExplosion Explosion;

    /// <summary>The pre-shattered mesh that it is a copy of.</summary>
    public required Mesh Pattern;

    protected override void WhenDisabled() => GlassShatter.RemoveControl(this);
}
