/*
 * Tests what a timeline clip does to its camera, player or sound at a chosen moment. The match's
 * own intro is paused so that it does not drive the same objects, and a separate timeline player
 * runs one track at a time through a shared helper. That helper starts playback at a given second,
 * and the results can be read without a further frame. Tests that need the clip to move on let the
 * match run for a while.
 */
namespace Blueline.Tests;

/// <summary>Single clips, played by themselves in a match that stands still in its intro.</summary>
public class CutSceneTrackTests
{
    readonly Match match = Play.Match();
    /// <summary>
    /// Field initializers run in order, so the match exists before this object is spawned. The two
    /// fields must not change places.
    /// </summary>
    readonly TimelinePlayer player = World.Spawn(new SceneObject("Timeline")).Add(new TimelinePlayer());

    public CutSceneTrackTests() => Intro.Timeline.Pause();

    TimelineControlIntro Intro => match.Stadium.matchTimelines.Intro;
    Player Host => match.HomeTeam.players[1];
    Player Guest => match.AwayTeam.players[1];

    [Fact]
    public void TheFirstOfTwoOverlappingShotsRidesAndZoomsUnblended()
    {
        player.SetReferenceValue("from", New("From").At(0, 2, 0));
        player.SetReferenceValue("to", New("To").At(4, 2, 0).Turned(0, 90, 0));
        var ride = new CameraPlayableDollyClip
        {
            End = 2, StartLocation = new("from"), EndLocation = new("to"), Template = { EndFOV = 30, EnableDOF = true },
        };
        // This shot overlaps the ride from the start and lasts longer. Its start location has no
        // reference set under that name, so only the end location can place it.
        var hold = new CameraPlayableDollyClip { End = 4, StartLocation = new("nowhere"), EndLocation = new("to") };
        var camera = Intro.Camera;

        Perform(new CameraPlayableTrack("Camera", ride, hold), camera, from: 1);
        // At second 1 of 2 the ride is halfway: X is 2 between 0 and 4, the yaw is 45 between 0
        // and 90, and the field of view is 45 between 60 and 30. A blend with the second shot
        // would pull these values off.
        Assert.Equal((new Vector3(2, 2, 0), 45, true), (camera.Position, camera.FOV, camera.DOF));
        Assert.Equal(45, camera.Rotation.ToEuler().Y, 0.01f);

        // This leads to second 2.5, after the ride has ended. The second shot now stands at its
        // end location though only part of its time is gone, with a view of 60 and no depth of
        // field.
        match.For(1.5f);
        Assert.Equal((new Vector3(4, 2, 0), 60, false), (camera.Position, camera.FOV, camera.DOF));
    }

    [Theory]
    [InlineData(PlayerPosition.Center, 90)]
    [InlineData(PlayerPosition.LeftDefend, 0)]
    public void AShotFollowsThePlayerOfAPositionOrLooksStraightAhead(PlayerPosition position, float yaw)
    {
        // The guest stands along X, which makes a yaw of 90 the direction to him. For LeftDefend
        // the camera is expected to keep its yaw of 0.
        Guest.RinkPosition = new(5, 0);
        player.SetReferenceValue("match", match);
        var shot = new CameraPlayableDollyTrackPlayerClip
        {
            End = 1, Match = new("match"), Template = { HomeTeam = false, PlayerPosition = position },
        };
        Perform(new CameraPlayableTrack("Camera", shot), Intro.Camera);
        Assert.Equal(yaw, Intro.Camera.Rotation.ToEuler().Y, 0.01f);
    }

    [Fact]
    public void APoseIsTurnedHalfRoundForTheOtherEndAndKeepsItsHeight()
    {
        var pose = new PlayerPlayableAnimationClip
        {
            End = 1,
            Template =
            {
                SetObjectPosition = true, ObjectPosition = new(2, 1, 5), SetHeadingAndVelocity = true, HeadingAngle = 90,
            },
        };
        Perform(new PlayerPlayableTrack("Host", pose), Host);
        Perform(new PlayerPlayableTrack("Guest", pose), Guest);

        // The same clip gives mirrored results. The home player has X and Z negated, keeps the
        // height of 1 and takes the heading as given, while the visitor keeps the position and has
        // 90 turned by 180 to -90.
        Assert.Equal((new Vector3(-2, 1, -5), 90), (Host.Position, Host.Motion.CurrentHeadingAngle));
        Assert.Equal((new Vector3(2, 1, 5), -90), (Guest.Position, Guest.Motion.CurrentHeadingAngle));
    }

