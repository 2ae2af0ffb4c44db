namespace Blueline.Engine;

/// <summary>
/// How triangles are filled: with a plain colour, a picture, or the letters on a page of a font. A material brings a
/// shader of its own, which gets the picture as "_MainTex".
/// </summary>
public readonly record struct UiLook(
    Texture? Texture = null, Material? Material = null, Recolouring? Recolouring = null, bool Letters = false);
