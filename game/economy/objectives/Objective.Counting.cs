using static ZazovaZido.MatchStats;
using static ZazovaZido.PuckShot;

namespace ZazovaZido;

// What advances an objective.
public sealed partial class Objective
{
    bool AsksForCharacter => SubType is ObjectiveSubType.WithCharacter or ObjectiveSubType.WithCharacterKeywords;

    /// <summary>Whether only characters with a super power can meet it.</summary>
    public bool NeedsPower => TargetType == ObjectiveType.UseAbility
        || SubType == ObjectiveSubType.WithCharacterKeywords && KeywordType == ObjectiveKeywordType.AbilityGroup;

    public static bool IsRegularShot(ShotTypes type) => type is ShotTypes.Wrist or ShotTypes.Slap;
    public static bool IsPowerShot(ShotTypes type) => type == ShotTypes.Charged;

    public void OnMatchEnded(Match match)
    {
        bool isTracked = SeasonPassController.Instance?.CurrentSeasonPass is not null
            && _manager is { Data.TrackingActive: true };
        if (!isTracked || EventType != EventHandlerType.Match || !IsInProgress) return;
        if (match.HumanTeam is { } team && IsValidSubType(match)) Advance(CountIn(match, team));
    }

    public void OnObjectiveCompleted(Objective objective)
    {
        bool followsTheList = EventType == EventHandlerType.Other && TargetType == ObjectiveType.DailyListComplete;
        if (!followsTheList || !IsInProgress || _manager?.Data.Daily is not { } daily) return;
        Log.Info("OnObjectiveCompleted");
        Target = daily.Count;
        int completed = daily.NumCompletedOrClaimed();
        if (completed > Progress) Advance(completed - Progress);
    }

    public void OnPlayerTraded(PlayerCard player)
    {
        if (IsInProgress) IncrementProgressAndCheckIfTargetReached();
    }

    // No type of objective counts these.
    public void OnSeasonEnded(FranchiseLeague championship) { }
    public void OnTeamChanged(Franchise franchise) { }
    public void OnStorePurchase(string itemId) { }
    public void OnItemDelivered(string itemId) { }
    public void OnPackOpened(Pack pack, Metrics.PackSource source) { }
    public void OnPackUnlockStarted(int slot) { }

    /// <summary>Whether anything in this match can count.</summary>
    public bool IsValidSubType(Match match) => SubType switch
    {
        ObjectiveSubType.None => true,
        ObjectiveSubType.InGameMode => !string.IsNullOrEmpty(GameModeDefinition)
            && MatchLoader.Instance is not { WasLeagueMatch: true }
            && GameModeDefinition == PlayerCollectionController.Instance?.ActiveGameMode?.GameModeDefinitionName,
        ObjectiveSubType.AtLocation => !string.IsNullOrEmpty(SceneName) && SceneName == World.ActiveScene.Name,
        _ => AsksForCharacter && match.HumanTeam is { } team && HasValidSkater(team),
    };

    /// <summary>Whether what this player does counts.</summary>
    public bool IsPlayerValidSubType(Player player) =>
        SubType is ObjectiveSubType.None or ObjectiveSubType.InGameMode or ObjectiveSubType.AtLocation
        || IsValidCharacterSubtype(player) || IsValidCharacterKeywordSubtype(player);

    public bool IsValidCharacterSubtype(Player player) =>
        SubType == ObjectiveSubType.WithCharacter && player.playerData.PlayerId == PlayerId;

    public bool IsValidCharacterKeywordSubtype(Player player) =>
        SubType == ObjectiveSubType.WithCharacterKeywords && PlayerHasKeyword(player);

    public bool PlayerHasKeyword(Player player) => player.playerData is HockeyPlayerData character && KeywordType switch
    {
        ObjectiveKeywordType.Class => character.Class == KeywordClass,
        ObjectiveKeywordType.Origin => character.ArcadeAttributes.Origin == KeywordOrigin,
        ObjectiveKeywordType.Personality => character.ArcadeAttributes.Personality == KeywordPersonality,
        ObjectiveKeywordType.HomeCountry => character.HomeCountry == KeywordHomeCountry,
        ObjectiveKeywordType.AbilityGroup => HasAbilityOfGroup(character),
        _ => false,
    };

    public bool IsValidPlayerGoal(ShotStat shot) => shot.ScoringPlayer is { } scorer && IsPlayerValidSubType(scorer);
    public bool IsRegularShotGoal(ShotStat shot) => IsRegularShot(shot.ShotType) && IsValidPlayerGoal(shot);
    public bool IsPowerShotGoal(ShotStat shot) => IsPowerShot(shot.ShotType) && IsValidPlayerGoal(shot);

    bool HasValidSkater(Team team)
    {
        foreach (var player in team.AllPlayers)
        {
            if (player.playerData.PlayerId != PlayerCollectionController.GoalieID && IsPlayerValidSubType(player)) return true;
        }
        return false;
    }

    /// <summary>Goalies and the players of a club never have an ability, so only a character without one is a fault.</summary>
    bool HasAbilityOfGroup(HockeyPlayerData character)
    {
        if (character.SpecialAbility is ArcadeSpecialAbility ability) return ability.Group == KeywordAbilityGroup;
        if (!character.IsGoalie && PlayerCollectionController.Instance?.GetCollectionPlayerFromID(character.PlayerId) is not null)
            Log.Error($"Missing Special Ability on: {character.FullName}");
        return false;
    }

    int CountIn(Match match, Team team)
    {
        return TargetType switch
        {
            ObjectiveType.PlayMatches => 1,
            ObjectiveType.WinMatches => team.score > match.AITeam.score ? 1 : 0,
            ObjectiveType.ScoreGoals => AsksForCharacter ? Goals(IsValidPlayerGoal) : team.score,
            ObjectiveType.PowerShotGoals => Goals(IsPowerShotGoal),
            ObjectiveType.RegularShotGoals => Goals(IsRegularShotGoal),
            ObjectiveType.UseAbility => Deeds(player => player.SpecialAbilityUsedCount),
            ObjectiveType.BodyCheck => Deeds(player => player.BodyCheckCount),
            ObjectiveType.KnockDown => Deeds(player => player.KnockDownCount),
            ObjectiveType.PokeCheckSuccess => Deeds(player => player.PokeCheckSuccessfulCount),
            ObjectiveType.SmashTheRink => Deeds(player => player.GlassSmashedCount),
            _ => Forgotten(),
        };

        int Forgotten()
        {
            Log.Error($"Nothing in a match counts towards {TargetType}.");
            return 0;
        }

        int Goals(Func<ShotStat, bool> counts) => match.MatchStats.ScoringShotsOf(team).Count(counts);

        int Deeds(Func<PlayerStat, int> count) => match.MatchStats.AllPeriodsOf(team).SelectMany(period => period.PlayerStats)
            .Where(stat => IsPlayerValidSubType(stat.Player)).Sum(count);
    }
}
