namespace ZazovaZido;

/// <summary>What an objective may ask for, and how much of it for one, two and three stars.</summary>
public sealed class ObjectiveDefinition
{
    public enum RewardType { CurrencyAmount, Pack }

    public const int MostStars = 3;

    public required string GroupId { get; init; }
    public int Level { get; init; }
    public required Objective.ObjectiveType TargetType { get; init; }
    public required List<int> StarsTarget { get; init; }

    /// <summary>An event of the manager's progress log, before which the objective is not listed.</summary>
    public string? HideUntilLogEvent { get; init; }

    public string Id => $"{GroupId}{Level:00}";
}
