namespace Blueline.Engine;

/// <summary>
/// A run of triangles with one look: letters of a font, or a picture (none = plain colour) that may be recoloured.
/// </summary>
public record struct UiBatch(Texture? Texture = null, Font? Font = null, Recolouring? Recolouring = null, int First = 0,
    int Count = 0);
