namespace Blueline.Content;

/// <summary>All that sets one stadium apart from another.</summary>
/// <param name="Scene">Players know it by the term "ArcadeArenas/" and this name.</param>
/// <param name="Folder">Its files lie in content/assets/Stadiums under this name; art/stadiums makes them.</param>
/// <param name="Logo">The picture at centre ice; art/rink/ice.py makes it.</param>
/// <param name="Dusk">The colour of the stadium's darkness.</param>
/// <param name="Accent">The strips of light, and the gleam along the characters' edges.</param>
public sealed record StadiumLook(string Scene, string Folder, string Logo, Color Dusk, Color Seats, Color Accent, Color Ice)
{
    public static readonly StadiumLook[] All =
    [
        new("stadium_01", "arena", "centre_harbour",
            Dusk: Color.Hex("#0C1440"), Seats: Color.Hex("#2A45A8"), Accent: Palette.Sky, Ice: Color.Hex("#D2E8FB")),
        new("stadium_02", "arena", "centre_ember",
            Dusk: Color.Hex("#2A0B20"), Seats: Color.Hex("#9C2A3A"), Accent: Color.Hex("#FFB060"), Ice: Color.Hex("#E2E6F6")),
        new("stadium_03", "arena", "centre_aurora",
            Dusk: Color.Hex("#1A0C3C"), Seats: Color.Hex("#5A34B0"), Accent: Color.Hex("#58F0C0"), Ice: Color.Hex("#CCEDF4")),
    ];

    public StadiumPlan Plan => Load<StadiumPlan>("plan");

    /// <summary>The asset name of one of its own files.</summary>
    public string File(string name) => $"Stadiums/{Folder}/{name}";

    public T Load<T>(string name) where T : class, IFileAsset<T> => Assets.RequireFile<T>(File(name));
}
