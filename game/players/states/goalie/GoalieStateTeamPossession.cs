namespace ZazovaZido;

/// <summary>The goalie watches for a puck to fall on while his own team has it, too.</summary>
public sealed class GoalieStateTeamPossession : GoalieStateWithoutPossession;
