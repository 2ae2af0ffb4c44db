using Nimbar.Cloud.CloudSaveData;

/// <summary>What the player has achieved. Its name, which has no namespace, and its fields are a stored format.</summary>
[Serializable]
public sealed class UserStats : IDataObject
{
    public enum TrophyType { Champions, Promotion }

    [Serializable]
    public sealed class LeagueChampionship
    {
        public TrophyType Type;
        public int Season, Tier, Level, Status;

        public bool Seen { get => Status != 0; set => Status = value ? 1 : 0; }

        public bool IsSame(LeagueChampionship other) =>
            (Type, Season, Tier, Level) == (other.Type, other.Season, other.Tier, other.Level);
    }

    public const int Tiers = 6;

    public int MatchesStarted, MatchesCompleted, MatchesWon;
    public bool SeenFacebookPopup;
    public string? CurrentSeasonID;

    /// <summary>Matches left before the season pass is offered; -1 is not counting.</summary>
    public int SeasonPurchasePlayCounter = -1;
    public int[]? Trophies = new int[Tiers];
    public List<LeagueChampionship>? Titles = [];
#pragma warning disable CS0169 // Unused, but part of the format.
    bool _canSave;

#pragma warning restore CS0169

    public void InitialiseToDefaults(object? parentObject)
    {
        MatchesStarted = 0;
        MatchesCompleted = 0;
        MatchesWon = 0;
        SeenFacebookPopup = false;
        CurrentSeasonID = null;
        SeasonPurchasePlayCounter = -1;
        Trophies = new int[Tiers];
        Titles = [];
    }
}
