namespace ZazovaZido;

/// <summary>Plays the puck's hits, the louder the harder.</summary>
public sealed class PuckAudio : Component
{
    /// <summary>The variants of a sound, and the impulses between which it grows from silent to full.</summary>
    public sealed record HitAudio(AudioClip[] Clips, float MinimumImpulse = 0, float MaximumImpulse = 1);

    public const float kBoardHeight = 1;

    public HitAudio? HitFrame, HitBoards, HitGlass, HitIce;

    /// <summary>The tick with which a blade takes it.</summary>
    public AudioClip[] Taken = [];

    AudioSource source = null!;

    protected override void Created()
    {
        source = Owner.Get<AudioSource>()!;
        Listen(Owner.Get<Puck>()!.OnChangedPossession, (previous, carrier) =>
        {
            if (carrier is not null && carrier != previous) source.PlayOnce(TakePicker.Pick(Taken));
        });
    }

    protected override void ContactBegan(in Contact contact)
    {
        var hit = (Layer)contact.Other.Owner.Layer switch
        {
            Layer.CollisionRink => contact.Point.Y > kBoardHeight ? HitGlass : HitBoards,
            Layer.CollisionIce => HitIce,
            _ => contact.Other.Owner.Tag == "GoalFrame" ? HitFrame : null,
        };
        float impulse = contact.Impulse.Length();
        if (hit is not null && impulse >= hit.MinimumImpulse)
            source.PlayOnce(TakePicker.Pick(hit.Clips), Maths.InverseLerp(hit.MinimumImpulse, hit.MaximumImpulse, impulse));
    }
}
