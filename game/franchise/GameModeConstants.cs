namespace ZazovaZido;

/// <summary>What the game's modes agree on.</summary>
public static class GameModeConstants
{
    /// <summary>The id of the user's club among the teams of a league.</summary>
    public const int kUserTeamId = 99997;
}
