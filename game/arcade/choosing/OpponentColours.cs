namespace ZazovaZido;

/// <summary>Tells by a colour how hard an opponent is for the player's squad.</summary>
public sealed class OpponentColours
{
    public required Color EasyOpponentColor, EqualOpponentColor, DifficultOpponentColor, ImpossibleOpponentColor;

    /// <summary>How many upgrades the opponent is ahead of the squad where a colour begins.</summary>
    public int EasyOpponentUpgradeDistance = -3, DifficultOpponentUpgradeDistance = 3, HardOpponentUpgradeDistance = 6;

    /// <summary>An upgrade raises a character's energy, attack and defence alike.</summary>
    static float RatingOfAnUpgrade => PlayerKeyValues.Current.BaseHP / PlayerKeyValues.Current.AttributeDivisor * 3;

    public Color Of(int opponentRating, int squadRating)
    {
        int lead = opponentRating - squadRating;
        if (lead >= RatingOfAnUpgrade * HardOpponentUpgradeDistance) return ImpossibleOpponentColor;
        if (lead >= RatingOfAnUpgrade * DifficultOpponentUpgradeDistance) return DifficultOpponentColor;
        return lead <= RatingOfAnUpgrade * EasyOpponentUpgradeDistance ? EasyOpponentColor : EqualOpponentColor;
    }
}
