namespace ZazovaZido;

/// <summary>An arcade team: a goalie and three skaters whose match attributes can be derived from their levels.</summary>
public class HockeyTeamData : TeamData, Championship.ITeamData
{
    const int Skaters = HockeyConstants.kTeamPlayerCount - 1;

    public int HighestPlayerOff;
    public int HighestPlayerDef;
    public int HighestPlayerHP;
    public float highestHPPlayerLevel;

    IEnumerable<HockeyPlayerData> Squad => PlayerData.OfType<HockeyPlayerData>();
    IEnumerable<HockeyPlayerData> FirstLine => PlayerData.Take(HockeyConstants.kTeamPlayerCount).OfType<HockeyPlayerData>();

    /// <summary>A ladder's teams differ in their levels alone; a club has none, and is rated as in its league.</summary>
    public override float Rating => GetOverallTeamRating() is > 0 and var rating ? rating : base.Rating;

    public virtual int GetTeamId() => TeamId;
    public virtual string GetName() => TeamName;
    public override HockeyTeamData Copy() => (HockeyTeamData)base.Copy();

    public HockeyPlayerData? FindPlayerById(int playerId) => Squad.FirstOrDefault(player => player.PlayerId == playerId);
    public void ReplacePlayer(int index, HockeyPlayerData player) => PlayerData[index] = player;
    public bool IsInRegion(FranchiseTeamInfo.Region region) => IsTypeInRegion(Type, region);

    public static bool IsTypeInRegion(TeamType type, FranchiseTeamInfo.Region region) => region switch
    {
        FranchiseTeamInfo.Region.NorthAmerica =>
            type is (>= TeamType.Eastern and <= TeamType.WesternAffiliate) or TeamType.LowerLeagueNA,
        FranchiseTeamInfo.Region.Russia or FranchiseTeamInfo.Region.RestOfWorld =>
            type is TeamType.RussianEast or TeamType.RussianWest,
        FranchiseTeamInfo.Region.Europe => type is >= TeamType.Swedish and <= TeamType.Alpine,
        _ => false,
    };

    public int GetOverallTeamRating() => FirstLine.Sum(player => player.GetOverallPlayerRating());
    public int GetOverallOffTeamRating() => FirstLine.Sum(player => player.ArcadeAttributes.Atk);
    public int GetOverallDefTeamRating() => FirstLine.Sum(player => player.ArcadeAttributes.Def);

    /// <summary>What a match measures the attributes of both teams against.</summary>
    public void GenerateHighestValues()
    {
        GenerateHighestPlayerOffValue();
        GenerateHighestPlayerDefValue();
        GenerateHighestPlayerHPAndLevelValues();
    }

    public void GenerateHighestPlayerOffValue() => HighestPlayerOff = HighestOfSkaters(stats => stats.Atk);
    public void GenerateHighestPlayerDefValue() => HighestPlayerDef = HighestOfSkaters(stats => stats.Def);

    public void GenerateHighestPlayerHPAndLevelValues()
    {
        HighestPlayerHP = 0;
        foreach (var player in Squad)
        {
            if (player.ArcadeAttributes.MaxHP <= HighestPlayerHP) continue;
            HighestPlayerHP = player.ArcadeAttributes.MaxHP;
            highestHPPlayerLevel = player.IsGoalie ? GoalieLevel(HighestPlayerHP) : player.ArcadeAttributes.Level;
        }
    }

    /// <summary>Replaces the squad by copies whose arcade attributes follow from their levels.</summary>
    public void GenerateTeamPlayerData()
    {
        PlayerData = [.. FirstLine.Select(player => player.Copy())];
        foreach (var player in Squad.Where(player => !player.IsGoalie)) player.GeneratePlayerAttributesFromLevel();
        MatchGoalieToSkaters();
    }

    /// <summary>
    /// Starts the skaters at level 1 and raises them evenly, in random order, until the team's rating is the target.
    /// </summary>
    public void LevelTeamToTarget(int target)
    {
        PlayerData = [.. Squad.Select(player => player.Copy())];
        foreach (var skater in Squad.Skip(1))
        {
            skater.ArcadeAttributes.Level = 1;
            skater.GeneratePlayerAttributesFromLevel();
        }

        for (int level = 2; level <= PlayerKeyValues.Current.MaxPlayerLevel; level++)
        {
            var waiting = FirstLine.Skip(1).ToList();
            while (waiting.Count > 0 && GetOverallTeamRating() < target)
            {
                var skater = waiting[Rng.Range(0, waiting.Count)];
                waiting.Remove(skater);
                skater.GainLevel();
            }
        }
        MatchGoalieToSkaters();
    }

