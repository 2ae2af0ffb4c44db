namespace ZazovaZido;

/// <summary>What is heard of a player's weight: at the boards, on the ice when he falls, and when his check misses.</summary>
public sealed class BodyAudio : Component
{
    public required AudioSource Source;

    /// <summary>His whole weight swings through the air.</summary>
    public AudioClip[] Missed = [];

    PlayerAudio sounds = null!;

    /// <summary>He has begun to fall, and lands in so many seconds.</summary>
    public void FallIn(float seconds) => Source.PlayOnce(TakePicker.Pick(sounds.FellDown.RandomClips), delay: seconds);

    protected override void Created() => sounds = Owner.Get<PlayerAudio>()!;

    protected override void Started()
    {
        var player = Owner.Get<Player>()!;
        if (!player.HasTeam) return;
        Listen(player.Motion.OnHitBoards, speed => sounds.HitBoards.PlayAudio(Source, speed));
        Listen(player.Match.OnBodyCheckFailed, miss =>
        {
            if (miss.Player == player && miss.Reason == CheckFailedInfo.FailedReason.OutOfRange)
                Source.PlayOnce(TakePicker.Pick(Missed));
        });
    }
}
