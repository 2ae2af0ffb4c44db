namespace ZazovaZido;

/// <summary>A character's card: his portrait on the colour of his rarity, with his name and the stars of his level.</summary>
public sealed class ArcadeCharacterCard : Component
{
    /// <summary>The material of a portrait reads red as how far it is greyed out.</summary>
    public static readonly Color Greyed = new(1, 0, 0);

    public required Image Portrait, BackgroundImage;
    public required Text Text;

    /// <summary>They lie two levels below the star row.</summary>
    public List<SceneObject> LevelStars = [];

    /// <summary>The level as a number, in the star row.</summary>
    public Text? LevelText;

    /// <summary>Shown while the card is not enabled.</summary>
    public SceneObject? Padlock;

    /// <summary>His team's shirt, in place of a portrait that he has never sat for, with his number on it.</summary>
    public Image? Shirt;
    public Text? ShirtNumber;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    SceneObject StarRow => LevelStars[0].Parent!.Parent!;

    /// <summary>Sets all of the card. A locked character is greyed out and has no stars.</summary>
    /// <param name="team">
    /// Whose colours he wears. A club's player shows its shirt alone, since only the cast has portraits and levels.
    /// </param>
    public void Show(PlayerData player, TeamData? team = null)
    {
        var character = player as HockeyPlayerData;
        int level = character?.ArcadeAttributes.Level ?? 1;
        SetText(player.CallName);
        SetPortrait(character?.UniqueName ?? "", team);
        SetRarity(character?.ArcadeAttributes.Rarity ?? HockeyConstants.RarityType.Common);
        SetEnabled(level > 0);
        bool showsShirt = team is not null && !Portrait.Enabled;
        Shirt?.Owner.SetActive(showsShirt);
        if (showsShirt) ShowShirt(player, team!);
        else if (level > 0) SetLevel(level);
        else HideLevelStars();
    }

    /// <summary>Shows a character as one whose tokens are to be won, whatever the player has of him.</summary>
    public void ShowToken(HockeyPlayerData character, bool enabled = true)
    {
        SetPortrait(character.UniqueName);
        SetRarity(character.ArcadeAttributes.Rarity);
        SetEnabled(enabled);
    }

    /// <summary>Each card shows the skater of its place in the list; the goalie, who comes first in a squad, has none.</summary>
    public static void ShowSkaters(IEnumerable<ArcadeCharacterCard?> cards, TeamData team)
    {
        foreach (var (card, skater) in cards.Zip(team.PlayerData.Skip(1))) card?.Show(skater, team);
    }

    public void SetText(string text) => Text.Value = text;
    public void SetRarity(HockeyConstants.RarityType rarity) => BackgroundImage.Color = Collection.GetRarityColour(rarity);

    /// <summary>Somebody who has not sat for his portrait leaves the frame empty.</summary>
    public void SetPortrait(string name, TeamData? team = null)
    {
        Portrait.Sprite = Collection.GetSpriteFromPlayerUniqueName(name);
        Portrait.Enabled = Portrait.Sprite is not null;
        Portrait.Wear(team?.GetKit2DMaterial());
    }

    public void SetLevel(int level)
    {
        for (int star = 0; star < LevelStars.Count; star++) LevelStars[star].SetActive(star < level);
        LevelText?.Set(level);
        StarRow.SetActive(true);
    }

    public void HideLevelStars()
    {
        if (LevelStars.Count > 0) StarRow.SetActive(false);
    }

    public void SetEnabled(bool enabled)
    {
        Portrait.Color = enabled ? Color.Black : Greyed;
        Padlock?.SetActive(!enabled);
    }

    void ShowShirt(PlayerData player, TeamData team)
    {
        HideLevelStars();
        if (Shirt is not null) TeamBadge.ShowShirt(Shirt, team);
        ShirtNumber?.Set(player.ShirtNumber);
    }
}
