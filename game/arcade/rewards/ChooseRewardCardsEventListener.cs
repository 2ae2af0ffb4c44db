namespace ZazovaZido;

/// <summary>Passes the moments of the cards' animations on to their screen.</summary>
public sealed class ChooseRewardCardsEventListener : Component
{
    public ArcadeRewardSelect? ArcadeRewardSelect;

    public void ShuffleFinishedEvent() => ArcadeRewardSelect?.ShuffleFinishedEvent();
    public void CardHiddenEvent() => ArcadeRewardSelect?.CardHiddenEvent();
    public void CardRevealedEvent() => ArcadeRewardSelect?.CardRevealedEvent();
}
