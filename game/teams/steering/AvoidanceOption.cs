namespace ZazovaZido;

/// <summary>What a steered player keeps clear of. The boards alone are never steered round.</summary>
[Flags]
public enum AvoidanceOption
{
    None = 0,
    RinkWall = 1,
    Players = 2,
    GoalNet = 4,
    GoalCrease = 8,
    WidePlayers = 16,
    AllNormalExceptPlayers = RinkWall | GoalNet | GoalCrease,
    AllNormal = AllNormalExceptPlayers | Players,
    AllWithWidePlayers = AllNormalExceptPlayers | WidePlayers,
}
