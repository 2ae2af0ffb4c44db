/*
 * Holds the two sides of a match, its scores and its status, and decides whether a score may
 * stand. SetTeams comes first, then Prepare, which finds the user's side and the ranks that the
 * later steps read. The result is then either entered by SetYourMatchResult or drawn by Simulate.
 * Both work out the scores, ask CanEnd and only then mark the match as played; an entered result
 * can be refused, while a simulated one gets a deciding goal.
 */
using static Championship.ChampConstants;

namespace Championship;

/// <summary>One match of a championship, before and after it is played.</summary>
[Serializable]
public class Fixture(ChampionshipData factory)
{
    /// <summary>A game is pre-empted when its series is decided without it.</summary>
    public enum FixtureStatus { Unplayed, Played, PreEmpted }

    /// <summary>
    /// A FixtureStatus as a number. A new fixture has 0, unplayed; a pre-empted one is neither
    /// played nor unplayed.
    /// </summary>
    public int Status;
    public YourTeamInMatch YourTeam;
    public int Round;
    public MatchSpeed Speed;

    /// <summary>It may not end level.</summary>
    public bool ResultRequired;

    /// <summary>The home team first.</summary>
    public FixtureResultTeam[] Teams = [factory.CreateFixtureResultTeam(), factory.CreateFixtureResultTeam()];

    /// <summary>May forbid a result.</summary>
    [NonSerialized] public Predicate<Fixture>? CanFixtureEndCallback;

    public FixtureResultTeam HomeTeam => Teams[0];
    public FixtureResultTeam AwayTeam => Teams[1];
    public int HomeTeamId { get => HomeTeam.TeamId; set => HomeTeam.TeamId = value; }
    public int AwayTeamId { get => AwayTeam.TeamId; set => AwayTeam.TeamId = value; }

    /// <summary>Of a draw, the away team.</summary>
    public FixtureResultTeam Winner => IsHomeWin() ? HomeTeam : AwayTeam;
    public FixtureResultTeam Loser => IsHomeWin() ? AwayTeam : HomeTeam;
    public int WinnerId => Winner.TeamId;
    public int LoserId => Loser.TeamId;

    public bool IsPlayed() => Status == (int)FixtureStatus.Played;
    public bool IsUnplayed() => Status == (int)FixtureStatus.Unplayed;
    public bool IsPreEmpted() => Status == (int)FixtureStatus.PreEmpted;
    public void SetPlayed(bool played) => Status = (int)(played ? FixtureStatus.Played : FixtureStatus.Unplayed);
    public void SetPreEmpted() => Status = (int)FixtureStatus.PreEmpted;

    public bool IsTeamPlaying(int teamId) => teamId == HomeTeamId || teamId == AwayTeamId;
    public bool IsDraw() => HomeTeam.Score == AwayTeam.Score;
    public bool IsHomeWin() => HomeTeam.Score > AwayTeam.Score;
    public bool IsAwayWin() => HomeTeam.Score < AwayTeam.Score;
    public bool IsWinnerRequired() => ResultRequired;
    public void SetWinnerRequired(bool isWinnerRequired) => ResultRequired = isWinnerRequired;
    public bool IsYourTeamPlaying() => YourTeam != YourTeamInMatch.None;
    public bool IsMatchFirstTeamYours() => YourTeam == YourTeamInMatch.First;

    public void SetTeams(int homeTeamId, int awayTeamId)
    {
        HomeTeamId = homeTeamId;
        AwayTeamId = awayTeamId;
    }

    /// <summary>Notes the round, the ranks, and on which side the user plays, if he does.</summary>
    public void Prepare(int round, int userTeamId, MatchSpeed speed, Func<int, int> rankOf)
    {
        // Compares team ids, so the teams must be set before this. A fixture that was never
        // prepared counts as one without the user.
        YourTeam = HomeTeamId == userTeamId ? YourTeamInMatch.First
            : AwayTeamId == userTeamId ? YourTeamInMatch.Second
            : YourTeamInMatch.None;
        Round = round;
        Speed = speed;
        foreach (var side in Teams) side.Rank = rankOf(side.TeamId);
    }

    /// <summary>Says whether the match may end so; if not, it keeps the scores and stays unplayed.</summary>
    public virtual bool SetYourMatchResult(MatchUserResult res)
    {
        // Without the user in the match the given result is ignored, and the scores are drawn
        // instead.
        if (!IsYourTeamPlaying())
        {
            Simulate();
            return true;
        }
        // Turns the user's view into home and away: a 1 to 0 win for a user playing away gives the
        // home side 0 and the away side 1.
        HomeTeam.Score = res.ScoreOf(IsMatchFirstTeamYours() ? UserResultTeams.User : UserResultTeams.Other);
        AwayTeam.Score = res.ScoreOf(IsMatchFirstTeamYours() ? UserResultTeams.Other : UserResultTeams.User);
        // Must come before CanEnd, which judges the finished scores. The status changes only after
        // that, so a refused result can be followed by another.
        CalculateScore();
        if (!CanEnd()) return false;
        SetPlayed(true);
        return true;
    }

    public virtual void Simulate()
    {
        foreach (var side in Teams)
        {
            side.ClearScore();
            // The upper bound is exclusive: a side of rank 5 scores 0 to 4 goals, so a higher rank
            // can score more.
            side.Score = Rng.Range(0, side.Rank);
        }
        CalculateScore();
        // A required winner turns 2 to 2 into 3 to 2 or 2 to 3. The same goal is added when the
        // callback refuses the score.
        if (!CanEnd()) BreakTie();
        SetPlayed(true);
    }

    /// <summary>
    /// A draw where a winner is required fails at once, without asking the callback. With no
    /// callback set, other scores may stand.
    /// </summary>
    public virtual bool CanEnd() => !(ResultRequired && IsDraw()) && (CanFixtureEndCallback?.Invoke(this) ?? true);

    public virtual void CalculateScore()
    {
        foreach (var side in Teams) side.CalculateScore();
    }

    /// <summary>One more goal, more likely for the side of the higher rank.</summary>
    public void BreakTie()
    {
        int ranks = HomeTeam.Rank + AwayTeam.Rank;
        // Ranks 3 and 2 draw a number from 0 to 3, and the home side scores on 0, 1 or 2. If the
        // ranks add up to less than 2, nothing is drawn and the away side scores.
        var scorers = ranks >= 2 && Rng.Range(0, ranks - 1) < HomeTeam.Rank ? HomeTeam : AwayTeam;
        scorers.Score++;
        CalculateScore();
    }

    public virtual void Reset()
    {
        SetPlayed(false);
        // The callback and the need for a winner belong to the old pairing, so both must be set
        // again when the fixture is reused.
        CanFixtureEndCallback = null;
        YourTeam = YourTeamInMatch.None;
        Round = 0;
        Speed = MatchSpeed.MatchSpeed1;
        ResultRequired = false;
        foreach (var side in Teams) side.Reset();
    }
}
