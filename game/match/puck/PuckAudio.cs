namespace ZazovaZido;

/// <summary>Plays the puck's hits, the louder the harder.</summary>
public sealed class PuckAudio : Component
{
    /// <summary>A sound and the impulses between which it grows from silent to full.</summary>
    public sealed record HitAudio(AudioClip? Clip, float MinimumImpulse = 0, float MaximumImpulse = 1);

    public const float kBoardHeight = 1;

    public HitAudio? HitFrame, HitBoards, HitGlass, HitIce;

    AudioSource source = null!;

    protected override void Created() => source = Owner.Get<AudioSource>()!;

    protected override void ContactBegan(in Contact contact)
    {
        var hit = (Layer)contact.Other.Owner.Layer switch
        {
            Layer.CollisionRink => contact.Point.Y > kBoardHeight ? HitGlass : HitBoards,
            Layer.CollisionIce => HitIce,
            _ => contact.Other.Owner.Tag == "GoalFrame" ? HitFrame : null,
        };
        float impulse = contact.Impulse.Length();
        if (hit?.Clip is { } clip && impulse >= hit.MinimumImpulse)
            source.PlayOnce(clip, Maths.InverseLerp(hit.MinimumImpulse, hit.MaximumImpulse, impulse));
    }
}
