/*
 * Builds the training page from a list of lines, each of which joins a bar and a figure to a
 * function that reads one attribute of a player. PlayerAttributeBars gets the lines and the
 * heading's texts, and with the functions it can fill the page for a given player.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The roster's training page: how far the selected player has come in each attribute.</summary>
static class AttributesPage
{
    public static SceneObject Build(out PlayerAttributeBars bars)
    {
        // The name of the property is also the end of the term, as in "Roster/Speed", so renaming
        // one in PlayerData changes the term that is looked up. The last three lines are marked
        // for goalies, the six before them are not.
        PlayerAttributeBars.Line[] lines =
        [
            Line(nameof(PlayerData.Speed), Sky, player => player.Speed),
            Line(nameof(PlayerData.Control), Sky, player => player.Control),
            Line(nameof(PlayerData.Passing), Green, player => player.Passing),
            Line(nameof(PlayerData.Shooting), Green, player => player.Shooting),
            Line(nameof(PlayerData.Checking), Orange, player => player.Checking),
            Line(nameof(PlayerData.Aggression), Orange, player => player.Aggression),
            Line(nameof(PlayerData.SavingHigh), Green, player => player.SavingHigh, forGoalie: true),
            Line(nameof(PlayerData.SavingLow), Green, player => player.SavingLow, forGoalie: true),
            Line(nameof(PlayerData.Agility), Sky, player => player.Agility, forGoalie: true),
        ];
        var heading = Row(Gap.Medium,
            Headline("", 34, align: Anchor.Left).Growing().Take(out Text name), Title("", 52).Take(out Text overall)).High(64);
        bars = new() { PlayerName = name, Overall = overall, Lines = lines };
        // The rows of skaters and goalies all go into the one column, in the order of the array;
        // forGoalie is what tells them apart later.
        return Column(Gap.Small, [bars, heading, .. lines.Select(line => line.Row)]).Aligned(Anchor.Top).Padded(Gap.Medium, 0);
    }

    static PlayerAttributeBars.Line Line(string attribute, Color color, Func<PlayerData, int> value, bool forGoalie = false)
    {
        var row = Plate(Night.Faded(0.55f), null, Row(Gap.Medium,
            Label(Term($"Roster/{attribute}"), 24, align: Anchor.Left).Wide(150),
            Bar(color, out var bar).High(22).Growing(),
            Headline("").Wide(50).Take(out Text figure)).Padded(Gap.Medium, 0)).High(50);
        return new(row, bar, figure, value, forGoalie);
    }
}
