namespace ZazovaZido;

/// <summary>Shows a card that can rise no higher.</summary>
public sealed class TrainingMaxPotentialPopup : Component
{
    public required Template CardTemplate, GoalieTemplate;
    public required SceneObject CardHost;

    PlayerCardView? _playerCard, _goalieCard;

    public void SetPlayer(PlayerCard card)
    {
        if (card.Position.IsGoalie()) _goalieCard ??= GoalieTemplate.CardView(CardHost);
        else _playerCard ??= CardTemplate.CardView(CardHost);
        card.ShowIn(_playerCard, _goalieCard);
    }
}
