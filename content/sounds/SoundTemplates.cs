/*
 * Builds the objects that carry the sounds of the crowd, the match, the menus and a stadium's
 * surroundings. Register offers the match's object as a template and spawns the menus' one at
 * once, while the other methods hand what they build to their caller. The builders that drive
 * several sources make the object first, add the sources to it, and then attach the component that
 * refers to them. Each source's AudioGroup decides which of the mixer's levels applies to it.
 */
namespace Blueline.Content;

/// <summary>Who plays what, apart from the players and the puck.</summary>
static class SoundTemplates
{
    const int MatchChannels = 6;

    /// <summary>
    /// Meant to run once, as each call spawns another object with menu music and a mixer
    /// controller.
    /// </summary>
    public static void Register()
    {
        Assets.AddTemplate("MatchAudio", Match);
        World.Spawn(Menus());
    }

    public static SceneObject Crowd()
    {
        var stands = New("Crowd audio");
        // Plays one fixed clip at an even pitch, whereas Cry picks from numbered takes and lets
        // the pitch stray, so that a repeated shout does not sound the same each time.
        AudioSource Fans(string name) => stands.Add(new AudioSource { Clip = Sounds.One(name), Group = AudioGroup.Ambience });
        AudioSource Cry(string name, float volume = 1) =>
            stands.Add(new AudioSource
            {
                Variants = Sounds.Takes(name), Volume = volume, Group = AudioGroup.Ambience, PitchSpread = Sounds.PitchSpread,
            });

        // Each role has a source of its own even where the takes are shared: disappointment sounds
        // at full volume, but at half when possession is lost.
        return stands.With(new CrowdAudio
        {
            ambient = Fans("crowd_lively"),
            ambientAway = Fans("crowd_ambient"),
            incidental = [Fans("fans_chant"), Fans("fans_horn"), Fans("fans_whistle")],
            playerEntry = Cry("crowd_cheer"),
            cheer = Cry("crowd_cheer"),
            oh = Cry("crowd_oh"),
            disappointed = Cry("crowd_disappointed"),
            boo = Cry("crowd_boo"),
            gainPossession = Cry("crowd_applause"),
            losePossession = Cry("crowd_disappointed", 0.5f),
        });
    }

    /// <summary>
    /// Belongs to no object yet; the caller has to add it to one.
    /// </summary>
    public static AudioSource Intro() => new() { Variants = Sounds.Takes("prepare_faceoff") };

    /// <summary>What is heard of a stadium's surroundings now and then.</summary>
    public static SceneObject Nearby(AudioClip[] takes, float soonest, float latest) => New("Nearby sound",
        new AudioSource { Variants = takes, Group = AudioGroup.Ambience },
        new TollmarkAudioSourceAmbient { RandomPlayRangeSeconds = new(soonest, latest), PanStereoRange = new(-0.7f, 0.7f) });

    static SceneObject Match()
    {
        var root = New("Match audio");
        // The channels are bare sources without a clip or group of their own, and the clips are
        // kept beside them.
        return root.With(new MatchAudio
        {
            Channels = [.. Enumerable.Range(0, MatchChannels).Select(_ => root.Add(new AudioSource()))],
            AudioClipWhistle = Sounds.One("whistle"),
            AudioClipPuckDropped = Sounds.One("puck_dropped"),
            AudioClipTransition = Sounds.One("wipe"),
            AudioClipShootoutTurn = Sounds.One("shootout_turn"),
            AudioClipMinigame = Sounds.One("goalie_waits"),
            AudioClipMinigamePuck = Sounds.One("goalie_sees"),
            AudioClipChainWallCollision = Sounds.Takes("chain_hit"),
            AudioClipGoalBuzzer = Sounds.One("goal_buzzer"),
            AudioClipGoalScored = Sounds.One("goal_scored"),
            AudioClipEndPeriod = Sounds.One("end_period"),
            AudioClipSuddenDeath = Sounds.One("sudden_death"),
            AudioClipPrepareFaceoff = Sounds.Takes("prepare_faceoff"),
            AudioClipsPostMatchWin = [Sounds.One("win"), Sounds.One("win_2")],
            AudioClipsPostMatchLose = [Sounds.One("lose"), Sounds.One("lose_2")],
            VolumePrepareFaceoff = 1,
        });
    }

    static SceneObject Menus()
    {
        var root = New("Sound");
        AudioSource Click(string name) => root.Add(new AudioSource { Clip = Sounds.One(name), Group = AudioGroup.Interface });

        // Interface stays at 1 in all but the muted snapshot, so clicks are heard while loading
        // and in play. Music drops to 0.4 for loading and to 0 in a match, where the ambience
        // rises from 0 to 1.
        return root.With(
            new MixerController
            {
                MenuSnapshot = new(Effects: 1, Ambience: 0.3f, Music: 1, Interface: 1),
                LoadingSnapshot = new(Effects: 0.5f, Ambience: 0, Music: 0.4f, Interface: 1),
                GameSnapshot = new(Effects: 1, Ambience: 1, Music: 0, Interface: 1),
                MutedSnapshot = new(Effects: 0, Ambience: 0, Music: 0, Interface: 0),
                MenuMusicSource = root.Add(
                    new AudioSource { Variants = Sounds.Takes("menu_music"), Loop = true, Group = AudioGroup.Music }),
            },
            new MenuAudio { Move = Click("menu_move"), Press = Click("menu_press"), Back = Click("menu_back") });
    }
}
