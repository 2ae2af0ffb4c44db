namespace Blueline.Engine;

/// <summary>
/// Plays clips on a character of which there are hundreds, and who keeps his place: they are drawn many at a time.
/// </summary>
public sealed class InstancedAnimation : Component
{
    /// <summary>The switched-off renderer whose mesh, material and skeleton the character has.</summary>
    public required SkinnedMeshRenderer Skin;
    public required ClipSet Clips;

    /// <summary>Clips that hold their last pose; all others loop.</summary>
    public string[] PlayedOnce = [];
    public int BonesPerVertex = 4;
    public float TextureVOffset, PlaySpeed = 1;

    PoseSheet? sheet;
    PoseSheet.Stretch playing;
    float phase;
    bool paused, loops;

    public bool IsSetUp => sheet is not null;

    /// <summary>Joins those that are drawn. The first of a kind brings the properties that hold over their material.</summary>
    public void Setup(Properties? overrides = null) => sheet = InstancedAnimationManager.Require().Add(this, overrides);

    public void Pause() => paused = true;

    public void Play(string clip, float fromPhase = 0)
    {
        playing = (sheet ?? throw new InvalidOperationException($"{this} has not been set up."))[clip];
        loops = !PlayedOnce.Contains(clip);
        phase = fromPhase;
        paused = false;
    }

    /// <summary>Its shader reads the row of the pose sheet from x, and the shift of its picture from y.</summary>
    internal InstancedRenderer.Instance Advance(float seconds)
    {
        if (!paused && playing.Seconds > 0) phase += seconds * PlaySpeed / playing.Seconds;
        phase = loops ? phase % 1 : MathF.Min(phase, 1);
        var ahead = Owner.Forward;
        float heading = MathF.Atan2(ahead.X, ahead.Z) * Maths.RadiansToDegrees;
        return new(Owner.Position, heading, new(playing.RowAt(phase), TextureVOffset, 0, 0));
    }
}
