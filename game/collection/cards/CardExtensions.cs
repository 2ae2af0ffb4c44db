namespace ZazovaZido;

/// <summary>Tells the kinds of a pack's draws apart.</summary>
public static class CardExtensions
{
    public static bool IsPlayerCard(this Pack.PackCard cardType) =>
        cardType is >= Pack.PackCard.CommonPlayer and <= Pack.PackCard.LegendaryPlayer;
}
