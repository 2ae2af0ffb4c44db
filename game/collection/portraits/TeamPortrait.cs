namespace ZazovaZido;

/// <summary>Puts a character's portrait into the colours of the team beside which it is shown.</summary>
public static class TeamPortrait
{
    /// <param name="colours">None leaves him in the shirt in which he was photographed.</param>
    public static void Wear(this Image portrait, Recolouring? colours)
    {
        var kit = colours is null || portrait.Sprite is null
            ? null
            : Assets.LoadFile<Texture>($"Sprites/{portrait.Sprite.Name}_Kit");
        portrait.Material = kit is null ? UiMaterials.Portrait : UiMaterials.PortraitWith(kit);
        portrait.Recolouring = kit is null ? null : colours;
    }
}
