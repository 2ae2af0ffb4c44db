namespace ZazovaZido;

/// <summary>How one prop and its parts looked in each of so many slots, which its recorder gives out.</summary>
sealed class PropRecording
{
    /// <summary>Of particles: strewn, still in the air, or gone.</summary>
    enum Life : byte { Off, Fading, On }

    readonly record struct Pose(Vector3 Place, Quaternion Turn, Vector3 Size, bool Shown);

    readonly bool poseOnly;
    readonly SceneObject[] parts;
    readonly Renderer[] looks;

    /// <summary>What moves, fades and strews them, and touches others.</summary>
    readonly Component[] workings;
    readonly bool[] worked, wasLively;
    readonly IFading? fading;

    /// <summary>Others are there all the time, such as a jet that only burns now and then.</summary>
    readonly bool waitsHidden;

    Pose[] poses = [];
    Life[] lives = [];
    float[] alphas = [];
    SceneObject?[] parents = [];
    bool rests, isShown;

    /// <param name="poseOnly">Others record what hangs on it and see to its components.</param>
    public PropRecording(SceneObject prop, bool poseOnly)
    {
        this.poseOnly = poseOnly;
        parts = poseOnly ? [prop] : [.. prop.Subtree()];
        Component[] components = poseOnly ? [] : [.. parts.SelectMany(part => part.Components)];
        looks = [.. components.OfType<Renderer>()];
        workings = [.. components.Where(component => !IsForShow(component))];
        worked = new bool[workings.Length];
        wasLively = new bool[looks.Length];
        fading = components.OfType<IFading>().FirstOrDefault();
        waitsHidden = !prop.ActiveSelf;
    }

    SceneObject Prop => parts[0];

    /// <summary>A slot of its own, after those of the recorder.</summary>
    int BeforePlayback => alphas.Length - 1;

    public void Reserve(int slots)
    {
        poses = new Pose[(slots + 1) * parts.Length];
        lives = new Life[(slots + 1) * looks.Length];
        alphas = new float[slots + 1];
        parents = new SceneObject?[slots + 1];
    }

    public void Capture(int slot)
    {
        if (Prop.ActiveSelf) CaptureParts(slot);
        else PosesIn(slot)[0] = PosesIn(slot)[0] with { Shown = false };
    }

    void CaptureParts(int slot)
    {
        var frame = PosesIn(slot);
        for (int i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            frame[i] = new(part.LocalPosition, part.LocalRotation, part.LocalScale, part.ActiveSelf);
        }
        for (int i = 0; i < looks.Length; i++) LivesIn(slot)[i] = LifeOf(looks[i]);
        alphas[slot] = fading?.Alpha ?? 1;
        parents[slot] = Prop.Parent;
    }

    /// <summary>For a playback, in which it is only seen.</summary>
    public void Rest()
    {
        rests = true;

        // First, so that its workings still put its parts away for the next use.
        if (waitsHidden) Prop.SetActive(false);
        CaptureParts(BeforePlayback);
        for (int i = 0; i < workings.Length; i++)
        {
            worked[i] = workings[i].Enabled;
            workings[i].Enabled = false;
        }
        Clear();
    }

    /// <summary>Play goes on from a faceoff, to which no prop lasts.</summary>
    public void Wake()
    {
        if (!rests) return;
        rests = false;
        Clear();
        if (PosesIn(BeforePlayback)[0].Shown) Show(BeforePlayback, BeforePlayback, 0);
        else PutAway();
        for (int i = 0; i < workings.Length; i++) workings[i].Enabled = worked[i];
    }

    /// <summary>With its parts as they were before the playback, or they would show too early in the next use.</summary>
    void PutAway()
    {
        Prop.SetActive(false);
        Arrange(BeforePlayback, BeforePlayback, 0);
        for (int i = 0; i < looks.Length; i++)
            if (looks[i] is not ParticleSystem) SetLively(i, LivesIn(BeforePlayback)[i] == Life.On);
    }

    /// <summary>Takes away what still flies about.</summary>
    public void Clear()
    {
        isShown = false;
        Array.Clear(wasLively);
        foreach (var look in looks)
        {
            if (look is ParticleSystem system) system.StopAndClear(withChildren: false);
            else if (look is Trail trail) trail.Clear();
        }
    }

    public void Show(int from, int to, float share)
    {
        if (!PosesIn(from)[0].Shown)
        {
            Prop.SetActive(false);
            isShown = false;
            return;
        }
        Arrange(from, PosesIn(to)[0].Shown ? to : from, share);

        // Last, so that all of it comes on at once. That sets off every puff, even one that had gone by then.
        bool appears = !isShown;
        if (appears)
        {
            Prop.SetActive(true);
            Clear();
        }
        isShown = true;

        // What was fading before a playback is long gone when play goes on.
        var least = appears && rests ? Life.Fading : Life.On;
        for (int i = 0; i < looks.Length; i++) SetLively(i, LivesIn(from)[i] >= least);
        fading?.SetAlpha(alphas[from]);
    }

    void Arrange(int from, int to, float share)
    {
        Span<Pose> before = PosesIn(from), after = PosesIn(to);
        if (!poseOnly && Prop.Parent != parents[from]) Prop.SetParent(parents[from]);
        for (int i = 0; i < parts.Length; i++)
        {
            parts[i].SetLocalPose(
                Vector3.Lerp(before[i].Place, after[i].Place, share), Quaternion.Lerp(before[i].Turn, after[i].Turn, share));
            parts[i].LocalScale = Vector3.Lerp(before[i].Size, after[i].Size, share);
            if (i > 0) parts[i].SetActive(before[i].Shown);
        }
    }

    /// <summary>Without clips, an animator turns things to the camera, which is another one in a replay.</summary>
    static bool IsForShow(Component component) => component is Renderer or FXRenderer or Animator { Graph.ClipFile: null };

    static Life LifeOf(Renderer look) => look switch
    {
        ParticleSystem { IsEmitting: false, Count: > 0 } => Life.Fading,
        ParticleSystem { IsEmitting: false } or Trail { Emitting: false } => Life.Off,
        ParticleSystem or Trail => Life.On,
        _ => look.Enabled ? Life.On : Life.Off,
    };

    /// <summary>Particles are strewn anew, and so are only told when that begins and ends.</summary>
    void SetLively(int index, bool value)
    {
        if (looks[index] is Trail trail) trail.Emitting = value;
        else if (looks[index] is not ParticleSystem system) looks[index].Enabled = value;
        else if (value && !wasLively[index]) system.Play(withChildren: false);
        else if (!value && wasLively[index]) system.Stop(withChildren: false);
        wasLively[index] = value;
    }

    Span<Pose> PosesIn(int slot) => poses.AsSpan(slot * parts.Length, parts.Length);
    Span<Life> LivesIn(int slot) => lives.AsSpan(slot * looks.Length, looks.Length);
}

/// <summary>A prop that fades as a whole.</summary>
public interface IFading
{
    float Alpha { get; }
    void SetAlpha(float alpha);
}
