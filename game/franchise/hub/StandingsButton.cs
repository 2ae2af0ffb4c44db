namespace ZazovaZido;

/// <summary>Shows where the club stands: in its table, and on the way through the tiers.</summary>
public sealed class StandingsButton : HubButton
{
    const int TopTier = HockeyConstants.kNumberOfTiers - 1;

    public required SceneObject Container, ProgressContainer;
    public required Text LevelNumber, LeaguePosition, CurrentTierText, ProgressToNextTierText;
    public required Text Played, Won, Points, GamesRemaining;
    public required Image PreviousTrophy, CurrentTrophy, NextTrophy, ProgressSlider;

    /// <summary>By tier.</summary>
    public required Sprite[] Trophies;

    public override void Refresh()
    {
        Container.SetActive(League is not null);
        if (League is not { } league || league.GetUserLeagueTeam() is not { } row) return;
        int tier = Math.Clamp(Club.Data.Tier, 0, TopTier);
        LevelNumber.Value = league.GetLeagueName(0, "Standings/LeagueLevel");
        RefreshTierText(tier);
        RefreshPositionPlayedWonPointsRemainingText(league, row);
        RefreshTrophyImages(tier);
        RefreshProgressBar(league);
    }

    void RefreshTierText(int tier)
    {
        CurrentTierText.Value = Localisation.Get("HUB/Standings_Tier_Level").Replace("{TIERNUM}", FranchiseLeague.TierName(tier));
        ProgressToNextTierText.Value = Localisation.Get("Standings/ProgressToTier")
            .Replace("{TIERNAME}", FranchiseLeague.TierName(Math.Min(tier + 1, TopTier)));
    }

    void RefreshPositionPlayedWonPointsRemainingText(FranchiseLeague league, ClubLeagueTeam row)
    {
        LeaguePosition.Set(row.DisplayPosition);
        Played.Set(row.Played);
        Won.Set(row.Wins);
        Points.Set(row.TablePoints);
        GamesRemaining.Set(league.SaveData.League!.GetNumberOfMatches() - row.Played);
    }

    void RefreshTrophyImages(int tier)
    {
        PreviousTrophy.Sprite = Trophies[Math.Max(tier - 1, 0)];
        PreviousTrophy.Owner.SetActive(tier > 0);
        CurrentTrophy.Sprite = Trophies[tier];
        NextTrophy.Sprite = Trophies[Math.Min(tier + 1, TopTier)];
        NextTrophy.Owner.SetActive(tier < TopTier);
    }

    void RefreshProgressBar(FranchiseLeague league)
    {
        var present = league.Definition.FindProgressionDataForLevel(league.SaveData.Level);
        var next = league.Definition.GetNextProgressionData(present);
        ProgressContainer.SetActive(next is not null);
        if (present is null || next is null) return;
        int level = league.SaveData.Level + (league.HasEarnedPromotion ? 1 : 0);
        ProgressSlider.FillAmount = Math.Clamp((float)(level - present.Level) / (next.Level - present.Level), 0, 1);
    }
}
