using Nimbar.Device;
using static ZazovaZido.Objective;

namespace ZazovaZido;

// How objectives are drawn from the pool. A star index is one less than the stars.
public sealed partial class ObjectiveController
{
    const int MostSubTypeDraws = 30;

    static readonly ObjectiveSubType[] DrawnSubTypes =
    [
        ObjectiveSubType.None, ObjectiveSubType.WithCharacter,
        ObjectiveSubType.WithCharacterKeywords, ObjectiveSubType.InGameMode,
    ];

    public static bool ObjectiveExists(ObjectiveType targetType, int starLevel, ObjectiveSubType subType) =>
        Holds(LongTerm, targetType, starLevel, subType);

    /// <summary>One that no like objective has, if one is found.</summary>
    public static ObjectiveSubType SelectSubType(ObjectiveType targetType, int starLevel, bool longTerm, int termIndex)
    {
        var subType = ObjectiveSubType.None;
        for (int draw = 0; draw < MostSubTypeDraws; draw++)
        {
            subType = AnyOf(DrawnSubTypes);
            if (!IsTaken()) return subType;
        }
        Log.Warning($"{(longTerm ? "Long Term" : "Daily")} Objective subtype search == {MostSubTypeDraws}");
        return subType;

        bool IsTaken()
        {
            if (!longTerm) return Holds(Daily, targetType, starLevel, subType);
            if (subType != ObjectiveSubType.WithCharacter) return ObjectiveExists(targetType, starLevel, subType);
            return LongTerm.Exists(other =>
                other.SubType == subType && other.StarLevel == starLevel && other.LongTermGroupIndex == termIndex);
        }
    }

    public void GenerateDailyObjectives()
    {
        if (!ShouldGenerateDailyObjectives() || Season is not { SeasonPass: var pass } season) return;
        foreach (var list in (ReadOnlySpan<ObjectiveList>)[Daily, Objectives.Data.Meta])
        {
            list.Clear();
            list.ExpiryTime = ObjectiveManager.SecondsSince2001(EndOfDay(season));
            list.Expired = false;
            list.HasNewItems = true;
        }
        if (AssignAllDailyGoals)
        {
            Daily.AddRange(DailyPool.SelectMany(_ => DrawnSubTypes, (definition, subType) => Create(definition, subType, 0)));
        }
        else
        {
            AddDailyObjectives(pass.OneStarsPerDay, starIndex: 0, count: 0);
            AddDailyObjectives(pass.TwoStarsPerDay, starIndex: 1, pass.OneStarsPerDay);
            AddDailyObjectives(pass.ThreeStarsPerDay, starIndex: 2, pass.OneStarsPerDay + pass.TwoStarsPerDay);
        }
        _dailyTimerHitZero = false;
        DailyObjectivesTimerRefresh();
        Objectives.Save();
    }

    /// <summary>Terms that the player has missed get theirs too.</summary>
    public void GenerateLongTermObjectives()
    {
        Log.Info("1 GenerateLongTermObjectives");
        if (Season is not { SeasonPass: var pass } season) return;
        int terms = season.CurrentTerm + 1;
        Log.Info("2 GenerateLongTermObjectives");

        // They are left from a season that ended during a match. Older records don't say when theirs did.
        bool areOver = LongTerm.ExpiryTime != 0 && LongTerm.ExpiryTime <= ObjectiveManager.SecondsSince2001();
        if (areOver || LongTerm.Exists(objective => objective.LongTermGroupIndex > terms))
        {
            LongTerm.Clear();
            Log.Warning("3 Found later objectives!!!!");
        }
        LongTerm.ExpiryTime = season.EndTime;
        for (int term = 0; term < terms; term++)
        {
            if (HasTerm(term)) continue;
            AddWeeklyObjectives(pass.OneStarsPerTerm, starIndex: 0, term);
            AddWeeklyObjectives(pass.TwoStarsPerTerm, starIndex: 1, term);
            AddWeeklyObjectives(pass.ThreeStarsPerTerm, starIndex: 2, term);
        }
        Objectives.Save();
    }

    /// <summary>Those of one star are all of different types, and the first of them have no condition.</summary>
    /// <param name="count">How many the day has already.</param>
    public void AddDailyObjectives(int max, int starIndex, int count)
    {
        List<ObjectiveDefinition> candidates = [.. DailyPool];
        for (int added = 0; added < max; added++)
        {
            if (starIndex == 0) candidates.RemoveAll(unused => Daily.Exists(used => used.TargetType == unused.TargetType));
            if (candidates is [])
            {
                Log.Error($"No unused objectives found, max:{max}, starLevel:{starIndex}, count:{count}");
                candidates.AddRange(DailyPool);
            }
            var definition = AnyOf(candidates);
            var subType = starIndex == 0 && added < ObjectiveManager.DailyPlaces
                ? ObjectiveSubType.None
                : SelectSubType(definition.TargetType, starIndex + 1, longTerm: false, termIndex: 0);
            var objective = Create(definition, subType, starIndex);
            if (added + count >= ObjectiveManager.DailyPlaces) objective.Status = ObjectiveStatus.Unstarted;
            Daily.Add(objective);
        }
    }

    public void AddWeeklyObjectives(int max, int starIndex, int termIndex)
    {
        for (int added = 0; added < max; added++)
        {
            var definition = AnyOf(DailyPool);
            var subType = starIndex == 0
                ? ObjectiveSubType.None
                : SelectSubType(definition.TargetType, starIndex + 1, longTerm: true, termIndex);
            var objective = Create(definition, subType, starIndex);
            objective.LongTermGroupIndex = termIndex;
            LongTerm.Add(objective);
        }
    }

    static T AnyOf<T>(IReadOnlyList<T> choices) => choices[Rng.Range(0, choices.Count)];

    static bool Holds(ObjectiveList list, ObjectiveType targetType, int starLevel, ObjectiveSubType subType) =>
        list.Exists(other => other.TargetType == targetType && other.StarLevel == starLevel && other.SubType == subType);

    /// <summary>One for a ladder asks for the one that is being climbed, whichever the season features.</summary>
    Objective Create(ObjectiveDefinition definition, ObjectiveSubType subType, int starIndex)
    {
        var objective = new Objective(definition, subType, starIndex, SeasonPassController.Instance);
        if (subType == ObjectiveSubType.InGameMode && Owner.Get<GameModeController>() is { } modes)
            objective.GameModeDefinition = modes.ClimbedGameMode.GameModeDefinitionName;
        objective.SetManager(Objectives);
        return objective;
    }

    /// <summary>Days end at the time of day at which the season does.</summary>
    DateTime EndOfDay(SeasonPassEntry season)
    {
        if (!UseDebugDayLength || DebugDayMinutes <= 0) return season.EndDateTime.AddDays(-season.TimeUntilEnd.Days);
        var soon = Timing.CurrentTime.AddMinutes(DebugDayMinutes);
        return soon < season.EndDateTime ? soon : season.EndDateTime;
    }
}
