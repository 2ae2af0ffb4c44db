namespace ZazovaZido;

// The featured characters: on cards, in the description, and in the round.
public sealed partial class ArcadeSeasonTheme
{
    const float FacingTheCamera = 180;

    public ArcadeCharacterCard[] FeaturedCharacterCards = [];

    /// <summary>The spot for one character at a time, or the spots for several.</summary>
    public SceneObject? PlayerContainer;
    public SceneObject[] PlayerContainers = [];

    /// <summary>A dot for each character, which is lit in his turn.</summary>
    public ToggleGroup? PlayerToggleGroup;
    public MenuPlayerGenerator? MenuPlayerGenerator;
    public bool CycleFeaturedPlayers;
    public float DurationBetweenCycle = 10;

    Routine? _cycle;

    HockeyPlayerData[] Featured =>
    [
        .. (_seasonData?.FeaturedRewardPlayerIDs ?? [])
            .Select(id => PlayerCollectionController.Instance!.GetCollectionPlayerFromID(id)!),
    ];

    public void SetFeaturedCharacterCards(int featureIndexOffset)
    {
        if (_seasonData is not { } season || Featured is not { Length: > 0 } featured) return;
        foreach (var (place, card) in FeaturedCharacterCards.Index())
        {
            var character = featured[(featureIndexOffset + place) % featured.Length];
            card.ShowToken(character);
            card.SetText(character.FirstName);
        }

        int first = featureIndexOffset % featured.Length;
        string name = featured[first].FirstName;
        object subject = season.UseMilestoneI2Replacement
            ? season.GetRewardStarsForRewardIndex(season.EliteTrack.MilestonePlayers[first].MilestoneIndex)
            : name;
        SeasonDescription?.Value = Localisation.Format(season.I2Description, season.Colours.TextHighlights.ToHex(), subject);
        SeasonFeaturedCharacter?.Value = name;
    }

    public SceneObject? SetFeaturedCharacter3D(int featureIndex) =>
        PlayerContainer is null ? null : Stand([PlayerContainer], featureIndex).FirstOrDefault();

    public void SetFeaturedCharacters3D(int featureIndex) => _ = Stand(PlayerContainers, featureIndex).Count();

    public void ChangeToggle()
    {
        if (PlayerToggleGroup?.Toggles.FindAll(dot => dot.ActiveAndEnabled) is not { Count: > 0 } dots) return;
        dots[(dots.FindIndex(dot => dot.IsOn) + 1) % dots.Count].IsOn = true;
    }

    public static void SetLayer(SceneObject node, int layer)
    {
        foreach (var part in node.Subtree()) part.Layer = layer;
    }

    void PresentCharacters()
    {
        _cycle?.Stop();
        foreach (var dot in PlayerToggleGroup?.Toggles ?? []) dot.IsOn = false;
        if (CycleFeaturedPlayers && _seasonData is not null)
        {
            _cycle = Run(Cycle());
            return;
        }
        SetFeaturedCharacterCards(0);
        if (PlayerContainers is not []) _cycle = Run(ComeOneByOne());
        else if (SetFeaturedCharacter3D(0) is not null) ChangeToggle();
    }

    /// <summary>All at once would hold up the frame in which the screen opens.</summary>
    IEnumerator<Wait> ComeOneByOne()
    {
        foreach (var _ in Stand(PlayerContainers, featureIndex: 0)) yield return Wait.NextFrame;
    }

    IEnumerator<Wait> Cycle()
    {
        // The rest of the screen is still being shown.
        yield return Wait.NextFrame;
        int count = Featured.Length;
        for (int turn = 0; turn < count; turn = (turn + 1) % count)
        {
            SetFeaturedCharacterCards(turn);
            var character = SetFeaturedCharacter3D(turn);
            if (character is not null)
            {
                ChangeToggle();
                yield return Wait.For(MenuPlayerGenerator!.RevealPlayerWithFXCoroutine(character));
            }
            if (count == 1) yield break;
            yield return Wait.Seconds(DurationBetweenCycle);
            if (character is not null) yield return Wait.For(MenuPlayerGenerator!.HidePlayerWithFXCoroutine(character));
        }
    }

    /// <summary>They wear the club's kit, and are built as the caller asks for them. A spot for which nobody is left stays empty.</summary>
    IEnumerable<SceneObject> Stand(SceneObject[] spots, int featureIndex)
    {
        if (MenuPlayerGenerator is not { } generator) yield break;
        foreach (var spot in spots) spot.Below<MenuPlayer>(includeInactive: true)?.Owner.DestroyNow();
        HockeyPlayerData[] cast = [.. Featured.Skip(featureIndex).Take(spots.Length)];
        if (cast is []) yield break;

        var team = PlayerCollectionController.Instance!.ActiveGameMode!.SourcePlayerTeam.Copy();
        ArcadeFixture.SetupKits(team);
        team.PlayerData = [.. cast];
        generator.Dress(team, team.HomeKit!);

        foreach (var (place, player) in cast.Index())
        {
            var character = generator.Build(player, place, spots[place]).Owner;
            character.LocalRotation = Rotations.Yaw(FacingTheCamera);
            SetLayer(character, spots[place].Layer);
            yield return character;
        }
    }
}
