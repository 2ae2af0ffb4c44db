using Blueline.Tools;
using Regex = System.Text.RegularExpressions.Regex;

namespace Blueline.Tests;

public class SoundTests
{
    /// <summary>What a match of two computers does not bring, or only by luck; the other tests hear these.</summary>
    static readonly string[] Staged =
    [
        "menu_music", "menu_move", "menu_press", "menu_back", "shootout_turn", "goalie_waits", "goalie_sees", "win", "lose",
        "sudden_death", "hit_frame", "hit_glass", "glass_shatter", "chain_hit", "siren", "dragon", "gulls", "ship_horn",
        "armour_rings", "egg_shatter", "coins_scatter", "zone_warning", "zone_strike", "puck_vanish", "puck_heap", "prize_taken",
        "sidestep",
    ];

    readonly List<string> heard = [];

    [Fact]
    public void AMatchAndTheAbilitiesPlayEverySoundThatNoScreenNames()
    {
        var match = Listening(Play.Match(seed: 4, new() { AwayTeam = 1, TimeProfile = 1 }));
        match.ToTheEnd();
        foreach (var ability in Abilities.Definitions.Where(ability => ability.State is not null))
        {
            var power = new Power(ability.Name);
            Listening(power.Match);
            power.Fire().UntilAction().UntilFinish().Match.For(2);
        }

        var made = Directory.GetFiles(Path.Combine(Assets.ContentFolder, "assets", "Sounds")).Select(SoundOf);
        string screens = string.Concat(Directory
            .EnumerateFiles(Path.Combine(Assets.ContentFolder, "screens"), "*.cs", SearchOption.AllDirectories)
            .Select(File.ReadAllText));
        var unheard = made.Except(heard).Except(Staged)
            .Where(sound => !sound.StartsWith("voice_") && !screens.Contains($"\"{sound}\"")).ToList();
        Assert.True(unheard is [], $"Never heard: {string.Join(' ', unheard)}");
    }

    [Theory]
    [InlineData(6, 0.5f, 0, "hit_boards")]
    [InlineData(10, 2, 0, "hit_glass")]
    [InlineData(-3, 0.6f, -RinkConstants.kGoalLineOffset, "hit_frame")]
    public void ThePuckSoundsLikeWhatItHits(float x, float y, float z, string sound)
    {
        var match = Listening(Play.InPlay());
        foreach (var player in match.Players) player.movementAI.WarpToTarget(new(0, 20), 0);
        match.Launch(new(x, y, z), new(30, 0, 0)).For(0.3f);
        Assert.Contains(sound, heard);
    }

