namespace Blueline.Platform.Cloud;

/// <summary>What is known of a user's play, beside their records.</summary>
sealed class Profile
{
    public string? Device { get; set; }
    public long FirstActivity { get; set; }
    public long LastActivity { get; set; }
    public int LastActiveDay { get; set; }
    public int ActiveDays { get; set; }
    public byte[]? Summary { get; set; }

    /// <summary>How often the save was replaced from elsewhere.</summary>
    public int SystemProgress { get; set; }

    /// <summary>Counted by the game.</summary>
    public int MajorProgress { get; set; }

    /// <summary>How often a record was saved.</summary>
    public int MinorProgress { get; set; }
}
