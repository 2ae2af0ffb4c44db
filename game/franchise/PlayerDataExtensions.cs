using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>How the club's screens sort, name and rate players.</summary>
public static class PlayerDataExtensions
{
    const int RatedAttributes = 9;

    /// <summary>Rated so, a player has just his build's energy and power; twice the rating adds the growth.</summary>
    const float PlainRating = 45, Growth = 0.6f;

    public static bool IsOffence(this PlayerPosition position) =>
        position is PlayerPosition.Center or PlayerPosition.LeftWing or PlayerPosition.RightWing;

    public static bool IsDefence(this PlayerPosition position) =>
        position is PlayerPosition.LeftDefend or PlayerPosition.RightDefend;

    public static bool IsGoalie(this PlayerPosition position) => position == PlayerPosition.GoalieOrExtra;

    /// <summary>The line has no defenders: one of them plays on the wing of his side.</summary>
    public static PlayerPosition InLine(this PlayerPosition position) => position switch
    {
        PlayerPosition.LeftDefend => PlayerPosition.LeftWing,
        PlayerPosition.RightDefend => PlayerPosition.RightWing,
        _ => position,
    };

    /// <summary>Whether a player of this position is weaker in that one.</summary>
    public static bool IsOutOfPlaceAs(this PlayerPosition own, PlayerPosition played) =>
        PlayerConstants.kPlayerOutOfPositionSeverityMatrix[(int)played][(int)own] != PlayerOutOfPositionSeverity.None;

    public static string GetPositionShortName(this PlayerPosition position) => position switch
    {
        PlayerPosition.Center => Localisation.Get("PlayerCardDetails/Center"),
        PlayerPosition.LeftWing => Localisation.Get("PlayerCardDetails/LeftWing"),
        PlayerPosition.RightWing => Localisation.Get("PlayerCardDetails/RightWing"),
        PlayerPosition.LeftDefend => Localisation.Get("PlayerCardDetails/LeftDefence"),
        PlayerPosition.RightDefend => Localisation.Get("PlayerCardDetails/RightDefence"),
        PlayerPosition.GoalieOrExtra => Localisation.Get("PlayerCardDetails/Goalie"),
        _ => "",
    };

    /// <summary>His attributes, weighted for his position.</summary>
    public static float GetOverall(this PlayerData player)
    {
        int[] attributes =
        [
            player.Speed, player.Control, player.Passing, player.Shooting, player.Checking, player.Aggression,
            player.SavingHigh, player.SavingLow, player.Agility,
        ];
        return attributes.Zip(WeightsOf(player), (value, weight) => value * weight).Sum() / 100f;
    }

    /// <summary>The same up to 100 in every position: a goalie's weights only add up to 80.</summary>
    public static float GetCardRating(this PlayerData player) =>
        player.GetOverall() * 100 / WeightsOf(player).Take(RatedAttributes).Sum();

    /// <summary>
    /// Gives him the energy and the power that go with his rating. The skills alone decide too little: a club's first squad
    /// would hold its own in the top league.
    /// </summary>
    /// <param name="fromRating">The rating that they go with now.</param>
    public static void GrowStrongerByRating(this PlayerData player, float fromRating = PlainRating)
    {
        float factor = StrengthAt(player.GetCardRating()) / StrengthAt(fromRating);
        player.HP = Maths.RoundToInt(player.HP * factor);
        player.ShotPower = Maths.RoundToInt(player.ShotPower * factor);
        player.BodyCheckPower = Maths.RoundToInt(player.BodyCheckPower * factor);

        static float StrengthAt(float rating) => 1 + Growth * (rating / PlainRating - 1);
    }

    /// <summary>Raises all skills by the same, up to 100 each, until he has the rating, and his strength with them.</summary>
    public static void TrainTo(this PlayerData player, float cardRating)
    {
        float oldRating = player.GetCardRating();
        for (int step = 0; step < PlayerData.MAXIMUM_ATTRIBUTE_VALUE && player.GetCardRating() < cardRating; step++)
        {
            Raise(ref player.Speed);
            Raise(ref player.Control);
            Raise(ref player.Passing);
            Raise(ref player.Shooting);
            Raise(ref player.Checking);
            Raise(ref player.Aggression);
            Raise(ref player.SavingHigh);
            Raise(ref player.SavingLow);
            Raise(ref player.Agility);
        }
        player.GrowStrongerByRating(oldRating);

        static void Raise(ref int skill) => skill = Math.Min(skill + 1, PlayerData.MAXIMUM_ATTRIBUTE_VALUE);
    }

    static int[] WeightsOf(PlayerData player) =>
        player.position.IsDefence() ? DefenceAttributeWeights
        : player.position.IsGoalie() ? GoalieAttributeWeights
        : OffenceAttributeWeights;
}
