namespace Blueline.Engine;

/// <summary>The rhythm of a held key: once, a pause, and then quickly.</summary>
struct KeyRepeat
{
    const float Pause = 0.4f;

    float due;

    public void Begin() => due = Time.RealNow + Pause;

    /// <summary>Ask in each frame in which the key is still held.</summary>
    public bool Fires(float interval)
    {
        if (Time.RealNow < due) return false;
        due = Time.RealNow + interval;
        return true;
    }
}
