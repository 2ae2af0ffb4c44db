namespace ZazovaZido;

/// <summary>What a ladder and the league are climbed for: the squad cheers behind its trophy, to a music of its own.</summary>
public sealed class ChampionsCeremony : Component
{
    /// <summary>However fast the player presses on, he gets to see them.</summary>
    const float LeastSeconds = 1.5f;

    public required MenuNavigation MenuNavigation;
    public required GameModeController GameModeController;
    public required MenuPlayerGenerator MenuPlayerGenerator;

    /// <summary>Where the three skaters stand.</summary>
    public required SceneObject[] LineupContainers;
    public required Text Club, Feat, NewMode;
    public required SceneObject NewModeSign;

    /// <summary>What was won, before the place where it was won.</summary>
    public required Image Trophy, Place;
    public required Sprite LadderTrophy, LeagueTrophy, LeaguePlace;
    public required AudioSource Music;

    HockeyTeamData? _team;

    /// <summary>The ladder that was won, and the mode that this opens. The league has neither.</summary>
    GameMode? _ladder, _opened;

    /// <summary>Notes that the title of the league has been celebrated.</summary>
    Action? _noteSeen;
    float _shownAt;

    /// <summary>For the next showing.</summary>
    public void CelebrateLadder(GameMode ladder)
    {
        _ladder = ladder;
        _noteSeen = null;
        var collection = PlayerCollectionController.Instance!;
        _team = collection.ActiveTeamData;
        var next = GameModeController.GetGameModeRequiredToUnlockAtTier(ladder.GameModeDefinitionName, ladder.Data.Tier + 1);
        _opened = next is not null && collection.CountMissingCharacters(next) == 0 ? next : null;
        bool isLast = GameModeController.Modes.All(mode => mode.IsTopTier(mode.Data.Tier));
        Feat.Value = isLast ? Localisation.Get("Champions/EveryLadder") : Localisation.Format("Champions/Ladder", ladder.Title);
        Trophy.Sprite = LadderTrophy;
        Place.Sprite = ladder.Definition.ProgressionBackgroundTexture;
    }

    /// <summary>For the next showing.</summary>
    public void CelebrateLeague(Action? noteSeen = null)
    {
        _noteSeen = noteSeen;
        _ladder = _opened = null;
        _team = FranchiseTeamManager.Instance!.GetTeamData();
        Feat.Value = Localisation.Get("Champions/League");
        Trophy.Sprite = LeagueTrophy;
        Place.Sprite = LeaguePlace;
    }

    public void OnContinuePressed()
    {
        if (Time.RealNow < _shownAt + LeastSeconds) return;
        if (_opened is { Data.Locked: true })
        {
            // There its lock falls, and the ladder's button settles the news.
            MenuNavigation.NavigateSideways(GameModeController.ArcadeModeSelectMenu);
            return;
        }
        _noteSeen?.Invoke();
        _ladder?.Data.TierChange = false;
        _ladder?.Save();
        MenuNavigation.NavigateBack();
    }

    protected override void WhenEnabled()
    {
        if (_team is not { } team) return;
        _shownAt = Time.RealNow;
        Club.Value = FranchiseTeamManager.Instance!.GetFranchise().TeamInfo.TeamName ?? "";
        NewModeSign.SetActive(_opened is not null);
        if (_opened is not null) NewMode.Value = Localisation.Format("Champions/NewMode", _opened.Title);
        MenuPlayerGenerator.Dress(team, team.HomeKit!);
        foreach (var (index, spot) in LineupContainers.Index())
        {
            int place = index + 1;
            if (team.PlayerData[place] is { } skater) MenuPlayerGenerator.Stand(skater, place, spot).Cheer(way: index);
        }
        Run(PlayMusic());
    }

    protected override void Step()
    {
        if (MenuNavigation.TakeBackKey(Owner)) OnContinuePressed();
    }

    protected override void WhenDisabled()
    {
        foreach (var spot in LineupContainers) spot.Below<MenuPlayer>(includeInactive: true)?.Owner.DestroyNow();
        Music.Stop();
        MixerController.Instance?.SetInMenu();
    }

    /// <summary>The menus' own music rests until it is over.</summary>
    IEnumerator<Wait> PlayMusic()
    {
        MixerController.Instance?.MenuMusicSource?.Stop();
        Music.Play();
        yield return Wait.Until(() => !Music.IsPlaying);
        MixerController.Instance?.SetInMenu();
    }
}
