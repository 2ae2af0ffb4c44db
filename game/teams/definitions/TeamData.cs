namespace ZazovaZido;

/// <summary>The definition of a team: its names, its kits and its squad.</summary>
public class TeamData
{
    public enum TeamType
    {
        International, Eastern, Western, EasternAffiliate, WesternAffiliate, RussianEast, RussianWest, Swedish, Finnish, Czech,
        UK, Danish, Swiss, German, Austrian, Norwegian, Alpine, LowerLeagueNA, Debug,
    }

    public enum FlagType { None, USA, Canada }

    public enum DisplayColor { Black, Blue, Orange, Red, White }

    /// <summary>How good the team is, each from 0 to 100.</summary>
    [Serializable]
    public record TeamAverages
    {
        public float Attack = 50, Defence = 50, Goalie = 50, Overall = 50;

        public float NormalisedAttack => Attack * 0.01f;
        public float NormalisedDefence => Defence * 0.01f;
        public float NormalisedGoalie => Goalie * 0.01f;
        public float NormalisedOverall => Overall * 0.01f;
    }

    /// <summary>The name of the asset; players see <see cref="TeamName"/>.</summary>
    public string Name = "";
    public string TeamName = "";
    public string Abbreviation = "";
    public TeamType Type;
    public int TeamId;
    public TeamData? RivalTeam;
    public int Tier;
    public string Key = "";

    /// <summary>The home kit first.</summary>
    public KitData[] Kits = [];
    public string StadiumSceneName = "";
    public int CentreConsole;
    public bool SecondTVRing;
    public FlagType Flag;
    public DisplayColor DisplayColour;

    /// <summary>The goalie first, then centre, left wing and right wing.</summary>
    public PlayerData[] PlayerData = [];

    /// <summary>Per cent added to the attributes, by line.</summary>
    public float[] LineBoosts = [0, 0];
    public TeamAverages TeamAttributes = new();

    /// <summary>How loud its own fans are, in per cent. It helps at home.</summary>
    public int HomeNoise;

    /// <summary>The kit worn in the current match.</summary>
    public KitData? ActiveKit { get; set; }

    public KitData? HomeKit => Kits.Length > 0 ? Kits[0] : null;
    public KitData? AwayKit => Kits.Length > 1 ? Kits[1] : HomeKit;
    public string TeamKitHome => HomeKit?.KitTextureName ?? "";
    public string TeamKitAway => AwayKit?.KitTextureName ?? "";
    public Color HomeColour => HomeKit?.BaseColour ?? Color.Black;
    public Color AwayColour => AwayKit?.BaseColour ?? Color.White;

    /// <summary>How strong the team is, next to others of its kind.</summary>
    public virtual float Rating => TeamAttributes.Overall;

    /// <summary>On the same scale as the players' cards.</summary>
    public float GetLineOverallAverage(TeamLineData line) =>
        line.LinePlayerIndexes.Average(index => PlayerData[index].GetCardRating());

    /// <summary>A copy with its own kits and lists. The player definitions are assets of their own and stay shared.</summary>
    public virtual TeamData Copy()
    {
        var copy = (TeamData)MemberwiseClone();
        copy.Kits = [.. Kits.Select(kit => kit with { })];
        copy.PlayerData = [.. PlayerData];
        copy.LineBoosts = [.. LineBoosts];
        copy.TeamAttributes = TeamAttributes with { };
        return copy;
    }
}

/// <summary>The shirt that a team is shown in.</summary>
public static class TeamDataExtensions
{
    public static Sprite GetCrest(this TeamData team) => new(team.HomeKit!.CrestName);
    public static Sprite GetKit2DSprite(this TeamData team) => team.WornKit.GetKit2DSprite();
    public static Recolouring GetKit2DMaterial(this TeamData team) => team.WornKit.GetKit2DMaterial();
    public static Recolouring GetCircleMaterial(this TeamData team) => team.HomeKit!.GetKit2DMaterial();

    extension(TeamData team)
    {
        /// <summary>Outside a match a team is shown in its home kit.</summary>
        KitData WornKit => team.ActiveKit ?? team.HomeKit!;
    }
}
