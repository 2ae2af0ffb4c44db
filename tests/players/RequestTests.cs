/*
 * Checks which requests reach a player's state graph and what hangs on the states it enters: limb
 * collisions, sounds and the names that rules look up. Requests go through the carrier's state
 * manager, and the current path of its animator tells which one took effect. Running the match
 * between two requests matters, because a request that was wrongly stored would only surface
 * later.
 */
namespace Blueline.Tests;

public class RequestTests
{
    readonly Duel duel = new();

    PlayerStateManager Manager => duel.Carrier.stateManager;
    string Doing => Manager.Animator.CurrentPath();

    [Fact]
    public void NoActionStartsWhileHeIsFrozenOrBusyAndNoneIsKeptForLater()
    {
        duel.Carrier.Frozen = true;
        // If this were kept, he would be in a wrist shot after thawing and not in the slap shot.
        Manager.StartWristShot(1);
        duel.Carrier.Frozen = false;
        Manager.StartSlapShot();
        duel.Match.For(0.1f);
        // Comes while the slap shot is running and must be dropped.
        Manager.StartPass(new Vector2(10, 0), correctVelocity: false);
        duel.Match.For(0.1f);
        Assert.Equal("Slap Shot", Doing);

        Manager.CancelSlapShot();
        // A pass kept for later would have sent the puck away within these 0.7 s.
        Assert.Same(duel.Carrier, duel.Match.For(0.7f).PossessionPlayer);
        Assert.StartsWith("Play", Doing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHumanWhoTakesOverDropsTheComputersRequest(bool takesOver)
    {
        var human = Manager.activeHumanController!;
        // An inactive human leaves the player to the computer; the callback's answer decides
        // whether he takes over when a request comes.
        human.active = false;
        human.onAIRequestActionOverride = () => takesOver;
        Manager.StartWristShot(1);
        // Settles the request within this call, without running the match.
        Manager.ForceImmediateUpdate();

        Assert.Equal(takesOver, human.active);
        Assert.Equal(!takesOver, Doing == "Wrist Shot");
    }

    [Fact]
    public void EveryStateByWhichRulesKnowAPlayerIsInAGraph()
    {
        var states = BehaviourGraphs.Skater().States.Concat(BehaviourGraphs.Goalie().States).Select(state => state.Name).ToList();
        // Reads the constants by reflection, so a new name is covered without touching the test. A
        // field that is not a static string would break the cast.
        Assert.All(typeof(PlayerStateNames).GetFields(), field => Assert.Contains((string)field.GetValue(null)!, states));
    }

    [Fact]
    public void LimbsLetAShotPassAndAreSolidAgainATenthOfASecondAfterTheLastOne()
    {
        var shot = duel.Match.Puck.Shot;
        var head = duel.Checker.Owner.Child(PlayerBones.Head)!.Get<Collider>()!;
        bool Passes(bool inProgress, float seconds)
        {
            shot.InProgress = inProgress;
            // The match runs while the arguments are evaluated, so the collision is queried after
            // the given seconds.
            return Physics.IsIgnored(head, duel.Match.For(seconds).Puck.SphereCollider);
        }

        Assert.True(Passes(true, 0));
        Assert.True(Passes(false, 0.05f));
        // A new shot begins before the tenth of a second is over; the limbs must stay passable all
        // through it, and the count starts afresh when it ends.
        Assert.True(Passes(true, 0.2f));
        Assert.False(Passes(false, 0.15f));
    }

    [Theory]
    [InlineData(0.9f, new string[0])]
    [InlineData(1, new[] { "charged", "fired" })]
    public void OnlyAFullChargeIsHeardToFire(float charge, string[] heard)
    {
        var player = duel.Carrier;
        var match = duel.Match;
        var audio = player.Owner.Get<PlayerAudio>()!;
        // Named clips let the voices be told apart below.
        audio.ShotCharging = new("charging", "", 1);
        audio.ShotCharged = new("charged", "", 1);
        audio.ShotFired = new("fired", "", 1);

        // The events are raised by hand in the order a slap shot gives them: enter, update, exit.
        match.OnSlapShotStateEnter.Raise(player);
        Assert.True(audio.AudioSourceShotCharge.IsPlaying);
        match.OnSlapShotStateUpdate.Raise(player, charge);
        match.OnSlapShotStateExit.Raise(player, charge);
        // The charging sound is not among the voices, so a charge of 0.9 leaves the list empty.
        Assert.Equal(heard, audio.AudioSourceShotCharge.Voices.Select(voice => voice.Clip.Name));
    }
}
