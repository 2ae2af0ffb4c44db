using Nimbar.Social;
using TollmarkGames.RateAndShare;

namespace ZazovaZido;

// What a match brings: statistics, a step on the ladder, achievements.
public sealed partial class MatchLoader
{
    const int GoalsOfAHatTrick = 3;

    static bool HumanIsAhead(Match match) => match.HumanTeam!.score > match.HumanTeam.OpposingTeam.score;

    /// <summary>A shootout's winners get the goal that makes the result theirs.</summary>
    static void ResolveDraw(Match match)
    {
        if (match.WinningTeamAtMatchComplete is { } winners) winners.score = match.FinalScoreOf(winners);
    }

    static void CheckMatchAchievements(Match match)
    {
        if (SocialServices.PrimaryScoresService is not { } scores) return;
        if (HumanIsAhead(match)) scores.GetAchievement(SocialInterface.kAchievementWin).CompleteAchievement();
        if (match.MatchStats.ScoringShotsOf(match.HumanTeam!).Select(shot => shot.ScoringPlayer).OfType<Player>()
            .CountBy(scorer => scorer).Any(scorer => scorer.Value >= GoalsOfAHatTrick))
        {
            scores.GetAchievement(SocialInterface.kAchievementHatTrick).CompleteAchievement();
        }
    }

    /// <summary>The gate money is stored in one transaction with the result.</summary>
    static void CountInLeague(LeagueMatch fixture, Match match, Match.MatchEndReason reason)
    {
        if (match.HomeTeam.score == match.AwayTeam.score)
            Log.Info($"Match ended in a draw {match.HomeTeam.score}-{match.AwayTeam.score} - this should not be possible.");
        bool overtime = reason is Match.MatchEndReason.OvertimeEnd or Match.MatchEndReason.ShootoutEnd;
        fixture.League.OnUserMatchEnded(match, overtime);
        if (fixture.GateMoney > 0)
            EconomyController.Instance?.GetCashCurrency()?.AwardCurrency(fixture.GateMoney, applyMultiplier: false);
        if (FranchiseTeamManager.Instance is { } manager)
        {
            if (UserStatsAccessor.MatchesCompleted == 1)
                manager.GetFranchise().Tutorials.AddEvent(TutorialConstants.kFirstMatchCompleted);
            manager.OnMatchEnded(match);
        }
        Championship.ChampionshipManager.Instance?.AdvanceTournament();
        RewardPackAwardsManager.Instance?.OnMatchEnded(match);
    }

    /// <summary>
    /// A match counts as soon as it is decided. So leaving the game during the cheers loses nothing, and neither does it during
    /// the replay of a goal that has ended the match.
    /// </summary>
    void WatchForDecision(Match match)
    {
        var flow = match.StateManager;
        var clock = flow.timeKeeping;

        // The score sheet has listened for longer, so the goal is on it by now.
        flow.goalKeeping.OnGoalScored.Add(this, _ => CountIf(clock.InOvertime || match.BossShootout));
        foreach (string end in (ReadOnlySpan<string>)[StatePaths.EndPeriod, StatePaths.ShootoutCelebrate])
            flow.State(end).OnEnterState.Add(this, () => CountIf(!clock.MorePeriodsToPlay()));

        void CountIf(bool isDecided)
        {
            if (isDecided) Count(match, match.ReasonAtCompletion);
        }
    }

    void OnMatchEnded(Match? match, Match.MatchEndReason reason)
    {
        MatchPlayed = !WasLeagueMatch;
        // The organ outlasts the match, to fade with all that is heard of the stadium.
        match?.Owner.Below<MatchAudio>()?.Owner.SetParent(Generator!.Owner);
        if (isTutorial) Log.Info("Don't record the tutorial match stats on the franchise team.");
        if (match is null || isTutorial) return;
        Count(match, reason);
        if (reason == Match.MatchEndReason.Quit || match.WinningTeamAtMatchComplete is not { humanControl: false }) return;
        AdvertisementController.Instance?.ShowAdIfDue(
            kInterstitialPlacementName, UserStatsAccessor.MatchesCompleted, kLocationName, allowConsentPrompt: false);
    }

    void Count(Match match, Match.MatchEndReason reason)
    {
        if (isTutorial || IsCounted) return;
        IsCounted = true;
        ProcessMatchEndedMetrics(match, reason);
        if (reason == Match.MatchEndReason.Quit)
        {
            Log.Info("Match was quit before the end.");
            return;
        }
        if (leagueMatch is null && ActiveMode is { } mode)
        {
            mode.AdvanceProgress(HumanIsAhead(match));
            mode.Save();
        }
        ResolveDraw(match);
        if (HumanIsAhead(match))
        {
            RateAndShareManager.Instance?.IncrementCustomEvent();
            if (TutorialConstants.kFrontEndTutorialActive)
                FranchiseTeamManager.Instance?.GetFranchise().NoteTutorialEvent(TutorialConstants.kPlayPressed);
        }
        match.Observers.OfType<BossMatch>().FirstOrDefault()?.PayRewards();
        CheckMatchAchievements(match);
        if (leagueMatch is not null) CountInLeague(leagueMatch, match, reason);
        ObjectiveManager.Instance?.OnMatchEnded(match);
    }
}
