namespace Blueline.Engine;

/// <summary>Lets a box slide, grow and fade into its place whenever it is shown, also while the game is paused.</summary>
public sealed class Entrance : Component
{
    public Vector2 From;
    public float FromScale = 1;
    public float Delay, Seconds = 0.3f;

    float age;

    CanvasGroup Group => field ??= Owner.Get<CanvasGroup>() ?? Owner.Add(new CanvasGroup());

    public void Replay()
    {
        age = 0;
        Pose();
    }

    protected internal override void WhenEnabled() => Replay();

    protected internal override void Step()
    {
        if (age >= Delay + Seconds) return;
        age += Time.UnscaledDelta;
        Pose();
    }

    void Pose()
    {
        float t = Maths.Clamp01((age - Delay) / Seconds), rest = 1 - t;
        // Goes a little too far and settles.
        float away = rest * rest * (2.4f * rest - 1.4f);
        var rect = Owner.Rect;
        rect.Shift = From * away;
        if (FromScale != 1) rect.Scale = new(1 + (FromScale - 1) * away);
        Group.Alpha = Maths.Clamp01(t * 3);
    }
}
