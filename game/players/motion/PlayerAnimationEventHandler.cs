namespace ZazovaZido;

/// <summary>Turns the clip events of ability animations, which call it by name, into events of the match.</summary>
public sealed class PlayerAnimationEventHandler : Component
{
    Player player = null!;

    public void PlaySpecialAbilityAudioClip(int index) =>
        player.team?.match.OnPlayerSpecialAbilityAudioClipRequest.Raise(player, index);

    public void PlaySpecialAbilityParticleEffect(string abilityId) =>
        player.team?.match.OnPlayerSpecialAbilityParticleEffectRequest.Raise(player, abilityId);

    protected override void Created() => player = Owner.Get<Player>()!;
}
