namespace Blueline.Engine;

/// <summary>Runs through a row of pictures in a loop, in game time.</summary>
public sealed class VideoPlayer : Component
{
    public required Texture[] Frames;
    public float FramesASecond = 24;

    float position;

    public bool IsPlaying { get; private set; }
    public Texture CurrentFrame => Frames[(int)position % Frames.Length];

    /// <summary>Has the window decode the pictures now, so that playing begins without a wait.</summary>
    public void Prepare()
    {
        foreach (var frame in Frames) GraphicsDevice.Current.Textures?.Prepare(frame);
    }

    public void Play() => IsPlaying = true;
    public void Pause() => IsPlaying = false;

    protected internal override void Step()
    {
        if (IsPlaying) position = Maths.Repeat(position + Time.Delta * FramesASecond, Frames.Length);
    }
}
