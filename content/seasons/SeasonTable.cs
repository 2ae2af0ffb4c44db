/*
 * Turns the seasons' table into a run of season passes laid end to end from the calendar's first
 * day. Reading the table and parsing a string lead to the same conversion, which checks the
 * calendar, builds one season for each theme and then deals the seasons out in turn over the
 * dates. Themes bring names, looks, prizes and objectives; star totals, objective counts,
 * exchanges and track levels come from the calendar and are the same for each theme. The check has
 * to come first, as later steps divide by its values and index with them.
 */
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.SeasonRewardExchange;
using static ZazovaZido.SeasonRewardTrack;

namespace Blueline.Content;

/// <summary>
/// Reads and checks content/tables/Seasons.json, whose themes take turns for as many years as it says. A theme's terms are
/// Seasons/NAME and Seasons/NAMEDescription, and its pictures lie in Sprites/Seasons/NAME.
/// </summary>
public static class SeasonTable
{
    public const string Name = "Seasons";

    const double DaysInAYear = 365.25;

    /// <param name="Stars">What each reward level needs in all.</param>
    internal sealed record Calendar(DateOnly FirstDay, int Years, int Days, int TermDays, ObjectiveCounts Daily,
        ObjectiveCounts Term, int[] Stars, ExchangeRow[] Exchanges, TrackRow Basic, TrackRow Elite, ThemeRow[] Themes);

    /// <summary>
    /// How many objectives worth one, two and three stars there are, for each day in Daily and for
    /// each term in Term. A count may be 0, but not all three.
    /// </summary>
    internal sealed record ObjectiveCounts(int OneStar, int TwoStars, int ThreeStars);
    internal sealed record ExchangeRow(RewardTypes Type, int PerValue, int Rounding);

    /// <param name="Growth">Of a level's worth, as a share of the first one's, with each level.</param>
    /// <param name="CharacterLevels">Where a theme's characters stand, and its skins; the first level is 1.</param>
    /// <param name="TokensForLevel">Each pays the tokens that this level of the track's first character takes.</param>
    internal sealed record TrackRow(
        int Seed, float Value, float Growth, int[] CharacterLevels, int TokensForLevel, int[] SkinLevels);

    /// <summary>
    /// Basic and Elite say only which prizes a theme gives. The levels they stand at are in the
    /// calendar's track of the same name, so the lists must be equally long, which ToTrack checks.
    /// </summary>
    internal sealed record ThemeRow(string Name, ColourRow Colours, PrizeRow Basic, PrizeRow Elite, ObjectiveRow Objectives);
    internal sealed record PrizeRow(string[] Characters, string[] Skins);

    internal sealed record ColourRow(
        string Background, string Outline, string Pattern, string Detail, string Foreground, string Faded, string Highlight);

    internal sealed record ObjectiveRow(string[] Characters, string[] Modes, ClassType[] Classes,
        OriginType[] Origins, PersonalityType[] Personalities, ArcadeSpecialAbility.AbilityGroup[] AbilityGroups,
        Country[] Countries);

    public static SeasonPassCollection Read() => ToCollection(Table.Read(Name, TableJson.Default.Seasons));
    public static SeasonPassCollection Parse(string json) =>
        ToCollection(Table.Parse(Name, json, TableJson.Default.Seasons));

    static SeasonPassCollection ToCollection(Calendar calendar)
    {
        // Comes first because the steps below rely on it: 0 days would spoil the division, and
        // without themes the remainder in Entry would fail.
        Check(calendar, new(Name, "the calendar"));
        SeasonPassData[] themes = [.. calendar.Themes.Select(theme => ToSeason(theme, calendar))];
        // Rounded up, so that the last pass reaches the end of the span or runs past it: 2 years
        // are 730.5 days, which at 90 days each make 8.1 passes, so there are 9.
        int count = (int)Math.Ceiling(calendar.Years * DaysInAYear / calendar.Days);
        return new() { SeasonPasses = [.. Enumerable.Range(0, count).Select(Entry)] };

        SeasonPassEntry Entry(int number)
        {
            // Numbers count from 0, so with 4 themes pass 5 takes the second one again. Passes of
            // one theme share a single SeasonPassData, and a change to it shows in all of them.
            var theme = themes[number % themes.Length];
            var first = calendar.FirstDay.AddDays(number * calendar.Days);
            // The first day in the ID tells apart the passes of a theme that comes round again. A
            // pass ends at the second when the next one starts, which leaves no hole between them.
            return new()
            {
                ID = FormattableString.Invariant($"{theme.Name}-{first:yyyy-MM-dd}"), SeasonPass = theme,
                StartTime = Seconds(first), EndTime = Seconds(first.AddDays(calendar.Days)),
            };
        }

        static long Seconds(DateOnly day) =>
            (long)(day.ToDateTime(TimeOnly.MinValue) - TollmarkTimestampAttribute.kEpoch).TotalSeconds;
    }

