using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>A small goal that is met by playing. The names of the class and of its fields are a format.</summary>
[Serializable]
public sealed partial class Objective : IObjectiveEventHandler
{
    /// <summary>What is counted. Records hold its number, so new ones come last.</summary>
    public enum ObjectiveType
    {
        PlayMatches, WinMatches, ScoreGoals, PowerShotGoals, RegularShotGoals,
        UseAbility, BodyCheck, KnockDown, PokeCheckSuccess, SmashTheRink, DailyListComplete,
    }

    public enum ObjectiveSubType { None, WithCharacter, WithCharacterKeywords, InGameMode, AtLocation }
    public enum ObjectiveKeywordType { Class, Origin, Personality, HomeCountry, AbilityGroup }
    public enum ObjectiveStatus { InProgress, Unstarted, Completed, Collected, Expired }
    public enum EventHandlerType { Match, Season, Team, Economy, Other }

    const int StatusWeight = 10, TermWeight = 100, FinishedWeight = 1000;

    public string? Id, GroupId;
    public int Level;
    public EventHandlerType EventType;
    public ObjectiveType TargetType;
    public ObjectiveSubType SubType;
    public ObjectiveKeywordType KeywordType;

    /// <summary>The stars that it adds to the season.</summary>
    public int StarLevel = 1;
    public ClassType KeywordClass;
    public OriginType KeywordOrigin;
    public PersonalityType KeywordPersonality;
    public ArcadeSpecialAbility.AbilityGroup KeywordAbilityGroup;
    public Country KeywordHomeCountry;
    public string? SceneName, GameModeDefinition;
    public int Target;
    public string? HideUntilLogEvent;
    public ObjectiveReward? Reward = new();

    /// <summary>May pass the target.</summary>
    public int Progress;
    public ObjectiveStatus Status;
    public int PlayerId, CompareValue;
    public float CompareValueFloat;

    /// <summary>The season's term to which a long-term objective belongs, counted from 0.</summary>
    public int LongTermGroupIndex;

    [NonSerialized] ObjectiveManager? _manager;

    public Objective(ObjectiveType type, ObjectiveSubType subType, SeasonPassController? seasons) => Init(type, subType, seasons);

    /// <param name="starIndex">0 for one star.</param>
    public Objective(ObjectiveDefinition definition, ObjectiveSubType subType, int starIndex, SeasonPassController? seasons)
        : this(definition.TargetType, subType, seasons)
    {
        Id = definition.Id;
        GroupId = definition.GroupId;
        Level = definition.Level;
        HideUntilLogEvent = definition.HideUntilLogEvent;
        StarLevel = starIndex + 1;
        Target = definition.StarsTarget[starIndex];
        if (TargetType == ObjectiveType.DailyListComplete && ObjectiveManager.Instance is { } manager)
            Target = manager.Data.Daily.Count;
    }

    public bool IsInProgress => Status == ObjectiveStatus.InProgress;
    public bool AwaitsCollection => Status == ObjectiveStatus.Completed;

    /// <summary>The keyword that it asks of a character.</summary>
    public Enum? Keyword => KeywordType switch
    {
        ObjectiveKeywordType.Class => KeywordClass,
        ObjectiveKeywordType.Origin => KeywordOrigin,
        ObjectiveKeywordType.Personality => KeywordPersonality,
        ObjectiveKeywordType.HomeCountry => KeywordHomeCountry,
        ObjectiveKeywordType.AbilityGroup => KeywordAbilityGroup,
        _ => null,
    };

    public static EventHandlerType GetHandlerTypeFromTargetType(ObjectiveType type) =>
        type == ObjectiveType.DailyListComplete ? EventHandlerType.Other : EventHandlerType.Match;

    /// <summary>Draws what the sub-type asks for from the things that the season features.</summary>
    public void Init(ObjectiveType type, ObjectiveSubType subType, SeasonPassController? seasons)
    {
        TargetType = type;
        SubType = subType;
        Status = ObjectiveStatus.InProgress;
        EventType = GetHandlerTypeFromTargetType(type);
        Target = 1;
        if (seasons?.CurrentSeasonPass is not { } season) return;
        switch (subType)
        {
            case ObjectiveSubType.WithCharacter: PlayerId = Draw(season.FeaturedPlayerIds); break;
            case ObjectiveSubType.WithCharacterKeywords: ChooseKeyword(season); break;
            case ObjectiveSubType.InGameMode: GameModeDefinition = Draw(season.FeaturedGameModeDefinitions); break;
            case ObjectiveSubType.AtLocation: SceneName = Draw(season.FeaturedLocations); break;
        }
    }

