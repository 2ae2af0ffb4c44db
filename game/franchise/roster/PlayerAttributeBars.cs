namespace ZazovaZido;

/// <summary>Shows what a player of the club is good at, in a bar for each attribute.</summary>
public sealed class PlayerAttributeBars : Component
{
    /// <summary>One attribute, and whether a goalie or a skater is judged by it.</summary>
    public sealed record Line(SceneObject Row, Image Bar, Text Figure, Func<PlayerData, int> Value, bool ForGoalie);

    public required Text PlayerName, Overall;
    public required Line[] Lines;

    /// <summary>It is hidden without a card.</summary>
    public void SetPlayer(PlayerCard? card)
    {
        var player = card?.GetTrainedPlayer(FranchiseTeamManager.Instance?.TeamSource);
        Owner.SetActive(player is not null);
        if (card is null || player is null) return;

        PlayerName.Value = card.FullName;
        Overall.Value = $"{card.Overall:0}";
        foreach (var line in Lines)
        {
            line.Row.SetActive(line.ForGoalie == card.Position.IsGoalie());
            line.Figure.Set(line.Value(player));
            line.Bar.FillAmount = (float)line.Value(player) / PlayerData.MAXIMUM_ATTRIBUTE_VALUE;
        }
    }
}
