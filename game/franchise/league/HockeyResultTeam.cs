using Championship;

namespace ZazovaZido;

/// <summary>One side of a hockey fixture.</summary>
[Serializable]
public sealed class HockeyResultTeam : FixtureResultTeam;
