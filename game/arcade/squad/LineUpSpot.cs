namespace ZazovaZido;

/// <summary>One of the three places of the team selection: where its skater stands, and what is said of him.</summary>
public sealed class LineUpSpot : Component
{
    public required SceneObject Container;

    /// <summary>Of these two, one is shown while the place is empty and the other while it is taken.</summary>
    public required SceneObject Placeholder, Taken;
    public required Text NameText, StandingText;

    /// <summary>None from the moment in which he begins to fade away.</summary>
    public MenuPlayer? Occupant { get; private set; }

    HockeyPlayerData? shown;

    /// <param name="position">His place in the team in which the generator has been dressed.</param>
    public void Show(HockeyPlayerData character, int position, MenuPlayerGenerator generator)
    {
        NameText.Value = character.FullName;
        StandingText.Value = Localisation.Format("ArcadeTeamSelect/Standing",
            character.ArcadeAttributes.Level, character.GetOverallPlayerRating().GetLocalisedString());
        if (Holds(character)) return;
        Clear();
        Occupant = generator.Stand(character, position, Container);
        SetShown(character);
    }

    public bool Holds(HockeyPlayerData character) => shown?.UniqueName == character.UniqueName;

    public void Dismiss(MenuPlayerGenerator generator)
    {
        if (Occupant is not null) generator.HidePlayerWithFXThenDestroy(Occupant.Owner);
        Occupant = null;
        SetShown(null);
    }

    public void Clear()
    {
        foreach (var character in Container.Children.ToArray()) character.DestroyNow();
        Occupant = null;
        SetShown(null);
    }

    void SetShown(HockeyPlayerData? character)
    {
        shown = character;
        Placeholder.SetActive(character is null);
        Taken.SetActive(character is not null);
    }
}