    [Theory]
    [InlineData(1, 0, "end_period")]
    [InlineData(1, 1, "end_period")]
    [InlineData(3, 0, "sudden_death")]
    [InlineData(3, 1, "end_period win")]
    [InlineData(3, -1, "end_period lose")]
    public void TheOrganGivesItsVerdictOnlyAfterTheLastPeriod(int period, int lead, string sounds)
    {
        var match = Listening(Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true }));
        match.Clock.currentPeriodNumber = period;
        match.HomeTeam.score = 1 + lead;
        match.AwayTeam.score = 1;
        match.SoundHorn().For(0.1f);
        Assert.Equal(sounds.Split(' '), heard.Intersect(["end_period", "sudden_death", "win", "lose"]));
    }

    [Fact]
    public void ACheckThatTheDancerShrugsOffIsHeard()
    {
        var power = new Power("ThreeSixtySpinDodge").Fire().UntilFinish();
        Listening(power.Match).OnBodyCheckHitInRange.Raise(power.Opponent, power.Caster);
        power.Match.For(0.1f);
        Assert.Contains("sidestep", heard);
    }

    [Fact]
    public void TheHostsFansAnswerAGoalAgainstThemAlsoRightAfterTheirGoaliesFall()
    {
        var match = Listening(Play.InPlay());
        match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!.energy.TakeDamage(1e6f, source: null);
        match.For(1);
        Assert.Contains("crowd_boo", heard);
        heard.Clear();
        match.Score(match.AwayTeam.players[1]).For(0.1f);
        Assert.Contains("crowd_disappointed", heard);
    }

    [Fact]
    public void APauseEndsAGoalsNoiseWhileTheCrowdMurmursOn()
    {
        var match = Listening(Play.InPlay());
        match.Score(match.HomeTeam.players[1]).For(0.2f);
        Assert.Superset(new HashSet<string> { "goal_buzzer", "goal_scored", "whistle", "crowd_cheer" }, Sounding());

        // Even a restless player's crowd keeps its full voice.
        match.OnPauseRequest.Raise();
        match.For(0.2f).OnResumeRequest.Raise();
        match.OnPauseRequest.Raise();
        match.For(6);
        Assert.Equal(1, match.Stadium.crowd!.AudioSystem.cheer!.Volume);
        Assert.Equal(["crowd_ambient", "crowd_lively"], Sounding().Where(sound => sound != "fans").Order());
        match.OnResumeRequest.Raise();
        Assert.DoesNotContain(Sounding(), sound => sound is "goal_buzzer" or "goal_scored" or "crowd_cheer");
    }

    [Fact]
    public void WhoSkipsTheIntroHearsOneOrgan()
    {
        Front.Start(ObjectiveScripts.Renew);
        var match = Front.PlayLadder().For(1);
        while (match.Path == StatePaths.Intro)
        {
            match.StateManager.StateMachine.Skip();
            match.For(0.1f);
        }
        match.UntilState(StatePaths.PrepareFaceoff).For(0.5f);
        Assert.Single(World.Running<AudioSource>().SelectMany(source => source.Voices),
            voice => SoundOf(voice.Clip.Name) == "prepare_faceoff");
    }

    [Fact]
    public void AnAdvertAfterALostMatchIsHeardFromItsBeginning()
    {
        Front.Start();
        ClientSideMetricsController.Instance!.DebugSetGameUsageTime(1000);
        for (int lost = 0; lost < 14; lost++) UserStatsAccessor.MatchCompleted(won: false);
        var match = Front.PlayLadder();
        match.AITeam.score = 1;
        Front.ShowResult(match);
        match.StateManager.StateMachine.Skip();
        Assert.True(AdvertisementController.Instance!.IsAdShowing);
        for (int frame = 0; frame < 120; frame++)
        {
            World.Current.Step();
            Assert.Equal(1, AudioListener.Instance.Volume);
        }
    }

    [Fact]
    public void EscapeAnswersInAMatchToo()
    {
        Listening(Play.InPlay(options: Hands.HumanAtHome));
        Hands.Tap(Key.Escape);
        Assert.Contains("menu_back", heard);
    }

    [Fact]
    public void AReplayLetsTheSticksAndThePuckBeHeardAgain()
    {
        var match = Listening(Replays.After(3));
        match.Launch(new(10, 0.2f, 0), new(30, 0, 0)).For(0.5f).ToTheReplay();
        heard.Clear();
        match.For(6);
        Assert.Superset(new HashSet<string> { "stick_receive", "hit_boards", "stride" }, heard.ToHashSet());
    }

    [Fact]
    public void APauseHoldsTheSoundsOfAReplayToo()
    {
        var match = Replays.After(3).ToTheReplay();
        match.Until(() => Sounding().Contains("stride")).OnPauseRequest.Raise();
        Assert.DoesNotContain("stride", Sounding());
        match.OnResumeRequest.Raise();
        Assert.Contains("stride", Sounding());
    }

    [Fact]
    public void AShootoutHoldsItsBreathForEveryTakerAndForTheGoalie()
    {
        var match = Listening(Play.Match(options: Hands.HumanAtHome));
        MatchScripts.SkipToShootout(match);
        match.UntilState(StatePaths.ShootoutInPlay, within: 90).PuckGoesLoose();
        match.Until(() => heard.Contains("goalie_sees"));
        Assert.Equal(["shootout_turn", "shootout_turn", "goalie_waits", "goalie_sees"],
            heard.Where(sound => sound == "shootout_turn" || sound.StartsWith("goalie_")));
        match.UntilState(StatePaths.ShootoutEndPlay).For(0.5f);
        Assert.DoesNotContain("goalie_waits", Sounding());
    }

    [Fact]
    public void OfALineThatTauntsTogetherOneSpeaksAndNextTimeAnother()
    {
        // By then nobody is hoarse any more from the intro.
        var match = Play.InPlay().For(15);
        foreach (var player in match.HomeTeam.players) player.playerData.TauntAudioClip = Sounds.One("voice_deep_taunt_1");
        HashSet<(AudioSource, long)> spoken = [];
        World.Current.OnRendered.Add(this, () => spoken.UnionWith(
            from source in World.Running<AudioSource>()
            from voice in source.Voices
            where voice.Clip.Name.Contains("_taunt")
            select (source, voice.Id)));
        for (int time = 1; time <= 2; time++)
        {
            foreach (var player in match.HomeTeam.ActiveRinkPlayers) match.OnTaunt.Raise(player);
            match.For(3);
            Assert.Equal((time, time), (spoken.Count, spoken.DistinctBy(line => line.Item1).Count()));
        }
    }

    [Fact]
    public void TheMenusHaveMusicAndClicksWhichEndWithThem()
    {
        Front.Start();
        Hands.Tap(Key.Up);
        Assert.Equal(["menu_move", "menu_music"], Sounding().Order());
        Hands.Tap(Key.Down, Key.Enter);
        Assert.Contains("menu_press", Sounding());
        Front.Settle();
        Front.PlayLadder();
        Play.Until(() => !Sounding().Contains("menu_music"), within: 4);
        Assert.Equal(0, AudioListener.Instance.LevelOf(AudioGroup.Music), tolerance: 0.02f);
    }

    [Fact]
    public void MenusThatOpenBehindAnAdvertPlayTheirMusicWhenItIsOver()
    {
        Front.Start();
        AdProvider.AdAudioStarting.Raise();
        MixerController.Instance!.SetInMenu();
        Assert.DoesNotContain("menu_music", Sounding());
        AdProvider.AdAudioFinishing.Raise();
        Assert.Contains("menu_music", Sounding());
    }

    [Fact]
    public void ANewRequestCancelsTheStepsThatWouldSilenceIt()
    {
        Front.Start();
        var mixer = MixerController.Instance!;
        mixer.Muted = true;
        mixer.Muted = false;
        mixer.SetInGame();
        mixer.SetInMenu();
        for (int frame = 0; frame < 180; frame++) World.Current.Step();
        Assert.Contains("menu_music", Sounding());
        Assert.Equal((1, 1), (AudioListener.Instance.Volume, AudioListener.Instance.LevelOf(AudioGroup.Music)));
    }

    [Fact]
    public void AnAdvertSilencesCrowdAndSceneryAndOnlyTheCrowdComesBack()
    {
        var match = Listening(Play.InPlay(options: Play.Even with { StadiumScene = 5 }));
        Play.Until(() => Sounding().Contains("gulls"), within: 21);
        AdProvider.AdAudioStarting.Raise();
        Assert.DoesNotContain(Sounding(), sound => sound.StartsWith("crowd_") || sound == "gulls");
        AdProvider.AdAudioFinishing.Raise();
        Assert.Equal(["crowd_ambient"], Sounding().Intersect(["crowd_ambient", "gulls", "menu_music"]));
    }

    [Fact]
    public void AnAbilitysMusicEndsWithItsEffectAndAClipThatIsNotThereIsPassedOver()
    {
        var match = Listening(Play.InPlay());
        var caster = match.HomeTeam.players[1];
        var ability = new ArcadeSpecialAbility { AudioClipMusic = Sounds.One("win"), AudioClips = [Sounds.One("ship_horn")] };
        caster.playerData.SpecialAbility = ability;
        match.OnSpecialAbilityStart.Raise(new(caster, ability));
        match.OnPlayerSpecialAbilityAudioClipRequest.Raise(caster, 1);
        match.OnPlayerSpecialAbilityAudioClipRequest.Raise(caster, 0);
        match.For(0.1f);
        Assert.Equal(["ship_horn", "win"], heard.Where(sound => sound is "win" or "ship_horn").Order());

        match.SpecialAbilityManager.OnEffectActiveStateChange.Raise(caster, false);
        match.For(0.3f);
        Assert.DoesNotContain("win", Sounding());
    }

    [Fact]
    public void SoundThatWasSwitchedOffIsOffFromTheNextStart()
    {
        using var folder = new TemporaryFolder();
        foreach (float volume in (float[])[1, 0])
        {
            _ = new World { Strict = true, DataFolder = folder.Path };
            Catalog.Register();
            Assert.Equal(volume, AudioListener.Instance.Volume);
            UserSettingsAccessor.SoundOn = false;
        }
    }

    static string SoundOf(string file) =>
        Regex.Replace(Path.GetFileNameWithoutExtension(file), @"_\d+$|(?<=^voice|^fans)_[a-z]+", "");

    static HashSet<string> Sounding() => [.. World.Running<AudioSource>().Where(source => source.IsPlaying)
        .SelectMany(source => source.Voices).Select(voice => SoundOf(voice.Clip.Name))];

    Match Listening(Match match)
    {
        HashSet<long> known = [];
        World.Current.OnRendered.Add(this, () => heard.AddRange(World.Running<AudioSource>().SelectMany(source => source.Voices)
            .Where(voice => known.Add(voice.Id)).Select(voice => SoundOf(voice.Clip.Name))));
        return match;
    }
}
