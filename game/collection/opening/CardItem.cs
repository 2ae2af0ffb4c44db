namespace ZazovaZido;

/// <summary>One card of a pack that is being opened. It passes the moments of its animation on to the screen.</summary>
public sealed class CardItem : Component
{
    /// <summary>Its place in the pack.</summary>
    public int Index;

    /// <summary>The face of a currency's card; a player's card takes its place.</summary>
    public required SceneObject CardInsert;
    public required Text CardText, CardItemText, CardAmount;
    public required Image CardImage;
    public SceneObject? PlayerCard;

    public Animator CardAnimator => field ??= Owner.Get<Animator>()!;

    PackOpening Screen => Owner.Above<PackOpening>()!;

    public void EventCardFlipOnEdge() => Screen.EventCardFlipOnEdge(this);
    public void EventCardRevealed() => Screen.EventCardRevealed(this);
    public void EventCardRarityAnimFinished() => Screen.EventCardRarityAnimFinished(this);
}
