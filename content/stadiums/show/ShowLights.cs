namespace Blueline.Content;

/// <summary>The templates of the light show's beams and flares.</summary>
/// <param name="strength">Of all that they add to the picture: shafts, pools and the glow of the lamps.</param>
sealed class ShowLights(float strength)
{
    /// <summary>The channels of the picture of patterns.</summary>
    public const int Patterns = 3;

    const float LongestBeam = 48, CrowdBeamLength = 22;

    /// <summary>Metres on the ice, to each side.</summary>
    const float ShortestSweep = 4.5f, LongestSweep = 8;

    static readonly Vector4 NoPattern = Vector4.UnitW;

    public static Template Disabled => new(() => New("No light", new StadiumLightDisabled()));

    public Template CrowdBeam => new(() =>
    {
        var shaft = Shaft(spread: 0.1f, share: 0.45f).With("_Length", CrowdBeamLength);
        var beam = new MeshRenderer(BeamMesh(endsInCrowd: true), shaft) { LocalBounds = BeamBounds(CrowdBeamLength) };
        return New("Crowd beam", new StadiumLightBeamCrowd { BeamRenderer = beam }, beam, Sweep(new(4, 8), new(25, 45)));
    });

    public Template CrowdFlare => new(() => New("Crowd flare", new StadiumLightFlareColorCrowd(), Glare(0.8f)));

    /// <summary>Dazzles as the intro opens, and then stays dark.</summary>
    public Template Blinder => new(() => New("Blinder", new StadiumLightFlare(), Glare(2.2f),
        new StadiumLightBehaviourDisableAfterDuration { Duration = 0.9f }));

    public Template RimFlare(float size) =>
        new(() => New("Rim flare", new StadiumLightFlareColorHighPerimeter { ForwardMoveDistance = 1.5f }, Glare(size)));

    /// <param name="way">How far along and how far down it shines, so that its pool keeps to the ice from any mount.</param>
    public Template SweepingBeam(int pattern, Vector2 way) => new(() =>
    {
        var shares = new Vector4(0, 0, 0, 0.22f);
        shares[pattern] = 0.78f;
        var beam = BeamWithPool(spread: 0.095f, shaft: 0.8f, shares);
        float degreesAMetreAcross = Maths.RadiansToDegrees / way.X;
        float degreesAMetreAlong = Maths.RadiansToDegrees * way.Y / way.LengthSquared();
        return New("Sweeping beam", new StadiumLightBeam { BeamRenderer = beam }, beam,
            Sweep(Range(degreesAMetreAlong), Range(degreesAMetreAcross)));

        static MinMaxRangeFloat Range(float degreesAMetre) => new(ShortestSweep * degreesAMetre, LongestSweep * degreesAMetre);
    });

    /// <summary>It sweeps while it has nobody to follow.</summary>
    public Template FollowSpot(bool human, PlayerPosition position) => new(() =>
    {
        var beam = SpotBeam();
        return New("Follow spot", beam, Sweep(new(5, 8), new(15, 25)),
            new StadiumLightBeam { BeamRenderer = beam, AITeamColor = false, FixedColor = Color.FromTemperature(7500) },
            new StadiumLightBehaviourTrackPlayer { HumanTeam = human, PlayerPosition = position });
    });

    /// <summary>Hangs over the ice before a goal, and is dark until the goal turns it on somebody.</summary>
    public LookAt PlayerSpotlight(SceneObject goal) => goal
        .Add(New("Player spotlight", SpotBeam()).At(0, 12, 8).Inactive())
        .Add(new LookAt { Rigidity = 8 });

    MeshRenderer SpotBeam() => BeamWithPool(spread: 0.05f, shaft: 0.42f, NoPattern);

    static StadiumLightBehaviourSineMovement Sweep(MinMaxRangeFloat upAndDown, MinMaxRangeFloat sideways) => new()
    {
        AmplitudeXRange = upAndDown, AmplitudeYRange = sideways,
        SpeedXRange = new(0.02f, 0.035f), SpeedYRange = new(0.016f, 0.028f),
    };

    SceneObject Glare(float size) => New("Glare",
        new MeshRenderer(Mesh.Quad, ShowMaterials.Light("Flare", "flare").With("_Strength", strength)),
        new StadiumLightBehaviourBillboardFaceCamera
        {
            WidthScale = 2, ZRotation = 0, HighlightConeSize = 6, MinimumSize = 3 * size, MaximumSize = 6.5f * size,
        });

    Material Shaft(float spread, float share) => ShowMaterials.Light("Beam")
        .With("_Spread", spread).With("_Strength", share * strength).With("_Glow", strength).With("_Length", LongestBeam);

    MeshRenderer BeamWithPool(float spread, float shaft, Vector4 pattern)
    {
        var mesh = BeamMesh(endsInCrowd: false);
        mesh.BeginPart();
        AddDisc(mesh, Vector3.Zero);
        var pool = pattern == NoPattern ? ShowMaterials.Light("SpotPool") : ShowMaterials.Light("BeamPool", "beam_patterns");
        pool.With("_Spread", spread).With("_Pattern", pattern).With("_Strength", strength);
        pool.Blend = Blend.Alpha;
        pool.Order = Material.DecalOrder - 1;
        return new(mesh, Shaft(spread, shaft), pool) { LocalBounds = BeamBounds(LongestBeam) };
    }

    static Bounds BeamBounds(float length) => new(new(0, 0, length / 2), new(5, 5, length / 2 + 2));

    /// <summary>The shaft, the lamp's glow and perhaps a patch of light at the far end; Beam.glsl shapes them.</summary>
    static Mesh BeamMesh(bool endsInCrowd)
    {
        var mesh = new Mesh("Beam");
        mesh.AddQuad(default, default, default, Color.White, new(-1, 0, 2, 1));
        foreach (ref var corner in mesh.Vertices) corner.Normal = Vector3.Zero;
        AddDisc(mesh, new(8, 0, 0));
        if (endsInCrowd) AddDisc(mesh, new(1.5f, 0, 0.9f));
        return mesh;
    }

    /// <summary>An octagon whose u and v reach 1 from its middle. A square's corners would be filled for nothing.</summary>
    static void AddDisc(Mesh mesh, Vector3 glow)
    {
        const int Corners = 8;
        int first = mesh.Vertices.Length;
        for (int corner = 0; corner < Corners; corner++)
        {
            float degrees = 360f * (corner + 0.5f) / Corners;
            var uv = new Vector2(Maths.Sin(degrees), Maths.Cos(degrees)) / Maths.Cos(180f / Corners);
            mesh.Add(new(default, glow, uv, Color.White));
            if (corner >= 2) mesh.AddTriangle(first, first + corner - 1, first + corner);
        }
    }
}
