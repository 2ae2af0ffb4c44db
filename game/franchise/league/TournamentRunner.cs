using Championship;
using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>Brings the club's league into play once the club is founded, and starts its matches.</summary>
public sealed class TournamentRunner : ChampionshipRunner<FranchiseLeague>
{
    public required Rulebook Rules;

    /// <summary>How well the computer plays at first, for each tier of the club.</summary>
    public required TeamDifficultySettings[] Difficulties;
    public MenuNavigation? FrontEndNavigation;
    public SceneObject? EnergyStore;

    bool _initialized;

    /// <summary>The league's matches cost no energy.</summary>
    public static bool IsEnergyAvailable() => true;
    public static bool IsEnergyConsumingGameMode() => false;
    public static void GoIntoTutorialGame() => MatchLoader.Instance?.PlayTutorialMatch();

    public FranchiseLeague? GetLeague() => Current;

    public void OnStartLeagueClicked()
    {
        Log.Info("Franchise mode");
        OnModeClicked(Mode);
    }

    public override void GoIntoGame()
    {
        if (Current is not { } league || league.GetUserFixture() is not { } fixture) return;
        var home = LineUp(league, fixture.HomeTeamId);
        bool atHome = fixture.HomeTeamId == league.GetUserTeamId();
        var economy = EconomyController.Instance!;
        string stadium = atHome ? economy.GetUserStadiumItemName() : home.StadiumSceneName;
        int gateMoney = atHome ? economy.GetUserStadiumGameDayIncome() : 0;
        var away = LineUp(league, fixture.AwayTeamId);
        int tier = FranchiseTeamManager.Instance!.GetFranchise().Data.Tier;
        var difficulty = league.Definition.Form?.RivalsAt(league.SaveData.Form, Difficulties[tier]) ?? Difficulties[tier];
        MatchLoader.Instance?.PlayLeagueMatch(new(league, home, away, atHome, stadium, Rules, difficulty, gateMoney));
    }

    public override void OnWinClicked()
    {
        if (Active is not null) FranchiseTeamManager.Instance?.OnMatchEnded(null);
        base.OnWinClicked();
    }

    public void ShowRelevantLockedShopPopup()
    {
        if (EnergyStore is not null) FrontEndNavigation?.PopupShow(EnergyStore);
    }

    protected override void Created() => Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);

    protected override void Step()
    {
        if (_initialized || FranchiseTeamManager.Instance is not { } manager) return;
        if (Current is not null) Active = Current;
        else if (manager.DisableTutorials || manager.GetFranchise().Tutorials.HasEventFired(TutorialConstants.kFranchiseCreated))
        {
            Log.Info("Creating tournament");
            OnStartLeagueClicked();
        }
        _initialized = Current is not null;
    }

    /// <summary>
    /// A squad has its centre last, and the match wants him after the goalie. Everybody keeps his own position, wherever he
    /// plays.
    /// </summary>
    static HockeyTeamData LineUp(FranchiseLeague league, int teamId)
    {
        var team = league.GetTeamData(teamId)!.Copy();
        PlayerData[] players = [.. team.PlayerData.Select(player => player.Copy())];
        team.PlayerData = teamId == league.GetUserTeamId() ? [players[0], players[^1], .. players[1..^1]] : players;
        return team;
    }

    /// <summary>The manager has dropped the league that was in play.</summary>
    void OnReloadCloudSaveRequired()
    {
        _initialized = false;
        LoadTournaments();
    }
}
