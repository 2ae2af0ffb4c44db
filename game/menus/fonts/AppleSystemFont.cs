namespace ZazovaZido;

/// <summary>Sets the text on its object in the system's own font, where the computer has it.</summary>
public sealed class AppleSystemFont : Component
{
    protected override void Created()
    {
        var text = Owner.Get<Text>() ?? throw new ContentException($"{Owner.Path} has no text.");
        if (SystemFontManager.RequestAppleFont() is not { } font) return;
        font.DrawLetters(text.Value);
        text.Font = font;
    }
}