    static void Check(Calendar calendar, TableEntry entry)
    {
        entry.Positive("years", calendar.Years);
        entry.Positive("days", calendar.Days);
        entry.Positive("termDays", calendar.TermDays);
        entry.Require(HasAny(calendar.Daily), "daily", "needs an objective or more");
        entry.Require(HasAny(calendar.Term), "term", "needs an objective or more");
        // Takes two levels or more, the first above 0: 10, 25, 45 passes, while 10, 10 and a lone
        // 10 fail.
        entry.Require(calendar.Stars is [> 0, _, ..] && Rises(calendar.Stars), "stars", "must rise with each level");
        // Goes by the order of the RewardTypes enum, in which the types allowed here stand before
        // Character. The pattern turns down a null row too; an empty list passes.
        entry.Require(calendar.Exchanges.All(row => row is { Type: < RewardTypes.Character, PerValue: > 0, Rounding: > 0 }),
            "exchanges", "must name currencies, with amounts above 0");
        // The JSON reader's null checks do not reach the elements of an array, so a null theme has
        // to be looked for here.
        entry.Require(calendar.Themes is not [] && calendar.Themes.All(theme => theme is not null), "themes", "is empty");
        CheckTrack(calendar.Basic, entry.Within("basic"));
        CheckTrack(calendar.Elite, entry.Within("elite"));

        void CheckTrack(TrackRow track, TableEntry part)
        {
            part.Positive("tokensForLevel", track.TokensForLevel);
            part.Require(AreLevels(track.CharacterLevels), "characterLevels", "must be levels of the track, rising");
            part.Require(AreLevels(track.SkinLevels), "skinLevels", "must be levels of the track, rising");
        }

        // The 0 and the number after the last level fence the list in, so that one test covers
        // range, order and duplicates. With 10 levels, 3 and 10 become 0, 3, 10, 11 and pass,
        // while 11 would meet the closing 11 and fail. An empty list passes.
        bool AreLevels(int[] levels) => Rises([0, .. levels, calendar.Stars.Length + 1]);
        static bool HasAny(ObjectiveCounts counts) => counts.OneStar + counts.TwoStars + counts.ThreeStars > 0;
        static bool Rises(int[] values) => values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);
    }

    static SeasonPassData ToSeason(ThemeRow theme, Calendar calendar)
    {
        var entry = new TableEntry(Name, theme.Name);
        // The progression pairs level numbers, counted from 1, with star totals: 10 and 25 give
        // the points (1, 10) and (2, 25).
        var season = new SeasonPassData
        {
            Name = theme.Name,
            I2SeasonName = entry.Term("name", $"Seasons/{theme.Name}"),
            I2Description = entry.Term("name", $"Seasons/{theme.Name}Description"),
            SeasonLogoResource = Picture("logo"), SceneryResource = Picture("scenery"), PosterResource = Picture("poster"),
            Accents = new(Picture("top_left"), Picture("top_right"), Picture("bottom_left"), Picture("bottom_right")),
            Colours = ToColours(theme.Colours, entry),
            OneStarsPerDay = calendar.Daily.OneStar, OneStarsPerTerm = calendar.Term.OneStar,
            TwoStarsPerDay = calendar.Daily.TwoStars, TwoStarsPerTerm = calendar.Term.TwoStars,
            ThreeStarsPerDay = calendar.Daily.ThreeStars, ThreeStarsPerTerm = calendar.Term.ThreeStars,
            TermDuration = calendar.TermDays,
            RewardLevelProgression = Curve.Linear([.. calendar.Stars.Select((stars, index) => (index + 1f, (float)stars))]),
            NormalRewardExchanges = [.. calendar.Exchanges.Select(row =>
                new SeasonRewardExchange { Type = row.Type, RewardPerUnitValue = row.PerValue, RewardRounding = row.Rounding })],
            BasicTrack = ToTrack(calendar.Basic, theme.Basic, entry.Within("basic")),
            EliteTrack = ToTrack(calendar.Elite, theme.Elite, entry.Within("elite")),
        };
        // Waits for the finished season, because the featured IDs are read back from it and not
        // set above.
        entry.Require(season.FeaturedRewardPlayerIDs.Length == SeasonLook.FeaturedCount, "elite",
            $"must feature {SeasonLook.FeaturedCount} different characters");
        SetObjectives(season, theme.Objectives, entry.Within("objectives"));
        return season;

        string Picture(string part) =>
            entry.File("name", $"Seasons/{theme.Name}/{part}", $"Sprites/Seasons/{theme.Name}/{part}.png");
    }

    /// <summary>
    /// The arguments go by position, so two colours that change places would still compile and only
    /// look wrong.
    /// </summary>
    static SeasonPassData.SeasonColours ToColours(ColourRow row, TableEntry entry) => new(
        entry.Colour("background", row.Background), entry.Colour("outline", row.Outline), entry.Colour("pattern", row.Pattern),
        entry.Colour("detail", row.Detail), entry.Colour("foreground", row.Foreground), entry.Colour("faded", row.Faded),
        entry.Colour("highlight", row.Highlight));

    /// <summary>
    /// Levels 3, 6 and 10 give the indices 2, 4 and 7: each loses 1 for counting from 0, and 1 more
    /// for each milestone before it in its own list. As levels start at 1 and rise, no index falls
    /// below 0.
    /// </summary>
    static SeasonRewardTrack ToTrack(TrackRow track, PrizeRow prizes, TableEntry entry)
    {
        entry.Require(prizes.Characters.Length == track.CharacterLevels.Length, "characters", "needs one for each of its levels");
        entry.Require(prizes.Skins.Length == track.SkinLevels.Length, "skins", "needs one for each of its levels");

        // A milestone's index leaves out the milestones before it.
        return new()
        {
            Seed = track.Seed, NormalValue = track.Value, NormalValueDistribution = new(1, track.Growth),
            MilestonePlayers = [.. prizes.Characters.Select((name, before) => new MilestonePlayerInfo(
                track.CharacterLevels[before] - 1 - before, entry.Skater("characters", name).PlayerId, track.TokensForLevel))],
            MilestoneSkins = [.. prizes.Skins.Select((name, before) => new MilestoneSkinInfo(
                track.SkinLevels[before] - 1 - before, entry.Skater("skins", name).PlayerId,
                PlayerCollectionController.SkinType.Gold))],
        };
    }

    /// <summary>An objective that draws from an empty list could never be met.</summary>
    static void SetObjectives(SeasonPassData season, ObjectiveRow row, TableEntry entry)
    {
        entry.Require(row.Characters is not [], "characters", "is empty");
        entry.Require(row.Classes is not [], "classes", "is empty");
        // Emptiness is tested apart, since All is true of an empty list. Names must match a mode's
        // exactly, capitals included.
        entry.Require(row.Modes is not [] && row.Modes.All(name => ArcadeContent.Modes.Any(mode => mode.Name == name)),
            "modes", "must name game modes");

        season.FeaturedPlayerIds = [.. row.Characters.Select(name => entry.Skater("characters", name).PlayerId)];
        season.FeaturedGameModeDefinitions = [.. row.Modes];
        season.KeywordClass = [.. row.Classes];
        season.KeywordOrigin = [.. row.Origins];
        season.KeywordPersonality = [.. row.Personalities];
        season.KeywordAbilityGroup = [.. row.AbilityGroups];
        season.KeywordHomeCountry = [.. row.Countries];
    }
}
