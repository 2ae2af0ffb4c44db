namespace ZazovaZido;

/// <summary>Finds the fonts that are installed on this computer.</summary>
public static class SystemFontManager
{
    sealed class State
    {
        public readonly Dictionary<string, Font> DynamicFontAssets = [];
        public readonly List<string> Folders = [.. SystemFolders()];
    }

    /// <summary>Where fonts are looked for, in order.</summary>
    public static List<string> Folders => World.Shared<State>().Folders;

    public static string GetAppleFontName() => "Helvetica";
    public static Font? RequestAppleFont() => RequestSystemFont(GetAppleFontName());

    /// <summary>The first font whose path holds the name, in any case. A missing one is looked for anew each time.</summary>
    public static Font? RequestSystemFont(string fontName)
    {
        var known = World.Shared<State>().DynamicFontAssets;
        if (known.TryGetValue(fontName, out var font)) return font;
        if (FontFiles().FirstOrDefault(file => file.Contains(fontName, StringComparison.OrdinalIgnoreCase)) is not { } path)
        {
            Log.Error($"Failed to find system font with name '{fontName}'.");
            return null;
        }
        known[fontName] = Font.Read(fontName, path);
        return known[fontName];
    }

    static IEnumerable<string> FontFiles()
    {
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, MatchCasing = MatchCasing.CaseInsensitive };
        return Folders.Where(Directory.Exists).SelectMany(folder =>
            Font.Extensions.SelectMany(extension => Directory.EnumerateFiles(folder, $"*{extension}", everywhere)).Order());
    }

    static string[] SystemFolders() =>
    [
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        "/usr/share/fonts", "/usr/local/share/fonts", "/Library/Fonts", "/System/Library/Fonts",
    ];
}
