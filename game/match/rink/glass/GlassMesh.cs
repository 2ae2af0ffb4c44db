namespace ZazovaZido;

/// <summary>The panes of the glass and the damage done to them. An impulse of 1 breaks a whole pane.</summary>
public sealed partial class GlassMesh : Component
{
    public required GlassShatter GlassShatter;
    public required Template GlassColliderTemplate;

    readonly List<(Quad Quad, float Falloff)> inRange = new(64);
    readonly List<Shockwave> shockwaves = new(8);

    public FilterInfo[] Filters { get; private set; } = [];

    /// <summary>Their meshes must lie in the rink's own coordinates, with four vertices to every six indices.</summary>
    public void SetFilters(MeshRenderer[] filters) => Filters = [.. filters.Select(filter => new FilterInfo(filter))];

    public void GenerateColliders()
    {
        foreach (var filter in Filters)
            foreach (var quad in filter.ActiveQuads)
            {
                var holder = filter.Renderer.Owner;
                var collider = GlassColliderTemplate.Build();
                collider.Name = $"{holder.Name}_collider_{quad.StartIndex / Quad.IndexCount}";
                collider.Get<GlassCollider>()!.Prepare(this, quad);
                holder.Add(collider);
            }
    }

    public void UpdateColliders(Vector3 anticipatedImpulse)
    {
        foreach (var filter in Filters)
            foreach (var quad in filter.ActiveQuads)
                quad.Collider?.Anticipate(anticipatedImpulse);
    }

    /// <summary>True when it broke.</summary>
    public bool DamageSingleQuad(Quad quad, float impulse, Player? shatteringPlayer)
    {
        Damage(quad, impulse, shatteringPlayer);
        quad.FilterInfo.ApplyQuadChangesToMesh();
        return quad.IsBroken;
    }

    public void DamageQuadsInstant(Vector3 point, float impulse, float radius, Player? shatteringPlayer) =>
        Damage(GetGlassInRange(point, 0, radius, radius), impulse, shatteringPlayer);

    /// <summary>Sends out a ring, which grows over the next frames.</summary>
    public void DamageQuadsShockwave(Vector3 point, float impulse, float speed, float duration, Player? shatteringPlayer)
    {
        var wave = new Shockwave(point, impulse, speed, duration, shatteringPlayer);
        shockwaves.Add(wave);
        Strike(wave, since: 0);
    }

    /// <summary>
    /// The whole panes whose middles lie in a ring on the rink, each with a falloff that reaches 0 at the last radius.
    /// The list holds until the next call.
    /// </summary>
    public List<(Quad Quad, float Falloff)> GetGlassInRange(
        Vector3 point, float innerRadius, float outerRadius, float maximumRadius)
    {
        inRange.Clear();
        foreach (var filter in Filters)
        {
            if (!filter.Renderer.Owner.ActiveInHierarchy) continue;
            for (int i = filter.ActiveQuads.Count - 1; i >= 0; i--)
            {
                var quad = filter.ActiveQuads[i];
                float distance = (quad.Center - point).WorldToRinkVector().Length();
                if (distance < innerRadius || distance > outerRadius) continue;
                inRange.Add((quad, 1 - Maths.InverseLerp(0, maximumRadius, distance)));
            }
        }
        return inRange;
    }

    /// <summary>The nearest whole pane on the ray.</summary>
    public Quad? GetGlassFromRaycast(Ray ray, float maximumDistance)
    {
        Quad? nearest = null;
        foreach (var quad in Filters.SelectMany(filter => filter.ActiveQuads))
        {
            if (!quad.Raycast(ray, out float distance) || distance > maximumDistance) continue;
            nearest = quad;
            maximumDistance = distance;
        }
        return nearest;
    }

    public void ReactivateAndResetAllQuadsAndColliders()
    {
        foreach (var filter in Filters) filter.Reset();
    }

    /// <summary>A shockwave that is on its way goes on.</summary>
    public void Freeze()
    {
        Enabled = false;
        GlassShatter.Freeze();
    }

    public void Unfreeze()
    {
        Enabled = true;
        GlassShatter.Unfreeze();
    }

    // One routine for all, so that a shot or a check allocates nothing.
    protected override void Created() => Run(GrowShockwaves());

    IEnumerator<Wait> GrowShockwaves()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            for (int i = shockwaves.Count - 1; i >= 0; i--)
            {
                float before = shockwaves[i].Age;
                shockwaves[i] = shockwaves[i] with { Age = before + Time.Delta };
                if (shockwaves[i].Age > shockwaves[i].Duration) shockwaves.RemoveAt(i);
                else if (Time.Delta > 0) Strike(shockwaves[i], since: before);
            }
        }
    }

    void Strike(Shockwave wave, float since)
    {
        var hit = GetGlassInRange(wave.Point, wave.Speed * since, wave.Speed * wave.Age, wave.Speed * wave.Duration);
        Damage(hit, wave.Impulse, wave.Player);
    }

    void Damage(List<(Quad Quad, float Falloff)> hit, float impulse, Player? shatteringPlayer)
    {
        foreach (var (quad, falloff) in hit) Damage(quad, impulse * falloff, shatteringPlayer);
        foreach (var filter in Filters) filter.ApplyQuadChangesToMesh();
    }

    void Damage(Quad quad, float impulse, Player? shatteringPlayer)
    {
        if (quad.IsBroken) return;
        quad.FilterInfo.ApplyDamageToQuadAndSwap(quad, impulse);
        if (quad.IsBroken) GlassShatter.Shatter(quad, shatteringPlayer);
    }

    readonly record struct Shockwave(Vector3 Point, float Impulse, float Speed, float Duration, Player? Player, float Age = 0);
}
