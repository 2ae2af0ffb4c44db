using Nimbar.Social.Services;

namespace ZazovaZido;

/// <summary>The local social service's own screen: the player's achievements, and the best teams on this computer.</summary>
public sealed class TrophyScreen : Component
{
    /// <summary>An achievement's tile, in its two looks.</summary>
    public sealed record Medal(string Achievement, SceneObject Earned, SceneObject Locked, Image Progress);

    /// <summary>A line of the score list.</summary>
    public sealed record Place(Text Rank, Text Name, Text Score, SceneObject OwnMark);

    public required ScoresService Scores;
    public required Medal[] Medals;
    public required Place[] Places;
    public required Text Tally;
    public required SceneObject NoScore;
    public required Button Close;

    ScoresService.Leaderboard Board => Scores.GetLeaderboard(SocialInterface.kLeaderboardsRating);

    protected override void Created()
    {
        Listen(Close.OnClick, () => Owner.Destroy());
        ShowMedals();
        NoScore.SetActive(Board.Rank == 0);
        Board.RequestScoreTable(firstRow: 0, Places.Length, ShowPlaces);
    }

    protected override void Step()
    {
        if (BackKey.Take()) Close.Click();
    }

    void ShowMedals()
    {
        foreach (var medal in Medals)
        {
            var achievement = Scores.GetAchievement(medal.Achievement);
            medal.Earned.SetActive(achievement.IsComplete);
            medal.Locked.SetActive(!achievement.IsComplete);
            medal.Progress.FillAmount = (float)achievement.PercentProgress / ScoresService.Achievement.Complete;
        }
        Tally.Value = Localisation.Format("Trophies/Tally", Medals.Count(medal => medal.Earned.ActiveSelf), Medals.Length);
    }

    void ShowPlaces(ScoresService.ScoreTable? table)
    {
        if (IsDestroyed || table is null) return;
        var rows = table.OfType<ScoresService.ScoreTable.ScoreRow>().ToList();
        foreach (var (place, row) in Places.Zip(rows)) Show(place, row.Rank, row.PlayerName, (int)row.Score);
        if (Board.Rank == 0 || !Scores.IsAuthenticated) return;

        // A player who is not among the best takes the last line.
        int own = rows.FindIndex(row => row.Rank == Board.Rank && row.PlayerName == Scores.DisplayName);
        var ownPlace = own >= 0 ? Places[own] : Places[^1];
        Show(ownPlace, Board.Rank, Scores.DisplayName, Board.Score);
        ownPlace.OwnMark.SetActive(true);
    }

    static void Show(Place place, int rank, string? name, int score)
    {
        place.Rank.Set(rank);
        place.Name.Value = name ?? "";
        place.Score.Set(score);
    }
}
