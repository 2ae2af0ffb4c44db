namespace Blueline.Pictures;

/// <summary>A locker room in which a line is put together. It is no screen of the game, and uses all of the toolkit.</summary>
sealed class Gallery : Component
{
    public const int ScoutedIndex = 250;

    /// <summary>Where a skater of the line is shown.</summary>
    public sealed record Place(SceneObject Box, ArcadeCharacterCard Card)
    {
        public PlayerData? Player { get; set; }
    }

    public required ScrollView List;
    public required Button Scout, Sign, Done;
    public required TextField Name;
    public required Toggle[] Kits;
    public required Place[] Line;
    public required SceneObject Spotlight, Turntable, Signed;
    public required Text PlayerName, Number, Greeting;
    public required UIGradientPlus Streak;

    /// <summary>What follows the pointer while a card is dragged.</summary>
    public required ArcadeCharacterCard Ghost;

    PlayerData shown = Skaters[0];

    public static TeamData[] Teams => [.. TeamContent.Teams.teams];
    public static PlayerData[] Skaters => [.. Teams.SelectMany(team => team.PlayerData.Skip(1))];

    public int Filled => Line.Count(place => place.Player is not null);
    public TeamData Team => Teams[Array.FindIndex(Kits, kit => kit.IsOn)];

    /// <summary>Into the first place that is free, or else the last.</summary>
    public void Pick(PlayerData player) => Put(player, Array.Find(Line, place => place.Player is null) ?? Line[^1]);

    public void Put(PlayerData player, Place place)
    {
        place.Player = player;
        place.Card.Show(player);
        place.Card.Owner.SetActive(false);
        place.Card.Owner.SetActive(true);
        place.Box.Get<ParticlePlayer>()!.OnShowParticleTrigger();
        shown = player;
        Dress();
    }

    protected override void Started()
    {
        Kits[0].IsOn = true;
        Dress();
        foreach (var kit in Kits) Listen(kit.OnChanged, KitChanged);
        Listen(Scout.OnClick, ShowScouted);
        Listen(Sign.OnClick, Greet);
        Listen(Done.OnClick, () => Signed.Get<Animator>()!.Play(PopupStates.Out));
    }

    void KitChanged(Toggle kit)
    {
        if (kit.IsOn) Dress();
    }

    void ShowScouted()
    {
        Spotlight.SetActive(false);
        var card = List.Content.Owner.Children[ScoutedIndex];
        List.Owner.Get<ScrollRectEnsureVisible>()!.CenterOnItem(card.Rect);
        card.Get<Button>()!.Select();
    }

    void Greet()
    {
        Greeting.Value = $"<color=#FFC72C>{RichText.Escape(Name.Value)}</color> take the ice tonight.\n"
            + "Their fee is 250 <sprite=\"Icons\" name=\"star\">";
        Signed.SetActive(true);
    }

    void Dress()
    {
        if (Turntable.Children is [var before]) before.DestroyNow();
        Turntable.Add(SampleCharacters.Standing(shown, Team.HomeKit!));
        PlayerName.Value = shown.FullName;
        Number.Set(shown.ShirtNumber);
        Streak.SetKeyColor(0, Team.HomeColour);
    }
}
