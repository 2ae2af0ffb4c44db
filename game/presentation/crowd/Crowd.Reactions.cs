namespace ZazovaZido;

// How the crowd answers what happens on the ice. It is on the hosts' side.
public sealed partial class Crowd
{
    const float RoarAfterGoal = 10, RoarAtAbility = 4, GaspAtAbilityDelay = 0.6f;

    /// <summary>By then the cheers for the goal are over, and the scorers strike their pose.</summary>
    const float ApplauseAtCelebrationDelay = 2.4f;

    bool hostsScoredLast;

    bool MatchStarted => Match!.StateManager.timeKeeping.MatchStarted;

    /// <summary>Most goals follow upon the goalie's fall, which the crowd may still be booing.</summary>
    AudioSource? Dismay => CrowdAudio.IsSourcePlaying(AudioSystem.boo) ? AudioSystem.disappointed : AudioSystem.boo;

    public void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        if (!MatchStarted) return;
        bool hostsScored = goal != Match!.HomeTeamObjects.goal;
        hostsScoredLast = hostsScored;
        MatchSetNewCrowdExcitementLevel(hostsScored ? 1 : 0, forceChange: true);
        AudioSystem.PlayEffect(hostsScored ? AudioSystem.cheer : Dismay, 0);
        if (hostsScored) AudioSystem.UpdateAmbientBlend(1, RoarAfterGoal);
    }

    public void OnNearMiss(Vector3 hitLocation, Vector3 hitImpulse) => OnChanceMissed();
    public void OnShotSaved(Player goalie, Vector2 puckVelocity) => OnChanceMissed();
    public void OnBodyCheckSucceeded(Player checker, Player target) => Cry(target, AudioSystem.boo, AudioSystem.oh);
    public void OnEnergyEmptied(Player emptied, Player? culprit) => Cry(emptied, AudioSystem.boo, AudioSystem.oh);

    public void OnPokeCheckSucceeded(Player checker, Player? target) =>
        Cry(target, AudioSystem.losePossession, AudioSystem.gainPossession);

    public void OnSpecialAbilityStart(SpecialAbilityStartInfo ability)
    {
        if (IsHost(ability.Player))
        {
            AudioSystem.UpdateAmbientBlend(1, RoarAtAbility);
            BlockManager?.CrowdIntensity = 1;
        }
        Cry(ability.Player, AudioSystem.oh, AudioSystem.boo, GaspAtAbilityDelay);
    }

    public void OnTutorialMatchComplete()
    {
        AudioSystem.PlayEffect(AudioSystem.cheer, 0);
        SetExcitementFromPlayable(1);
    }

    public void OnPlayerEntry(bool matchIntro) => AudioSystem.OnTrigger(
        matchIntro ? CrowdAudio.AudioTrigger.PlayerEntryMatchStart : CrowdAudio.AudioTrigger.PlayerEntryPeriodStart);

    public void OnGoalCelebration()
    {
        if (hostsScoredLast) AudioSystem.PlayEffect(AudioSystem.gainPossession, ApplauseAtCelebrationDelay);
    }

    /// <summary>The match is decided: everybody is on his feet, one way or the other.</summary>
    public void OnResult(bool humanWon)
    {
        SetExcitementFromPlayable(1);
        AudioSystem.OnTrigger(humanWon ? CrowdAudio.AudioTrigger.Celebration : CrowdAudio.AudioTrigger.Disappointment);
    }

    void ListenForReactions(Match match)
    {
        // The goals outlast a match, and may have been listened to for the one before.
        foreach (var end in match.Stadium.teamObjects)
        {
            end.goal.onPuckEnteredGoal.Remove(this);
            Listen(end.goal.onPuckEnteredGoal, OnPuckEnteredGoal);
        }
        Listen(match.Puck.OnHitFrame, OnNearMiss);
        Listen(match.OnShotSaved, OnShotSaved);
        Listen(match.OnBodyCheckSucceeded, OnBodyCheckSucceeded);
        Listen(match.OnPokeCheckSucceeded, OnPokeCheckSucceeded);
        Listen(match.OnTutorialComplete, OnTutorialMatchComplete);
        Listen(match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        Listen(match.OnEnergyEmptied, OnEnergyEmptied);
    }

    void OnChanceMissed()
    {
        if (MatchStarted) Cry(Match!.Puck.Shot.ShootingPlayer, AudioSystem.disappointed, AudioSystem.oh);
    }

    bool IsHost(Player player) => player.team == Match!.HomeTeam;

    void Cry(Player? about, AudioSource? forHost, AudioSource? forVisitor, float delay = 0)
    {
        if (about is not null) AudioSystem.PlayEffect(IsHost(about) ? forHost : forVisitor, delay);
    }
}
