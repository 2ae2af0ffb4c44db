/*
 * Turns events of the match into sounds of the crowd. Setting Match calls WatchForCries, which
 * starts the ambient sound and subscribes to the events; Celebrate calls CryAtGoal. Cry picks the
 * sound by whether the player concerned is a host.
 */
using static ZazovaZido.CrowdAudio.AudioTrigger;

namespace ZazovaZido;

// What the crowd cries out. It is on the hosts' side.
public sealed partial class Crowd
{
    const float RoarAfterGoal = 10;

    public required CrowdAudio AudioSystem;

    void WatchForCries(Match match)
    {
        AudioSystem.StartAmbient();
        Listen(match.Puck.OnHitFrame, (_, _) => OnChanceMissed());
        Listen(match.OnShotSaved, (_, _) => OnChanceMissed());
        Listen(match.OnBodyCheckSucceeded, (_, target) => Cry(target, Boo, Exclamation));
        Listen(match.OnEnergyEmptied, (emptied, _) => Cry(emptied, Boo, Exclamation));
        // The target is the one who loses the puck, so a visiting target means a gain for the
        // hosts.
        Listen(match.OnPokeCheckSucceeded, (_, target) => Cry(target, LosePossession, GainPossession));
    }

    void OnChanceMissed()
    {
        // Before the match has started, hits on the frame and saves go unanswered.
        if (Match!.StateManager.timeKeeping.MatchStarted) Cry(Match.Puck.Shot.ShootingPlayer, Disappointment, Exclamation);
    }

    void CryAtGoal(bool hostsScored)
    {
        AudioSystem.OnTrigger(hostsScored ? Celebration : Boo);
        if (hostsScored) AudioSystem.UpdateAmbientBlend(1, RoarAfterGoal);
    }

    void Cry(Player? about, CrowdAudio.AudioTrigger forHost, CrowdAudio.AudioTrigger forVisitor)
    {
        if (about is not null) AudioSystem.OnTrigger(about.team == Match!.HomeTeam ? forHost : forVisitor);
    }
}
