using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>Takes the player from the menus into a match and back, and books what the match has brought.</summary>
public sealed partial class MatchLoader : Singleton<MatchLoader>
{
    public const string kInterstitialPlacementName = "Interstitial", kLocationName = "PostMatch";

    const float FadeOutSeconds = 0.3f;

    public required string MatchGeneratorPrefabName;
    public required TeamDifficultySettings UserDifficultySettingsTier0, UserDifficultySettings;
    public required TeamDifficultySettings AIDifficultySettingsTier0, AIDifficultySettingsTier1, AIDifficultySettingsTier2;
    public required TeamDifficultySettings AIDifficultySettings;

    /// <summary>The share of it that a side's goalie has on a ladder, for each tier and the last for all above.</summary>
    public required IReadOnlyList<float> UserGoalieEnergy, AIGoalieEnergy;

    /// <summary>Until the player has won so many, the computer leaves slap shots and super powers to him.</summary>
    public required int GentleWins;

    /// <summary>The first is used for every match.</summary>
    public required IReadOnlyList<TimeProfile> TimeProfiles;
    public required Rulebook Rules;

    /// <summary>The menus, which make way for the loading screen.</summary>
    public SceneObject? MainCanvas;
    public Template? TutorialMatchPrefab, TutorialRecapPrefab, BossMatchPrefab, UserAudioPrefab;

    /// <summary>What the opposing goalie looks like in a boss match.</summary>
    public string? BossLook;
    public required HockeyTeamData TutorialHomeTeam, TutorialAwayTeam;
    public string TutorialStadiumName = "stadium_06";

    bool isTutorial;
    LeagueMatch? leagueMatch;

    /// <summary>From the moment at which a match is asked for until it is gone.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>The present match, or the last, has been decided and booked.</summary>
    public bool IsCounted { get; private set; }

    /// <summary>A match has begun and is yet to be booked.</summary>
    public bool IsResultDue => IsBusy && !IsCounted;

    /// <summary>A match has ended since the arcade's hub last looked. The league's are none of its business.</summary>
    public bool MatchPlayed { get; set; }

    /// <summary>The present match, or the last, is one of the club's league.</summary>
    public bool WasLeagueMatch => leagueMatch is not null;

    /// <summary>The player has paid for the present match, or the last, with energy.</summary>
    public bool HasCostEnergy { get; set; }

    /// <summary>The cash that the present match brings the club, or the last one has brought.</summary>
    public int GateMoney => leagueMatch?.GateMoney ?? 0;

    /// <summary>Of the present match; none in the menus.</summary>
    public MatchGenerator? Generator { get; private set; }

    static GameMode? ActiveMode => PlayerCollectionController.Instance?.ActiveGameMode;

    /// <summary>Plays the fixture of the active mode.</summary>
    public void PlayMatch(bool bossMatch) => Begin(generator => SetUpFixture(generator, bossMatch));

    public void PlayLeagueMatch(LeagueMatch match) => Begin(generator => SetUpLeagueMatch(generator, match));
    public void PlayTutorialMatch() => Begin(SetUpTutorial);

    /// <summary>Another player has had no match yet.</summary>
    protected override void Established() => Listen(CloudServices.Events.OnUserIDChange, (_, _) =>
    {
        if (IsBusy) return;
        MatchPlayed = false;
        leagueMatch = null;
    });

    protected override void MetCopy(MatchLoader latecomer) => MainCanvas = latecomer.MainCanvas;

    void Begin(Func<MatchGenerator, bool> setUp)
    {
        if (IsBusy) return;
        IsBusy = true;
        IsCounted = false;
        HasCostEnergy = false;
        Run(Load(setUp));
    }

    IEnumerator<Wait> Load(Func<MatchGenerator, bool> setUp)
    {
        MatchPlayed = false;
        isTutorial = false;
        leagueMatch = null;
        MainCanvas?.SetActive(false);
        Loading.Instance?.Show(showText: true);
        MixerController.Instance?.SetInTransition();
        yield return Wait.NextFrame;

        Generator = CreateGenerator();
        if (!setUp(Generator))
        {
            StayInMenus();
            yield break;
        }
        MainCanvas = null;
        Generator.TimeProfile = TimeProfiles[0];
        Generator.ImportantHumanWin = false;
        Generator.GenerateMatch(unloadActiveSceneFirst: false, loadAdditively: false);
    }

    MatchGenerator CreateGenerator()
    {
        var generator = Assets.Require<Template>(MatchGeneratorPrefabName).Copy(Owner).Get<MatchGenerator>()!;
        generator.Rules = Rules with { };
        generator.OnMatchGenerated.Add(this, OnMatchGenerated);
        generator.OnMatchEnded.Add(this, OnMatchEnded);
        generator.OnMatchDestroyed.Add(this, () => Run(ReloadFrontEnd()));
        return generator;
    }

    void OnMatchGenerated()
    {
        Loading.Instance?.Hide(delay: true);
        MixerController.Instance?.SetInGame();
        WatchForDecision(Generator!.GeneratedMatch!);
    }

    void StayInMenus()
    {
        Log.Error("There is no fixture to play: choose a mode and an opponent first.");
        DestroyGenerator();
        MainCanvas?.SetActive(true);
        Loading.Instance?.Hide(delay: false);
        MixerController.Instance?.SetInMenu();
    }

    IEnumerator<Wait> ReloadFrontEnd()
    {
        Loading.Instance?.Show(showText: true);
        // The controls have noted which of their prompts were shown.
        FranchiseTeamManager.Instance?.GetFranchise().Save();
        yield return Wait.NextFrame;

        // An advert is to be heard, and has silenced the stadium.
        var listener = AudioListener.Instance;
        while (listener.Volume > 0 && AdvertisementController.Instance is not { IsAdShowing: true })
        {
            listener.Volume = Math.Max(0, listener.Volume - Time.UnscaledDelta / FadeOutSeconds);
            yield return Wait.NextFrame;
        }

        DestroyGenerator();
        yield return Wait.For(World.Current.Scenes.Load(SceneNames.FrontEnd));
        MixerController.Instance?.SetInMenu();
        listener.Volume = 1;
        yield return Wait.For(Assets.ReleaseUnused());
        GC.Collect();
    }

    void DestroyGenerator()
    {
        Generator?.Owner.DestroyNow();
        Generator = null;
        IsBusy = false;
    }
}
