namespace ZazovaZido;

/// <summary>A camera that is told whose ability begins before it is switched on.</summary>
public abstract class AbilityCamera : DramaticCamera
{
    const float ChestHeight = 1;

    public SpecialAbilityStartInfo? SpecialAbilityStartInfo;

    public override Vector3? Focus => SpecialAbilityStartInfo is null ? null : Caster.Position + ChestHeight * Vector3.UnitY;

    protected Player Caster => SpecialAbilityStartInfo!.Player;
}
