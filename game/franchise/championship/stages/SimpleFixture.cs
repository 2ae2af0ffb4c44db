namespace Championship;

/// <summary>A pairing, by places in the list of a stage's teams.</summary>
public readonly record struct SimpleFixture(int HomeTeamIndex, int AwayTeamIndex);
