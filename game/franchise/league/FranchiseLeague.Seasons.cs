using Championship;
using static Championship.ChampConstants;

namespace ZazovaZido;

// From the draw of a season through its rounds to the next.
public sealed partial class FranchiseLeague
{
    public override void SetDefaults()
    {
        SaveData.MatchSpeed = MatchSpeed.MatchSpeed1;
        SaveData.Difficulty = 0;
        SaveData.UserTeamId = GameModeConstants.kUserTeamId;
    }

    public override void SetChampMode(bool isNewGame)
    {
        if (isNewGame) InitChampionship(fullReset: true);
        Season?.SortTable();
    }

    public override void Reset(bool partial)
    {
        if (!partial) Season?.Reset();
        InitChampionship(fullReset: !partial);
    }

    public void InitChampionship(bool fullReset)
    {
        foreach (var team in Teams) team.ResetTeam(statsOnly: true);
        if (fullReset) SaveData.MatchSpeed = MatchSpeed.MatchSpeed1;
        SaveData.Status = FranchiseStatus.Created;
    }

    public override void SetupChampionship()
    {
        Log.Info("[Setup] Setting up new game, with user team " + SaveData.UserTeamId);
        SetUpSeasonForLevel(SaveData.Level, [SaveData.UserTeamId], excludeTeams: null);
    }

    /// <summary>The club always plays, whatever else is included.</summary>
    public void SetUpSeasonForLevel(int level, int[]? includeTeams, int[]? excludeTeams)
    {
        MoveClubTo(level);
        Log.Info($"Season {SaveData.SeasonsPlayed + 1}, level {level}");
        int[] included = [.. (includeTeams ?? []).Prepend(SaveData.UserTeamId).Distinct()];
        int[] teamIds = Definition.GetTeamIDsForLevel(this, level, included, excludeTeams);
        SaveData.SetUpSeason(Definition, teamIds, Definition.TimesToPlay);
        SaveData.Status = FranchiseStatus.SeasonReady;
        SkipBye("First round bye.");
    }

    public override void MatchPrepare()
    {
        foreach (var fixture in RoundFixtures) fixture.Prepare(GetRound(), SaveData.UserTeamId, SaveData.MatchSpeed, GetRank);
    }

    public override void OnRoundComplete()
    {
        Log.Info("Round complete: " + SaveData.Status);
        switch (SaveData.Status)
        {
            case FranchiseStatus.Created or FranchiseStatus.NewSeason:
                SetupChampionship();
                break;
            case FranchiseStatus.SeasonReady or FranchiseStatus.SeasonInProgress when Season is not null:
                CompleteRound(Season);
                break;
            case FranchiseStatus.SeasonEnded:
                SaveData.SeasonsPlayed++;
                ProcessEndOfSeason();
                break;
        }
    }

    void CompleteRound(LeagueStage<ClubLeagueTeam> season)
    {
        Log.Info("League round: " + season.GetCurrentRound());
        if (Definition.Form is { } form && GetUserFixture() is { } match && !match.IsDraw())
        {
            SaveData.Form = form.After(SaveData.Form, won: match.WinnerId == SaveData.UserTeamId,
                behind: RatingOf(match.LoserId) - RatingOf(match.WinnerId));
        }
        season.OnRoundComplete();
        SaveData.Status = season.HasEnded() ? FranchiseStatus.SeasonEnded : FranchiseStatus.SeasonInProgress;
        if (!season.HasEnded())
        {
            SkipBye("Bye");
            return;
        }
        int tier = Club?.Data.Tier ?? 0;
        CheckLeagueTrophy(tier);
        History.LogSeason(SaveData.SeasonsPlayed, SaveData.Level, tier, season.GetNumberOfRows(), GetUserLeagueTeam());
        FranchiseTeamManager.Instance?.OnSeasonEnded();
        ObjectiveManager.Instance?.OnSeasonEnded(this);
    }

    float RatingOf(int teamId) => GetTeamData(teamId)?.TeamAttributes.Overall ?? 0;

    /// <summary>A round in which the club rests doesn't wait for the user.</summary>
    void SkipBye(string remark)
    {
        if (GetUserFixture() is not null) return;
        Log.Info(remark);
        MatchPrepare();
        OnRoundComplete();
    }

    void CheckLeagueTrophy(int tier)
    {
        if (GetUserLeagueTeam() is not { } row || row.Position >= GetNumberOfPromotedTeams()) return;
        UserStatsAccessor.LogTrophyWon(row.Position, SaveData.SeasonsPlayed, SaveData.Level, tier);
        ObjectiveManager.Instance?.NoteProgress(ObjectiveManager.kPromotionEvent);
    }

    /// <summary>The club goes on with those who share its fate. Nobody is relegated.</summary>
    void ProcessEndOfSeason()
    {
        int[] table = Season!.GetFinishingTeams();
        int places = GetNumberOfPromotedTeams();
        bool anyRise = places > 0 && places < table.Length;
        int[] rising = anyRise ? table[..places] : [], staying = anyRise ? table[places..] : [];
        bool promoted = HasEarnedPromotion;
        if (promoted) SaveData.Level++;
        SaveData.Status = FranchiseStatus.NewSeason;
        ReportSeason(promoted);

        SetUpSeasonForLevel(SaveData.Level, includeTeams: promoted ? rising : staying, excludeTeams: promoted ? staying : rising);
        if (promoted) RewardPackAwardsManager.Instance?.OnUserPromoted();
    }

    void ReportSeason(bool promoted)
    {
        var report = new Metrics.EndSeasonOptions { LeagueLevel = SaveData.Level, Promoted = promoted };
        Club?.Squad.ForEach(card => report.ProcessPlayer(card, inTeam: true));
        Club?.Cards.ForEach(card => report.ProcessPlayer(card, inTeam: false));
        Metrics.EndSeason(report);
    }

    void MoveClubTo(int level)
    {
        if (Club is not { } club) Log.Info("Can't see the Franchise from here.");
        else if (Definition.FindProgressionDataForLevel(level) is { } row)
        {
            club.Data.PreviousTier = club.Data.Tier;
            club.Data.Tier = row.Tier;
            club.Save();
        }
    }
}
