namespace Blueline.Content;

/// <summary>How things take the puck. A hit acts with the mean of the puck's values and the surface's.</summary>
readonly record struct Surface(float Bounce, float Friction)
{
    public static readonly Surface Puck = new(0.2f, 0.03f), Ice = new(0.1f, 0.27f), Boards = new(0.9f, 0.45f);
    public static readonly Surface Post = new(1, 0.1f), Net = new(0, 1.2f), TautNet = new(0, 0.1f);
    public static readonly Surface GuardedMouth = new(0.4f, 3);

    public T Of<T>(T collider) where T : Collider
    {
        collider.Bounce = Bounce;
        collider.Friction = Friction;
        return collider;
    }
}
