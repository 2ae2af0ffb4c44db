namespace ZazovaZido;

/// <summary>Takes off, flies and lands.</summary>
public sealed class PlayerStateToInfinity : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityToInfinity>
{
    public override AnimationState Animation => AnimationState.ToInfinity;
}
