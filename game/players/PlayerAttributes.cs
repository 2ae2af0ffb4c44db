/*
 * Adjusts a player's stored attributes to the present state of the match. Refresh works out one
 * multiplier and one offset from team, line, position, opponent and difficulty, and the attribute
 * properties apply both when they are read. Player calls Refresh in Started and again in Step, so
 * the adjustment holds still in between.
 */
using static ZazovaZido.EconomyDerivedMatchData;

namespace ZazovaZido;

/// <summary>
/// A player's attributes as he plays them now, from 0 to 1: home ice, line, position, opponent and difficulty all count.
/// </summary>
public sealed class PlayerAttributes
{
    readonly Player player;
    readonly PlayerData data;
    readonly Team team;

    /// <summary>Given in league matches alone.</summary>
    readonly NewcomerHelp help;

    float multiplier = 1, offset;

    public PlayerAttributes(Player player)
    {
        this.player = player;
        data = player.playerData;
        team = player.team;
        // Chosen once, as are data and team: if the player is given other playerData or another
        // team later, this object doesn't notice.
        help = FranchiseLeague.Active is null ? NewcomerHelp.None : NewcomerHelp.Today;
    }

    public float Speed => GetNormalisedAttributeModified(data.Speed);
    public float Control => GetNormalisedAttributeModified(data.Control);
    public float Passing => GetNormalisedAttributeModified(data.Passing);
    public float Shooting => GetNormalisedAttributeModified(data.Shooting);
    public float SavingLow => GetNormalisedAttributeModified(data.SavingLow);
    public float SavingHigh => GetNormalisedAttributeModified(data.SavingHigh);
    public float Checking => GetNormalisedAttributeModified(data.Checking);
    public float Aggression => GetNormalisedAttributeModified(data.Aggression);
    public float Agility => GetNormalisedAttributeModified(data.Agility);

    public static float GetNormalisedAttributeUnmodified(int value) =>
        Maths.Clamp01(value / (float)PlayerData.MAXIMUM_ATTRIBUTE_VALUE);
    /// <summary>
    /// Clamped before and after the adjustment: half the maximum with multiplier 1.1 and offset
    /// 0.05 gives 0.5 * 1.1 + 0.05 = 0.6, while a full attribute stays at 1 under a boost.
    /// </summary>
    public float GetNormalisedAttributeModified(int value) =>
        Maths.Clamp01(GetNormalisedAttributeUnmodified(value) * multiplier + offset);

    public void Refresh()
    {
        multiplier = 1 + HomeAdvantage() + LineBoost() - OutOfPositionPenalty() + StrengthDifference();
        multiplier *= team.teamDifficultySettings.statScale;

        // What strengthens the human side weakens the other.
        float helped = help.NowFor(team);
        // A helped of 1.25 multiplies the human side by 1.25 and the other by 0.8, so it must not
        // be 0.
        multiplier *= team.humanControl ? helped : 1 / helped;

        offset = (team.PullGoalie ? PullGoalieAdjustment : 0) + (team.HasPowerPlay ? PowerPlayAdjustment : 0);
    }

    float HomeAdvantage() => team.IsHome ? HomeTeamAdvantage + team.teamData.HomeNoise * AdvantageOfNoise : 0;

    float LineBoost()
    {
        int line = team.CurrentLineIndex;
        if (line >= 0 && line < team.teamData.LineBoosts.Length) return team.teamData.LineBoosts[line] * 0.01f;
        Log.Error($"Invalid team.CurrentLineIndex: {line}");
        return 0;
    }

    float OutOfPositionPenalty()
    {
        PlayerPosition played = player.linePosition, natural = data.position;
        if (played == PlayerPosition.None || natural == PlayerPosition.None)
        {
            Log.Error($"Position is None: currentPosition == {played}     preferredPosition == {natural}");
            return 0;
        }
        return PlayerConstants.kPlayerOutOfPositionSeverityMatrix[(int)played][(int)natural] switch
        {
            PlayerOutOfPositionSeverity.Low => OutOfPositionPenaltyLow,
            PlayerOutOfPositionSeverity.Medium => OutOfPositionPenaltyMedium,
            PlayerOutOfPositionSeverity.High => OutOfPositionPenaltyHigh,
            _ => 0,
        };
    }

    /// <summary>
    /// The gap between the teams is raised by their mean shortfall from 100, then weighted by the
    /// own shortfall. 80 against 70 gives 0.2 * (10 + 25) * 0.01 = 0.07 times the factor; 40
    /// against 90 gives 0.6 * (-50 + 35) * 0.01 = -0.09 times. A team at 100 gets 0.
    /// </summary>
    float StrengthDifference()
    {
        float own = team.teamData.TeamAttributes.Overall, other = team.OpposingTeam.teamData.TeamAttributes.Overall;
        float meanShortfall = (100 - own + (100 - other)) / 2;
        return (100 - own) * 0.01f * ((own - other + meanShortfall) * 0.01f * DynamicDifficultyScalingFactor);
    }
}
