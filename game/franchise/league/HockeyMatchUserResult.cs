using Championship;

namespace ZazovaZido;

/// <summary>The user's result, and whether it took more than the three periods.</summary>
public sealed class HockeyMatchUserResult(int user, int other, bool overtime) : MatchUserResult(user, other)
{
    public readonly bool Overtime = overtime;
}
