namespace ZazovaZido;

/// <summary>Shows the skaters of the tutorial's two teams as cards: red for the visitors, blue for the newcomer's.</summary>
public sealed class VersusTutorialWelcome : Component
{
    public List<ArcadeCharacterCard> TeamRedCards = [], TeamBlueCards = [];

    protected override void Created()
    {
        Fill(TeamRedCards, MatchLoader.Instance?.TutorialAwayTeam);
        Fill(TeamBlueCards, MatchLoader.Instance?.TutorialHomeTeam);
    }

    /// <summary>The goalie, who is listed first, has no card; a card without a skater is hidden.</summary>
    static void Fill(List<ArcadeCharacterCard> cards, TeamData? team)
    {
        foreach (var (index, card) in cards.Index())
        {
            if (team?.PlayerData.ElementAtOrDefault(index + 1) is not HockeyPlayerData skater)
            {
                card.Owner.SetActive(false);
                continue;
            }
            card.SetText(skater.FirstName);
            card.SetPortrait(skater.UniqueName, team);
            card.HideLevelStars();
            card.SetRarity(skater.ArcadeAttributes.Rarity);
            card.SetEnabled(true);
        }
    }
}
