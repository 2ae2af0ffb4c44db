namespace Blueline.Content;

/// <summary>
/// The measures and pieces that all screens are made of: one typeface, one corner radius, shadows that fall straight down.
/// </summary>
public static partial class Style
{
    /// <summary>How far the lettering and plates of headlines lean.</summary>
    public const float Lean = 0.18f;

    /// <summary>How much of a panel shows round a plate that fills it.</summary>
    public const float PanelRim = 5;

    /// <summary>The room between things and around them.</summary>
    public static class Gap
    {
        public const float None = 0, Tiny = 4, Small = 8, Medium = 16, Large = 24, Huge = 40;
    }

    /// <summary>The sizes of lettering, from the small print to the word that fills the screen.</summary>
    public static class TextSize
    {
        public const float Small = 17, Body = 22, Large = 28, Heading = 40, Title = 72, Shout = 108;
    }

    extension(SceneObject thing)
    {
        /// <summary>Fades to this alpha while a player who must be seen is behind it.</summary>
        public SceneObject FadingOverPlayers(float alpha) =>
            thing.With(new FadeOverPlayers { Group = thing.Add(new CanvasGroup()), FadedAlpha = alpha });
    }
}
