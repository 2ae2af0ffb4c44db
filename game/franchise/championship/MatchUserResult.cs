namespace Championship;

/// <summary>The result of the user's match: his own score first, whichever side he played on.</summary>
public class MatchUserResult(int user = 0, int other = 0)
{
    /// <summary>What one team has achieved.</summary>
    public record struct UserResultTeam(int Score);

    public const int kNumberOfTeams = (int)ChampConstants.UserResultTeams.Count;

    public readonly UserResultTeam[] Teams = [new(user), new(other)];

    public int ScoreOf(ChampConstants.UserResultTeams team) => Teams[(int)team].Score;
}