    public void ChooseKeyword(SeasonPassData season)
    {
        List<(ObjectiveKeywordType Kind, int Count)> kinds =
        [
            (ObjectiveKeywordType.Class, season.KeywordClass.Count),
            (ObjectiveKeywordType.Origin, season.KeywordOrigin.Count),
            (ObjectiveKeywordType.AbilityGroup, season.KeywordAbilityGroup.Count),
            (ObjectiveKeywordType.Personality, season.KeywordPersonality.Count),
            (ObjectiveKeywordType.HomeCountry, season.KeywordHomeCountry.Count),
        ];
        kinds.RemoveAll(kind => kind.Count == 0);
        if (kinds is []) return;
        KeywordType = Draw(kinds).Kind;
        switch (KeywordType)
        {
            case ObjectiveKeywordType.Class: KeywordClass = Draw(season.KeywordClass); break;
            case ObjectiveKeywordType.Origin: KeywordOrigin = Draw(season.KeywordOrigin); break;
            case ObjectiveKeywordType.AbilityGroup: KeywordAbilityGroup = Draw(season.KeywordAbilityGroup); break;
            case ObjectiveKeywordType.Personality: KeywordPersonality = Draw(season.KeywordPersonality); break;
            case ObjectiveKeywordType.HomeCountry: KeywordHomeCountry = Draw(season.KeywordHomeCountry); break;
        }
    }

    /// <summary>A copy without a manager: completing it gives no stars and saves nothing.</summary>
    public Objective WorkingCopy()
    {
        var copy = (Objective)MemberwiseClone();
        copy.SetManager(null);
        return copy;
    }

    /// <summary>An update may have taken out of the game whom or where it asks for. Then the deed alone is enough.</summary>
    public void ForgetLostCondition()
    {
        bool isLost = SubType switch
        {
            ObjectiveSubType.WithCharacter => PlayerCollectionController.Instance!.GetCollectionPlayerFromID(PlayerId) is null,
            ObjectiveSubType.InGameMode => !GameModes.Instance!.GameModeDefinitions.Any(mode => mode.Name == GameModeDefinition),
            _ => false,
        };
        if (isLost) SubType = ObjectiveSubType.None;
    }

    public void SetManager(ObjectiveManager? manager) => _manager = manager;
    public bool IsCompleted() => Status is ObjectiveStatus.Completed or ObjectiveStatus.Collected;

    /// <summary>No objective is met by what was done before it began.</summary>
    public bool PreTest() => false;

    public bool IsHidden() =>
        !string.IsNullOrEmpty(HideUntilLogEvent) && _manager?.ProgressLog.HasEventFired(HideUntilLogEvent) == false;

    public void SetCompleted()
    {
        if (!IsInProgress) return;
        Status = ObjectiveStatus.Completed;
        _manager?.OnObjectiveCompleted(this);
    }

    public bool IncrementProgressAndCheckIfTargetReached() => Advance(1);

    public bool CheckIfTargetReached()
    {
        if (Progress < Target) return false;
        SetCompleted();
        return true;
    }

    /// <summary>False, and nothing changes, unless it is completed and its reward could be paid.</summary>
    public bool Collect(PackOpening? packOpeningScreen, CurrencyReceivedPopup? currencyReceivedPopup)
    {
        if (!AwaitsCollection || Reward?.Collect(packOpeningScreen, currencyReceivedPopup) != true) return false;
        Status = ObjectiveStatus.Collected;
        _manager?.Save();
        return true;
    }

    public int SortPriority() => StarLevel + StatusWeight * (int)Status;

    public int LongTermSortPriority() =>
        SortPriority() + TermWeight * LongTermGroupIndex + (Status > ObjectiveStatus.Unstarted ? FinishedWeight : 0);

    static T? Draw<T>(List<T> choices) => choices is [] ? default : choices[Rng.Range(0, choices.Count)];

    bool Advance(int amount)
    {
        Progress += amount;
        return CheckIfTargetReached();
    }
}
