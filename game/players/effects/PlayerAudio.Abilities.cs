namespace ZazovaZido;

// The sounds that his special ability brings with it.
public sealed partial class PlayerAudio
{
    const float AbilityMusicFade = 0.2f;

    ArcadeSpecialAbility? Ability => player.specialAbility?.ArcadeSpecialAbility;

    void ListenToAbility(Match match)
    {
        Listen(match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        Listen(match.OnSpecialAbilityAction, action => Say(action.Player, Ability?.AudioClip));
        Listen(match.SpecialAbilityManager.OnEffectActiveStateChange, OnEffectActiveStateChange);
        Listen(match.SpecialAbilityManager.OnInterrupted, caster => OnEffectActiveStateChange(caster, active: false));
        Listen(match.OnPuckTommyGunFired, (_, shooter) => Say(shooter, Ability?.AudioClip));
        Listen(match.OnPlayerAvoidEnergyLossFromBodyCheck, OnCheckAvoided);
        Listen(match.OnPlayerAvoidPokeCheckFromImmuneToChecks, OnCheckAvoided);
        Listen(match.OnPlayerSpecialAbilityAudioClipRequest, OnClipRequest);
    }

    void OnSpecialAbilityStart(SpecialAbilityStartInfo start)
    {
        if (start.Player != player) return;
        if (Ability?.AudioClipMusic is { } music)
        {
            AudioSourcePlayerMusic.Clip = music;
            AudioSourcePlayerMusic.Play();
        }
        Say(player, Ability?.AudioClipStart);
    }

    void OnEffectActiveStateChange(Player who, bool active)
    {
        if (who == player && !active) AudioSourcePlayerMusic.FadeOut(AbilityMusicFade);
    }

    void OnHitInArmour()
    {
        if (player.specialAbility is { TisButAFleshWoundEffectActive: true })
            Say(player, (Ability as ArcadeSpecialAbilityTisButAFleshWound)?.CollisionAudioClip);
    }

    void OnCheckAvoided(Player who)
    {
        if (player.specialAbility is { ThreeSixtySpinDodgeEffectActive: true })
            Say(who, (Ability as ArcadeSpecialAbilityThreeSixtySpinDodge)?.AvoidanceAudioClip);
    }

    void OnClipRequest(Player who, int index)
    {
        var flow = player.Match.StateManager;
        if (who != player || Ability is not { } ability || flow.State(StatePaths.Rewind).Active) return;
        bool inIntro = ability.AlternativeAudioClipsDuringIntro && !flow.timeKeeping.MatchStarted;
        var clips = inIntro ? ability.AudioClipsIntro : ability.AudioClips;
        if (index >= 0 && index < clips.Length) Say(player, clips[index]);
        else Log.Info($"Special ability audio clip index {index} out of range on player {player.FullName}");
    }
}
