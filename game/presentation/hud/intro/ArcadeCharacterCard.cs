namespace ZazovaZido;

/// <summary>A character's card: his portrait on the colours of his rarity, with his name and his level.</summary>
public sealed class ArcadeCharacterCard : Component
{
    const string PortraitFolder = "Sprites/Portraits/";

    /// <summary>The material of a portrait reads red as how far it is greyed out.</summary>
    static readonly Color Greyed = new(1, 0, 0);

    public required Text NameText, LevelText;
    public required Image Portrait, Background;

    /// <summary>The top and the bottom of the background, for each rarity.</summary>
    public required (Color Top, Color Bottom)[] RarityColours;

    public void Show(PlayerData player)
    {
        var character = player as HockeyPlayerData;
        SetText(player.FirstName);
        SetPortrait(character?.UniqueName ?? "");
        SetLevel(character?.ArcadeAttributes.Level ?? 1);
        SetRarity(character?.ArcadeAttributes.Rarity ?? HockeyConstants.RarityType.Common);
        SetEnabled(true);
    }

    /// <summary>Each card shows the skater of its place in the list; the goalie, who comes first in a squad, has none.</summary>
    public static void ShowSkaters(IEnumerable<ArcadeCharacterCard?> cards, TeamData team)
    {
        foreach (var (card, skater) in cards.Zip(team.PlayerData.Skip(1))) card?.Show(skater);
    }

    public void SetText(string text) => NameText.Value = text;
    public void SetLevel(int level) => LevelText.Set(level);
    public void SetEnabled(bool enabled) => Portrait.Color = enabled ? Color.Black : Greyed;

    /// <summary>A character who has not sat for his portrait leaves the frame empty.</summary>
    public void SetPortrait(string uniqueName)
    {
        bool painted = Assets.LoadFile<Texture>(PortraitFolder + uniqueName) is not null;
        Portrait.Sprite = painted ? new(PortraitFolder + uniqueName) : null;
        Portrait.Enabled = painted;
    }

    public void SetRarity(HockeyConstants.RarityType rarity)
    {
        Background.Color = RarityColours[(int)rarity].Top;
        Background.LowerColor = RarityColours[(int)rarity].Bottom;
    }
}
