namespace Blueline.Content;

/// <summary>Who plays what, apart from the players and the puck.</summary>
static class SoundTemplates
{
    const int MatchChannels = 6;

    public static void Register()
    {
        Assets.AddTemplate("MatchAudio", Match);
        World.Spawn(Menus());
    }

    public static SceneObject Crowd()
    {
        var stands = New("Crowd audio");
        AudioSource Bed(string name) => stands.Add(new AudioSource { Clip = Sounds.One(name) });
        AudioSource Cry(string name, float volume = 1) =>
            stands.Add(new AudioSource { Variants = Sounds.Takes(name), Volume = volume });

        return stands.With(new CrowdAudio
        {
            ambient = Bed("crowd_lively"),
            ambientAway = Bed("crowd_ambient"),
            playerEntry = Cry("crowd_cheer", 0.7f),
            cheer = Cry("crowd_cheer"),
            oh = Cry("crowd_oh"),
            disappointed = Cry("crowd_disappointed"),
            boo = Cry("crowd_boo"),
            gainPossession = Cry("crowd_applause"),
            losePossession = Cry("crowd_disappointed", 0.5f),
        });
    }

    public static AudioSource Intro() => new() { Variants = Sounds.Takes("prepare_faceoff") };

    static SceneObject Match()
    {
        var root = New("Match audio");
        return root.With(new MatchAudio
        {
            Channels = [.. Enumerable.Range(0, MatchChannels).Select(_ => root.Add(new AudioSource()))],
            AudioClipWhistle = Sounds.One("whistle"),
            AudioClipPuckDropped = Sounds.One("puck_dropped"),
            AudioClipGoalBuzzer = Sounds.One("goal_buzzer"),
            AudioClipGoalScored = Sounds.One("goal_scored"),
            AudioClipEndPeriod = Sounds.One("end_period"),
            AudioClipSuddenDeath = Sounds.One("sudden_death"),
            AudioClipPrepareFaceoff = Sounds.Takes("prepare_faceoff"),
            AudioClipsPostMatchWin = [Sounds.One("win")],
            AudioClipsPostMatchLose = [Sounds.One("lose")],
            VolumePrepareFaceoff = 1,
        });
    }

    static SceneObject Menus()
    {
        var root = New("Sound");
        AudioSource Source(string name, bool loop = false) => root.Add(new AudioSource { Clip = Sounds.One(name), Loop = loop });

        return root.With(
            new MixerController { MenuMusicSource = Source("menu_music", loop: true) },
            new MenuAudio { Move = Source("menu_move"), Press = Source("menu_press") });
    }
}
