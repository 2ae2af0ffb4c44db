namespace ZazovaZido;

/// <summary>Paints an opponent's panel in the colours of his kit.</summary>
public sealed class ArcadeOpponentSelectTheme : Component
{
    public Image[] Backgrounds = [], Highlights = [];

    public void SetUpTheme(Color background, Color highlight)
    {
        foreach (var image in Backgrounds) image.Color = background with { A = 1 };
        foreach (var image in Highlights) image.Color = highlight with { A = 1 };
    }
}
