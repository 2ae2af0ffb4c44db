using static ZazovaZido.Objective;

namespace Blueline.Tools;

/// <summary>Prepares a profile's objectives, for tests, pictures and the bench.</summary>
public static class ObjectiveScripts
{
    static ObjectiveManager Objectives => ObjectiveManager.Instance!;

    /// <summary>Nothing is left to do today or this term, and no stars have come of it.</summary>
    public static void SkipAll()
    {
        foreach (var objective in Objectives.Data.Daily.Concat(Objectives.Data.LongTerm))
            objective.Status = ObjectiveStatus.Collected;
        Objectives.Save();
    }

    /// <summary>The lists as a new player gets them.</summary>
    public static void Renew()
    {
        Objectives.Clear();
        FrontEndScripts.Manager<ObjectiveController>().GenerateObjectives();
    }

    /// <summary>In each list one objective is collected, and the others that count have come some way.</summary>
    public static void HalfADay()
    {
        Renew();
        Meet(Objectives.Data.Daily[0]);
        Meet(Objectives.Data.LongTerm[0]);
        Objectives.CollectObjectives();
        Objectives.CollectLongTermObjectives();
        foreach (var objective in Objectives.Data.Daily.Concat(Objectives.Data.LongTerm).Where(each => each.IsInProgress))
            objective.Progress = objective.Target / 2;
    }

    public static void Meet(Objective objective)
    {
        objective.Progress = objective.Target;
        objective.SetCompleted();
    }
}
