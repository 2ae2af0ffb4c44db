namespace ZazovaZido;

/// <summary>Gives a screen or a button the colours and pictures of a game mode.</summary>
public sealed class GameModeTheme : Component
{
    /// <summary>Without one it follows the mode that was last made active.</summary>
    public GameModeDefinition? Definition;
    public bool InitialiseOnEnable = true;
    public Image? Outline, Background, ForegroundPattern, ForegroundImage, TextBackground, ProgressionBackground;
    public UIGradientPlus? TextBackgroundGradient;

    static int LastActiveIndex => PlayerCollectionController.Instance!.LastActiveGameModeIndex;

    public GameModeDefinition? GetActiveDefinition() =>
        Definition ?? GameModes.Instance?.GameModeDefinitions.ElementAtOrDefault(LastActiveIndex);

    public void ColoriseElements()
    {
        if (GetActiveDefinition() is not { } mode) return;
        Outline?.Color = mode.OutlineColor;
        Background?.Color = mode.BackgroundColor;
        ForegroundPattern?.Color = mode.ForegroundPatternColor;
        ForegroundImage?.Color = mode.ForegroundImageColor;
        ForegroundImage?.Sprite = mode.Poster;
        TextBackground?.Color = mode.TextBackgroundColor;
        TextBackgroundGradient?.EffectGradient = mode.TextBackgroundGradient;
        ProgressionBackground?.Sprite = mode.ProgressionBackgroundTexture;
    }

    protected override void WhenEnabled()
    {
        if (InitialiseOnEnable) ColoriseElements();
    }
}
