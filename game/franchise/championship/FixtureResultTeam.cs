namespace Championship;

/// <summary>One side of a fixture.</summary>
[Serializable]
public class FixtureResultTeam
{
    public const int DefaultRank = 5;

    public int TeamId = ChampConstants.NoTeam;

    /// <summary>Its strength: a simulated score stays below it.</summary>
    public int Rank = DefaultRank;

    public virtual int Score { get; set; }

    public virtual void Reset()
    {
        TeamId = ChampConstants.NoTeam;
        ClearScore();
    }

    public virtual void ClearScore() => Score = 0;

    /// <summary>For a sport whose score is made of several things.</summary>
    public virtual void CalculateScore() { }
}
