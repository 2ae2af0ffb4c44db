using Nimbar.Social;
using Nimbar.Social.Services;

namespace ZazovaZido;

/// <summary>The best arcade teams on this computer. The player's own takes the last line if it is not among them.</summary>
public sealed class RatingBoard : Component
{
    /// <param name="Line">Hides the place while nobody holds it.</param>
    public sealed record Place(CanvasGroup Line, Text Rank, Text Name, Text Score, SceneObject OwnMark);

    public required Place[] Places;

    /// <summary>Tells a player without a rating how to get one.</summary>
    public required SceneObject NoScore;

    /// <summary>What the computer calls a player whom no account has named yet.</summary>
    const string Unnamed = "Guest";

    static ScoresService Scores => SocialServices.PrimaryScoresService!;
    static ScoresService.Leaderboard Board => Scores.GetLeaderboard(SocialInterface.kLeaderboardsRating);

    protected override void WhenEnabled()
    {
        NoScore.SetActive(Board.Rank == 0);
        Board.RequestScoreTable(firstRow: 0, Places.Length, ShowPlaces);
    }

    void ShowPlaces(ScoresService.ScoreTable? table)
    {
        if (IsDestroyed || table is null) return;
        var rows = table.OfType<ScoresService.ScoreTable.ScoreRow>().ToList();
        foreach (var place in Places)
        {
            place.Line.Alpha = 0;
            place.OwnMark.SetActive(false);
        }
        foreach (var (place, row) in Places.Zip(rows)) Show(place, row.Rank, row.PlayerName, (int)row.Score);
        if (Board.Rank == 0 || !Scores.IsAuthenticated) return;

        int own = rows.FindIndex(row => row.Rank == Board.Rank && row.PlayerName == Scores.DisplayName);
        var ownPlace = own >= 0 ? Places[own] : Places[^1];
        Show(ownPlace, Board.Rank, Scores.DisplayName, Board.Score);
        ownPlace.OwnMark.SetActive(true);
    }

    static void Show(Place place, int rank, string? name, int score)
    {
        place.Line.Alpha = 1;
        place.Rank.Set(rank);
        place.Name.Value = name is Unnamed ? Localisation.Get("Identity/Guest") : name ?? "";
        place.Score.Value = score.GetLocalisedString();
    }
}
