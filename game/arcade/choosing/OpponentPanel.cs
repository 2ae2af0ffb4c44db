namespace ZazovaZido;

/// <summary>Presents an opponent: his team and its ratings, his skaters, and what beating him can bring.</summary>
public sealed class OpponentPanel : Component
{
    public required Text TeamName, Overall;
    public Text? Off, Def;
    public Image? Crest;
    public ArcadeOpponentSelectTheme? Theme;
    public ArcadeCharacterCard[] Players = [];
    public required SceneObject[] RewardContainers;

    /// <summary>By the type of reward.</summary>
    public required Template[] RewardPrefabs;

    public void SetOpponentInfo(GameMode.OpponentInfo opponent, HockeyTeamData team, Color ratingColour)
    {
        var kit = team.HomeKit!;
        TeamName.Value = team.GetName();
        Overall.Value = Localisation.Format("ArcadeOpponentSelect/Overall", opponent.Overall.GetLocalisedString());
        Overall.Color = ratingColour;
        Off?.Value = Localisation.Format("ArcadeOpponentSelect/Offense", opponent.Off.GetLocalisedString());
        Def?.Value = Localisation.Format("ArcadeOpponentSelect/Defense", opponent.Def.GetLocalisedString());
        Crest?.Sprite = new(kit.CrestName);
        Theme?.SetUpTheme(kit.BaseColour, kit.SecondColour);
    }

    public void SetCharacterCardInfo(GameMode.OpponentInfo opponent, HockeyTeamData team)
    {
        ArcadeCharacterCard.ShowSkaters(Players, team);
        foreach (var (card, level) in Players.Zip(opponent.Levels.Skip(1))) card.SetLevel(level);
    }

    public void SetRewardInfo(GameMode.Reward[] rewards)
    {
        foreach (var (container, reward) in RewardContainers.Zip(rewards))
        {
            foreach (var earlier in container.Children.ToArray()) earlier.DestroyNow();
            ArcadeRewardInfo.Create(RewardPrefabs, reward, container);
        }
    }
}
