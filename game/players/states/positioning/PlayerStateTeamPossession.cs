namespace ZazovaZido;

/// <summary>Marks the states of a skater whose team-mate has the puck.</summary>
public sealed class PlayerStateTeamPossession : PlayerStateMachineBase;
