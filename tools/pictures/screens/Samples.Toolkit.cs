/*
 * Builds a page that shows the interface's pieces in their different states, and spawns the
 * gallery screen. Widgets gathers the parts that the private methods build, puts the page on the
 * stage, and only then scrolls the list and starts editing the field. ScreenStage finds the public
 * static methods here by reflection and calls each with a ScreenStage, so a helper that is made
 * public would be offered as a screen too.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Pictures;

// The pieces of the style, each in its states.
public static partial class Samples
{
    public static void Widgets(ScreenStage stage)
    {
        // Lettering's sprite tags name this set and its two entries, so the names must agree.
        Assets.Add("Icons", () => new SpriteSet { ["star"] = new("Sprites/star"), ["pad"] = new("Sprites/pad_south") });
        var page = Row(Gap.Large,
            Panel("Pieces", Column(Gap.Medium, Lettering(), Controls(out var field), Crests()).Padded(Gap.Large)).Growing(),
            Panel("List", Scrolling(Column(Gap.Small, [.. Enumerable.Range(0, 500).Select(Card)]).Padded(Gap.Tiny))
                .Inset(Gap.Medium)).Growing().Take(out ScrollView list));
        stage.Put(page.Padded(Gap.Huge).With(new FocusScope()));
        list.NormalizedPosition = new(0, 0.7f);
        // An unclosed tag, Cyrillic and an accented letter in one value show how the field treats
        // typed markup and foreign letters.
        field.Value = "<b>Жанна Dvořák";
        field.BeginEditing();
    }

    /// <summary>
    /// The stage goes unused, but ScreenStage needs the parameter to make its delegate.
    /// </summary>
    public static void Gallery(ScreenStage stage) => GalleryScreen.Spawn().Spotlight.SetActive(false);

    static SceneObject Lettering() => Column(Gap.Small,
        Headline("<color=#5FF000>12</color>/10 for 250 <sprite=\"Icons\" name=\"star\">").Rich(),
        Label("Press <sprite=\"Icons\" name=\"pad\"> to be <b>bold</b>. An <unknown> tag stands as it is, and what is too "
            + "long for one line wraps.").Rich().Wrapping(),
        Label("What may not wrap is made smaller until all of it fits into the one line that it has.", color: Sky));

    /// <summary>
    /// The field is handed out because Widgets fills it only after the page is on the stage.
    /// </summary>
    static SceneObject Controls(out TextField field)
    {
        var controls = Column(Gap.Medium,
            Field("Your name", 24).Take(out field),
            Field("Your club", 24),
            Dial("Music", out var music),
            Setting("Sound", Option("ON", out var on), Option("OFF", out _)),
            Row(Gap.Medium,
                PushButton("BUY", Green),
                PushButton("LOCKED", Green).Take(out Button locked),
                Tag("NEW", Red).High(Auto)));
        on.IsOn = true;
        music.Value = 0.6f;
        locked.Interactable = false;
        return controls;
    }

    /// <summary>Every other one is greyed out.</summary>
    static SceneObject Crests() => ScrollingSideways(Row(Gap.Small, [.. Enumerable.Range(0, 12).Select(index =>
    {
        var portrait = Portrait().Wide(96).Take(out Image image);
        image.Sprite = CrestOf(TeamAt(index));
        // The remainder gives 0 for even places and 1 for odd ones, so neighbours differ.
        image.Color = new(index % 2, 0, 0);
        return portrait;
    })])).Growing();

    static SceneObject Card(int index)
    {
        var team = TeamAt(index);
        var card = MenuLine("Card", new Button(), Row(Gap.Medium,
            Label($"{index + 1}", color: Steel).Wide(Gap.Huge),
            Slot("Crest").Sized(56, 56).Take(out Image crest),
            Column(Gap.Tiny, Headline(team.TeamName, align: Anchor.Left), Bar(Orange, out var fill).High(Gap.Medium)).Growing(),
            Title($"{50 + index % 49}", TextSize.Heading))
            .Padded(Gap.Medium, Gap.Small));
        crest.Sprite = CrestOf(team);
        // The same number as in the title, as a share: index 48 gives 98 and 0.98, and index 49
        // starts again at 50.
        fill.FillAmount = (50 + index % 49) / 100f;
        return card;
    }

    /// <summary>
    /// Wraps round, so that 500 cards can share a few teams. Without any team the remainder throws.
    /// </summary>
    static TeamData TeamAt(int index) => TeamContent.Teams.teams.ElementAt(index % TeamContent.Teams.teams.Count());
    static Sprite CrestOf(TeamData team) => new($"Sprites/Crests/{team.Abbreviation}");
}
