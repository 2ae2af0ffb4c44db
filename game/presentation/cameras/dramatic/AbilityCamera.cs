namespace ZazovaZido;

/// <summary>A camera that is told whose ability begins before it is switched on.</summary>
public abstract class AbilityCamera : DramaticCamera
{
    public SpecialAbilityStartInfo? SpecialAbilityStartInfo;

    protected Player Caster => SpecialAbilityStartInfo!.Player;
}