    /// <summary>Gives both teams their match attributes, each with its own scale of difficulty.</summary>
    public static void ScaleAgainstEachOther(HockeyTeamData one, float scale, HockeyTeamData other, float otherScale)
    {
        HockeyTeamData[] both = [one, other];
        int attack = both.Max(team => team.HighestPlayerOff), defence = both.Max(team => team.HighestPlayerDef);
        int energy = both.Max(team => team.HighestPlayerHP);
        float level = both.Max(team => team.highestHPPlayerLevel);
        one.CalculateTeamScaledAttributes(attack, defence, energy, level, scale);
        other.CalculateTeamScaledAttributes(attack, defence, energy, level, otherScale);
    }

    /// <summary>Turns arcade attributes into match attributes, measured against the best of both teams.</summary>
    public void CalculateTeamScaledAttributes(int maximumAttack, int maximumDefence, int highestHP,
        float highestHPLevel, float difficultyScale)
    {
        foreach (var player in Squad)
        {
            Log.Info($"{player.FullName} calculating scaled attributes");
            var stats = player.ArcadeAttributes;
            player.HP = (int)(stats.MaxHP * difficultyScale);
            if (player.IsGoalie)
            {
                player.Speed = player.Control = player.Passing = player.Shooting = player.Checking = player.Aggression = 100;
                continue;
            }
            player.Control = player.Passing = player.Shooting = MatchAttribute((int)(stats.Atk * difficultyScale), maximumAttack);
            player.Checking = player.Aggression = MatchAttribute((int)(stats.Def * difficultyScale), maximumDefence);
            player.Speed = PlayerKeyValues.Current.ClassSpeedMod[(int)player.Class];
            ScalePowers(player, highestHP, highestHPLevel, difficultyScale);
        }
    }

    static int MatchAttribute(int value, int maximum)
    {
        var tuning = PlayerKeyValues.Current;
        int floor = Math.Max(maximum - tuning.AttributeMinOffsetRange, 1);
        if (maximum <= floor) return tuning.AttributeBaseMin;
        float share = (float)(value - floor) / (maximum - floor);
        return (int)(share * (tuning.AttributeBaseMax - tuning.AttributeBaseMin) + tuning.AttributeBaseMin);
    }

    static void ScalePowers(HockeyPlayerData skater, int highestHP, float highestHPLevel, float difficultyScale)
    {
        var tuning = PlayerKeyValues.Current;
        float levelDifference = skater.ArcadeAttributes.Level - highestHPLevel;
        float factor = Assets.Require<Curve>("AttributesLevelCurve").Evaluate(levelDifference), power = factor * highestHP;
        skater.ShotPower = (int)(power * tuning.ClassAtkMod[(int)skater.Class] * difficultyScale);
        skater.BodyCheckPower = (int)(power * tuning.ClassDefMod[(int)skater.Class] * difficultyScale);
        Log.Info($"{skater.FullName} level difference = {levelDifference}");
        Log.Info($"{skater.FullName} curve returns = {factor}");
        Log.Info($"{skater.FullName} power = {power}");
        Log.Info($"{skater.FullName} Shot Power = {skater.ShotPower}");
        Log.Info($"{skater.FullName} Body Check Power = {skater.BodyCheckPower}");
    }

    /// <summary>A goalie has no level of his own: his energy is read as one.</summary>
    static float GoalieLevel(int energy)
    {
        var tuning = PlayerKeyValues.Current;
        return energy < tuning.BaseGKHP ? 1 : (energy - tuning.BaseGKHP) / (tuning.BaseGKHP / tuning.AttributeDivisor) + 1;
    }

    int HighestOfSkaters(Func<ArcadeAttributes, int> value) =>
        Squad.Where(player => !player.IsGoalie).Select(player => value(player.ArcadeAttributes)).Append(0).Max();

    void MatchGoalieToSkaters()
    {
        float sum = FirstLine.Skip(1).Sum(skater => skater.GetIntemediateAttributeAVG());
        Squad.First().CalculateGoalieHP((int)(sum / Skaters));
    }
}
