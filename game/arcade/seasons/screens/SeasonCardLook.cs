namespace ZazovaZido;

/// <summary>What one side of a level's column is made from.</summary>
/// <param name="Rewards">Widgets, by the type of the reward.</param>
public sealed record SeasonCardLook(Template Card, Template[] Rewards, bool IsMajorMilestone);
