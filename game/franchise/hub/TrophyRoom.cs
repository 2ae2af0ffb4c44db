namespace ZazovaZido;

/// <summary>What the club has won at each tier.</summary>
public sealed class TrophyRoom : Component
{
    /// <summary>How often one trophy was won, with its picture for yes and for never.</summary>
    public sealed record Award(Text Count, SceneObject WonImage, SceneObject NotWonImage)
    {
        public void Show(int times)
        {
            Count.Set(times);
            WonImage.SetActive(times > 0);
            NotWonImage.SetActive(times <= 0);
        }
    }

    /// <summary>One tier's shelf.</summary>
    public sealed record TierPanel(Award Titles, Award Promotions, SceneObject PlayedObject, SceneObject CurrentObject);

    /// <summary>By tier.</summary>
    public required TierPanel[] TrophyPanels;

    public void Populate()
    {
        int present = FranchiseTeamManager.Instance?.GetFranchise().Data.Tier ?? 0;
        var promotions = UserStatsAccessor.Titles?.FindAll(title => title.Type == UserStats.TrophyType.Promotion) ?? [];
        foreach (var (tier, panel) in TrophyPanels.Index())
        {
            panel.Titles.Show(UserStatsAccessor.Trophies?.ElementAtOrDefault(tier) ?? 0);
            panel.Promotions.Show(promotions.Count(title => title.Tier == tier));
            panel.PlayedObject.SetActive(tier <= present);
            panel.CurrentObject.SetActive(tier == present);
        }
    }

    protected override void WhenEnabled() => Populate();
}
