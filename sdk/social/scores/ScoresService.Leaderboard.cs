using Nimbar.Types;
using static Nimbar.Native.Social.Services.ScoresService.Leaderboard;

namespace Nimbar.Social.Services;

public sealed partial class ScoresService
{
    /// <summary>A ranking of players by one kind of score.</summary>
    public sealed class Leaderboard(ScoresService scoresService, string leaderboardName)
    {
        public string LeaderboardName => leaderboardName;
        public ScoresService Service => scoresService;
        public int Score => nbSocialScores_getScore(Service, LeaderboardName);
        public int Rank => nbSocialScores_getRank(Service, LeaderboardName);
        public long Context => nbSocialScores_getContext(Service, LeaderboardName);

        public void SetScore(int score, long context) => nbSocialScores_setScore(Service, LeaderboardName, score, context);
        public void DisplayLeaderboard() => nbSocialScores_displayLeaderboard(Service, LeaderboardName);

        /// <summary>Answers once, in a later frame; with none when there is no such table.</summary>
        public void RequestScoreTable(int firstRow, int numberOfRows, Action<ScoreTable?> resultDelegate) =>
            nbSocialScores_requestScoreTable((int)Service.Service, LeaderboardName, firstRow, numberOfRows,
                table => resultDelegate(new ScoreTable(table, releaseOnFinalize: false).SafeNull()));
    }
}
