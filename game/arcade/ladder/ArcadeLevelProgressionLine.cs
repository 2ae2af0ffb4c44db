namespace ZazovaZido;

/// <summary>The way on the ladder's map from one opponent to the next, or to a boss.</summary>
public sealed class ArcadeLevelProgressionLine : Component
{
    public required Sprite CompleteSprite, LockedSprite, UnlockedSprite;
    public required Image LineImage;

    /// <summary>Whom it leads to.</summary>
    public int OpponentIndex;
    public bool IsBossOpponent;

    public void SetComplete() => LineImage.Sprite = CompleteSprite;
    public void SetLocked() => LineImage.Sprite = LockedSprite;
    public void SetUnlocked() => LineImage.Sprite = UnlockedSprite;
}