    [Fact]
    public void AnIdleSpotStaysOnItsSideWhenItsClipRunsAgain()
    {
        var idle = new PlayerPlayableIdleClip { End = 1, Template = { Position = new(3, 10), AdjustForTeamHeading = true } };
        Perform(new PlayerPlayableTrack("Host", idle), Host);
        player.Pause();
        // He is moved away so that only a second run of the clip can put him back. The spot (3,
        // 10) becomes (3, -10) for his side, and if the clip stored the turned spot and turned it
        // again, he would land at 10.
        Host.RinkPosition = default;
        player.Play();

        Assert.Equal(new(3, -10), Host.RinkPosition);
        Assert.Equal(-1, Host.RinkForward.Y, 0.001f);
    }

    [Fact]
    public void ATauntWaitsForItsPlayerTakesHisStickForItsTimeAndIsAnnouncedOnce()
    {
        var bruiser = match.HomeTeam.players[3];
        bruiser.playerData.TauntDisableStick = true;
        List<string> heard = [];
        match.OnTaunt.Add(this, _ => heard.Add("taunt"));
        match.OnTauntFinish.Add(this, _ => heard.Add("finish"));
        var track = new PlayerPlayableTrack("Host", new PlayerPlayableTauntClip { End = 1 });

        // The track first gets the match, which is no player, so the clip begins with nobody to
        // act on. The real player is bound afterwards, and the taunt must still start.
        Perform(track, match);
        player.SetBinding(track, bruiser);
        match.For(0.5f);
        Assert.Equal((AnimationState.Taunt, false), (bruiser.Motion.CurrentAnimationState, bruiser.Stick!.ActiveSelf));
        // The clip ends at second 1 and this leads past it. Both events must have come exactly
        // once, however many frames the clip ran and though its player came late.
        match.For(1);
        Assert.Equal(["taunt", "finish"], heard);
        Assert.True(bruiser.Stick.ActiveSelf);
    }

    [Fact]
    public void ACryFadesWithItsClipAndIsCutOffWithItsVolumeRestored()
    {
        var audio = match.Stadium.crowd!.AudioSystem;
        var cry = new CrowdAudioPlayableTriggerClip { End = 1, EaseOut = 1 };
        cry.Template.Trigger = CrowdAudio.AudioTrigger.Boo;
        // The ease out of 1 covers the whole clip, so at 0.75 a quarter of the volume is left.
        Perform(new CrowdAudioPlayableTrack("Cries", cry), audio, from: 0.75f);
        Assert.Equal((true, 0.25f), (audio.boo!.IsPlaying, audio.boo.Volume));

        // Stopping in the middle of the fade must also put the volume back to 1, or the next use
        // of this sound would start at a quarter.
        player.Stop();
        Assert.Equal((false, 1), (audio.boo.IsPlaying, audio.boo.Volume));
    }

    [Fact]
    public void AStandAloneControlCountsVariationsFromOneAndCastsByOrder()
    {
        var control = player.Owner.Add(new TimelineControl
        {
            Timeline = player, Camera = Intro.Camera, CameraTrackName = "Camera", PlayerTrackName = "Player",
        });
        TimelineTrack[] tracks =
        [
            new CameraPlayableTrack("Camera Variation1"), new PlayerPlayableTrack("Player Away LeftWing"),
            new PlayerPlayableTrack("Player Home Goalie"), new CrowdPlayableTrack("Crowd"),
        ];
        // The first variation gets the camera although the control knows only the plain name
        // "Camera". The visitors' track is filled by place in the list of active players, and the
        // home goalie and the crowd stay unbound.
        control.Setup(match, new Timeline(tracks));
        Assert.Equal([Intro.Camera, match.AwayTeam.ActiveRinkPlayers[1], null, null], tracks.Select(player.GetBinding));
    }

    /// <summary>
    /// Puts a single track in the player and starts it at the given second. The asset is set before
    /// the binding and the start time before Play, because playback applies both at once.
    /// </summary>
    void Perform(TimelineTrack track, object bound, float from = 0)
    {
        player.Asset = new(track);
        player.SetBinding(track, bound);
        player.InitialTime = from;
        player.Play();
    }
}
