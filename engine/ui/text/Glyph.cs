namespace Blueline.Engine;

/// <summary>A letter of a font. One that is borrowed from a fallback is scaled to stand as high as its neighbours.</summary>
readonly record struct Glyph(Font Font, int Id, float Scale)
{
    public float Advance => Font.Advance(Id) * Scale;

    public GlyphAtlas.Cell Cell
    {
        get
        {
            var cell = Font.Atlas[Id];
            return cell with { Place = Rect.Between(cell.Place.Min * Scale, cell.Place.Max * Scale) };
        }
    }

    public float KerningAfter(Glyph before) => before.Font == Font ? Font.Kerning(before.Id, Id) * Scale : 0;
}
