/*
 * Defines the messages for recurring competitions: reading their setup, joining, setting tier and
 * experience, posting scores and playing league games. Calls pair a request record with a response
 * record, and most name their competition by CompetitionIdentifier. The configuration describes
 * boards, rewards and time periods, while scores travel in RpcLeaderboardData, which is shared by
 * the leaderboard and league answers. RankingsJson lists the outer messages for the serializer;
 * nested types are reached through their properties.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace Cloud.Rpc;

/// <summary>The calls of competitions that come again and again, with their leaderboards and leagues.</summary>
public sealed partial class CSRecurringRankings
{
    /// <summary>
    /// These strings are independent of the C# names beside them:
    /// kRpcMethodSetLeagueOpponentsResult holds "setLeagueOpponentResult", while its records are
    /// called SetLeagueOpponentScore. Renaming a constant is harmless to the call, but changing its
    /// text is not.
    /// </summary>
    public const string kRpcClassName = "csrcrcompetitions",
        kRpcMethodGetCompetitionsConfig = "getCompetitionsConfig",
        kRpcMethodOptUserCompetition = "optUserIntoCompetition",
        kRpcMethodSetUserTier = "setUserTier",
        kRpcMethodSetUserExperienceLevel = "setUserExperienceLevel",
        kRpcMethodGetLeaderboardData = "getLeaderboardData",
        kRpcMethodSetUserLeaderboardScore = "setUserLeaderboardScore",
        kRpcMethodSetNewdataAvailable = "setNewDataAvailable",
        kRpcMethodGetNextLeagueOpponents = "getNextLeagueOpponents",
        kRpcMethodSetLeagueOpponentsResult = "setLeagueOpponentResult";

    /// <summary>
    /// Has no members, so it is written as an empty JSON object.
    /// </summary>
    public sealed record RpcRequestGetCompetitionsConfig;
    /// <summary>
    /// A null list and an empty one are different answers, and Success does not rule out null for
    /// the compiler or the reader.
    /// </summary>
    public sealed record RpcResponseGetCompetitionsConfig(bool Success, List<RpcCompetitionConfig>? Competitions);

    /// <summary>
    /// The two numbers cannot be left out: a caller who sets nothing special still sends a tier and
    /// a level, such as 0.
    /// </summary>
    public sealed record RpcRequestOptUserIntoCompetition(
        string? CompetitionIdentifier, int InitialTier, int InitialExperienceLevel);
    /// <summary>
    /// CurrentTier and CurrentExperienceLevel read 0 when the JSON lacks them, so
    /// HasTierAndExperience is what can tell a real 0 from no value.
    /// </summary>
    public sealed record RpcResponseOptUserIntoCompetition(bool Success, string? OptInStatus, string? CompetitionIdentifier,
        bool HasTierAndExperience, int CurrentTier, int CurrentExperienceLevel);

    public sealed record RpcRequestSetUserTier(string? CompetitionIdentifier, int Tier);
    /// <summary>
    /// CurrentTier is a value of the answer, held apart from the Tier that was asked for.
    /// </summary>
    public sealed record RpcResponseSetUserTier(bool Success, string? CompetitionIdentifier, int CurrentTier);

    public sealed record RpcRequestSetUserExperienceLevel(string? CompetitionIdentifier, int ExperienceLevel);
    public sealed record RpcResponseSetUserExperienceLevel(
        bool Success, string? CompetitionIdentifier, int CurrentExperienceLevel);

    public sealed record RpcRequestGetLeaderboardData(string? CompetitionIdentifier);

    /// <summary>
    /// Left unsealed because the answer to a posted score inherits from it, so a property added
    /// here appears in both answers. Properties missing from the JSON stay null or false.
    /// </summary>
    public record RpcResponseGetLeaderboardData
    {
        public bool Success { get; init; }
        public string? CompetitionIdentifier { get; init; }
        public string? TimePeriodMD5 { get; init; }
        public string? PreviousTimePeriodMD5 { get; init; }
        /// <summary>
        /// The four boards from here on have four counterparts below under Previous. Any of them
        /// may be null, so pass a board through RpcLeaderboardData.IsValid before reading its
        /// scores.
        /// </summary>
        public RpcLeaderboardData? GlobalLeaderboard { get; init; }
        public RpcLeaderboardData? CountryLeaderboard { get; init; }
        public RpcLeaderboardData? TierLeaderboard { get; init; }
        public RpcLeaderboardData? TierLeagueLeaderboard { get; init; }
        public RpcLeaderboardData? PreviousGlobalLeaderboard { get; init; }
        public RpcLeaderboardData? PreviousCountryLeaderboard { get; init; }
        public RpcLeaderboardData? PreviousTierLeaderboard { get; init; }
        public RpcLeaderboardData? PreviousTierLeagueLeaderboard { get; init; }
    }

    /// <summary>
    /// Score is a float, which holds every whole number exactly only up to 16,777,216; 16,777,217
    /// would become 16,777,216. Context is a long and keeps whole numbers exactly.
    /// </summary>
    public sealed record RpcRequestSetUserLeaderboardScore(
        string? CompetitionIdentifier, float Score, long Context, string? UpdateMethod);

    /// <summary>The leaderboards as they are with the new score.</summary>
    public sealed record RpcResponseSetUserLeaderboardScore : RpcResponseGetLeaderboardData;

    public sealed record RpcRequestSetNewDataAvailable(string? CompetitionIdentifier, string? Filename, string? FileMD5Checksum);
    public sealed record RpcResponseSetNewDataAvailable(bool Success, string? OptInStatus, string? CompetitionIdentifier);

    public sealed record RpcRequestGetNextLeagueOpponents(string? CompetitionIdentifier);
    /// <summary>
    /// Carries the next game number beside the opponents, whose entries have a LeagueGameNumber of
    /// their own.
    /// </summary>
    public sealed record RpcResponseGetNextLeagueOpponents(bool Success, string? CompetitionIdentifier, string? TimePeriodMD5,
        int LeagueNextGameNumber, List<RpcOppoenentData>? Opponents);

    /// <summary>
    /// LeagueGuid, TimePeriodMD5 and LeagueGameNumber have the same names and types as in
    /// RpcOppoenentData, so a result can be tied to the game that the opponent entry described.
    /// </summary>
    public sealed record RpcRequestSetLeagueOpponentScore(string? CompetitionIdentifier, string? TimePeriodMD5,
        string? LeagueGuid, int LeagueGameNumber, string? OpponentID, int UserPoints, int OpponentPoints);
    /// <summary>
    /// Besides the league's board, this has the same LeagueNextGameNumber and Opponents as the
    /// answer to getNextLeagueOpponents, so the next games can be read from it without a further
    /// call.
    /// </summary>
    public sealed record RpcResponseSetLeagueOpponentScore(bool Success, string? CompetitionIdentifier, string? TimePeriodMD5,
        RpcLeaderboardData? TierLeagueLeaderboard, int LeagueNextGameNumber, List<RpcOppoenentData>? Opponents);

    /// <summary>
    /// Filled by property name, not by position. A flag missing from the JSON reads as false, a
    /// number as 0 and a list as null, so an absent setting looks switched off.
    /// </summary>
    public sealed record RpcCompetitionConfig
    {
        /// <summary>
        /// The serializer takes JSON names from property names, so correcting this spelling alone
        /// would leave the value null.
        /// </summary>
        public string? CompetitionUnqiueIdentifier { get; init; }
        public int LastRefreshTime { get; init; }
        /// <summary>
        /// Stays encoded: the serializer decodes Base64 by itself for byte[] but not for string, so
        /// the reader has to decode it.
        /// </summary>
        public string? ProfanityFilterBase64 { get; init; }
        public string? OptInStatus { get; init; }
        public int CurrentTier { get; init; }
        public string? CurrentCountryCode { get; init; }
        public string? CurrentCountryName { get; init; }
        public int CurrentExperienceLevel { get; init; }
        public bool GlobalLeaderboardEnabled { get; init; }
        public bool FriendsLeaderboardEnabled { get; init; }
        public bool CountryLeaderboardEnabled { get; init; }
        public bool TierLeaderboardEnabled { get; init; }
        public bool ClanLeaderboardEnabled { get; init; }
        public bool TierLeagueEnabled { get; init; }
        /// <summary>
        /// Reward lists exist for the global, tier, country and tier league boards. The friends and
        /// clan boards have just their flags above.
        /// </summary>
        public List<RpcCompetitionLeaderboardReward>? GlobalLeaderboardRewards { get; init; }
        public List<RpcCompetitionLeaderboardReward>? TierLeaderboardRewards { get; init; }
        public List<RpcCompetitionLeaderboardReward>? CountryLeaderboardRewards { get; init; }
        public List<RpcCompetitionLeaderboardReward>? TierLeagueRewards { get; init; }
        public int TierLeagueSize { get; init; }
        public int CountryLeaderboardSize { get; init; }
        public int TierLeaderboardSize { get; init; }
        public bool TierUpdatedAutomatically { get; init; }
        public List<RpcCompetitionLeagueUpdate>? TierLeagueUpdates { get; init; }
        /// <summary>
        /// The four periods, 0 to 3, are separate properties instead of a list, each with an MD5, a
        /// start and an end. Code that searches for a period must name them one by one, and a
        /// further period needs three new properties here.
        /// </summary>
        public string? TimePeriod0MD5 { get; init; }
        public int TimePeriod0StartTime { get; init; }
        public int TimePeriod0EndTime { get; init; }
        public string? TimePeriod1MD5 { get; init; }
        public int TimePeriod1StartTime { get; init; }
        public int TimePeriod1EndTime { get; init; }
        public string? TimePeriod2MD5 { get; init; }
        public int TimePeriod2StartTime { get; init; }
        public int TimePeriod2EndTime { get; init; }
        public string? TimePeriod3MD5 { get; init; }
        public int TimePeriod3StartTime { get; init; }
        public int TimePeriod3EndTime { get; init; }
        public List<string>? PeriodsOfActivity { get; init; }
        /// <summary>
        /// A JSON document inside a string, so it needs a second parse after the configuration
        /// itself has been read.
        /// </summary>
        public string? GameConfigJson { get; init; }
    }

    /// <summary>
    /// One entry covers a span of ranks, so a single reward can serve many places. Reward itself
    /// may be null.
    /// </summary>
    public sealed record RpcCompetitionLeaderboardReward(
        string? Identifier, int StartRank, int EndRank, RpcEconomyReward? Reward);

    /// <summary>
    /// ChangeAmount is signed and can therefore express a change in either direction for the span
    /// of ranks.
    /// </summary>
    public sealed record RpcCompetitionLeagueUpdate(string? Identifier, int StartRank, int EndRank, int ChangeAmount);
    public sealed record RpcEconomyReward(int Version, List<RpcEconomyRewardContent>? Contents);
    public sealed record RpcEconomyRewardContent(string? Type, string? ID, int Amount);

    /// <summary>
    /// Both TopScores and the entries' text can be null after reading.
    /// </summary>
    public sealed record RpcLeaderboardData(bool HighToLow, string? MainName, int LastRefreshTime, bool LowerScoresAllowed,
        int NumberTopScores, int ScoresAboveAndBelow, string? SplitValue, List<RpcLeaderboardScore>? TopScores)
    {
        /// <summary>
        /// False for a missing board and for one without a score list; true for an empty list, so a
        /// caller must still expect no entries. The attribute lets the compiler treat data as not
        /// null after a true answer, but it says nothing of TopScores.
        /// </summary>
        public static bool IsValid([NotNullWhen(true)] RpcLeaderboardData? data) => data?.TopScores is not null;
    }

    /// <summary>
    /// These short names are also the JSON names, so renaming a property without mapping its JSON
    /// name leaves it null or 0 on reading.
    /// </summary>
    public sealed record RpcLeaderboardScore(string? ID, string? UN, string? GU, string? CC, float SC, long RK, long CO);

    /// <summary>
    /// Repeats the league, period and game number in each entry, so one opponent can be handled
    /// without the answer that brought it.
    /// </summary>
    public sealed record RpcOppoenentData(string? LeagueGuid, string? TimePeriodMD5, int LeagueGameNumber, bool HomeGame,
        string? UniqueIdentifier, string? OpponentName, string? OpponentCountry, string? GameDataFilename,
        string? GameDataChecksum);

    [JsonSerializable(typeof(RpcRequestGetCompetitionsConfig)), JsonSerializable(typeof(RpcResponseGetCompetitionsConfig))]
    [JsonSerializable(typeof(RpcRequestOptUserIntoCompetition)), JsonSerializable(typeof(RpcResponseOptUserIntoCompetition))]
    [JsonSerializable(typeof(RpcRequestSetUserTier)), JsonSerializable(typeof(RpcResponseSetUserTier))]
    [JsonSerializable(typeof(RpcRequestSetUserExperienceLevel)), JsonSerializable(typeof(RpcResponseSetUserExperienceLevel))]
    [JsonSerializable(typeof(RpcRequestGetLeaderboardData)), JsonSerializable(typeof(RpcResponseGetLeaderboardData))]
    [JsonSerializable(typeof(RpcRequestSetUserLeaderboardScore)), JsonSerializable(typeof(RpcResponseSetUserLeaderboardScore))]
    [JsonSerializable(typeof(RpcRequestSetNewDataAvailable)), JsonSerializable(typeof(RpcResponseSetNewDataAvailable))]
    [JsonSerializable(typeof(RpcRequestGetNextLeagueOpponents)), JsonSerializable(typeof(RpcResponseGetNextLeagueOpponents))]
    [JsonSerializable(typeof(RpcRequestSetLeagueOpponentScore)), JsonSerializable(typeof(RpcResponseSetLeagueOpponentScore))]
    internal sealed partial class RankingsJson : JsonSerializerContext;
}
