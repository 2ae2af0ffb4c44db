namespace ZazovaZido;

/// <summary>The sizes of a team, the weights of a player's overall rating, and the ways to describe him.</summary>
public static class HockeyConstants
{
    public enum AttributeIndex { Speed, Control, Passing, Shooting, Checking, Aggression, SaveHigh, SaveLow, Agility }

    public enum RarityType { Common, Rare, Epic, Legend }

    public enum OriginType { All, Reality, Historic, Fantasy }

    public enum PersonalityType { Leader, Determined, Wild, Fighter, Sporty }

    public enum SquadRole { None, Captain, AlternateCaptain, AlternateCaptain2 }

    public enum Country
    {
        None, Austria, Australia, Belarus, Canada, ChinaPR, Croatia, CzechRepublic, Denmark, Finland, France, Germany,
        GreatBritain, Guyana, Italy, Japan, Latvia, Lithuania, Netherlands, Norway, Russia, Slovakia, Slovenia, SouthKorea,
        Sweden, Switzerland, Ukraine, UnitedStates, Poland, Hungary, Kazakhstan, India,
    }

    public const int kTeamPlayerCount = 4;
    public const int kStandardLineCount = 1;
    public const int kPlayersPerLine = 4;
    public const int kNumberOfTiers = 6;
    public const int kSpecialAbilityUpgradeLevelMultiplier = 3;

    // By AttributeIndex, in per cent.
    public static readonly int[] GoalieAttributeWeights = [15, 15, 0, 0, 0, 0, 0, 25, 25, 20];
    public static readonly int[] DefenceAttributeWeights = [20, 10, 10, 20, 10, 30, 0, 0, 0, 0];
    public static readonly int[] OffenceAttributeWeights = [20, 10, 20, 15, 25, 10, 0, 0, 0, 0];
}
