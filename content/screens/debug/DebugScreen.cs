using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The debug panel and its button. Only developers read them, so their words are no terms.</summary>
static class DebugScreen
{
    internal sealed record Settings(string EntryCode);

    const float Width = 760, Height = 660, RowHeight = 46, WidgetWidth = 230, ArrowSize = 24, HeadHeight = 56;
    const int LongestEntry = 16;

    public static void Start()
    {
        Assets.AddTemplate(DebugPanel.TemplateName, Build);
        var button = PushButton("DEBUG  F1", Violet, size: 14).With(new DebugButton())
            .Place(Anchor.Top, 0, -Gap.Tiny, Auto, Auto);
        World.Spawn(Screen("Debug button", ScreenOrder.Debug, button)).KeepAcrossScenes();
    }

    static SceneObject Build()
    {
        var rows = Column(Gap.Tiny).Padded(Gap.Tiny);
        var head = Row(Gap.Medium,
            Leafing(TextSize.Large, out var categories).Growing(), CloseButton(() => DebugPanel.Instance!.Hide()));
        var page = Box("Options", new FocusScope(), Veil(0.4f),
            Panel("Panel", Column(Gap.Medium, head.High(HeadHeight), Scrolling(rows).Growing()).Padded(Gap.Large))
                .Sized(Width, Height));

        var codePage = Box("Entry code", new FocusScope(), Veil(),
            Panel("Panel", Column(Gap.Medium,
                    Headline("ENTRY CODE"),
                    Field("", LongestEntry).Take(out TextField code),
                    PushButton("CANCEL", Blue, () => DebugPanel.Instance!.Hide(), TextSize.Body)).Padded(Gap.Large))
                .Sized(Width / 2, Auto));

        return Screen("Debug panel", ScreenOrder.Debug + 1, page.Inactive(), codePage.Inactive(), new DebugPanel
        {
            EntryCode = Table.Read("Debug", TableJson.Default.Debug).EntryCode,
            Page = page, CodePage = codePage, CodeField = code, Categories = categories, Rows = rows, RowPrefab = new(OptionRow),
        });
    }

    static SceneObject OptionRow()
    {
        var widgets = Box("Widgets",
            PushButton("DO IT", Blue, size: TextSize.Small).Take(out Button action).Inactive(),
            Leafing(TextSize.Body, out var choice).Inactive(),
            Field("", LongestEntry, TextSize.Small).Take(out TextField number).Inactive(),
            Label("", color: Steel).Take(out Text reading).Inactive());
        var name = Label("", align: Anchor.Left).Inset(Gap.Medium, 0, WidgetWidth + Gap.Medium, 0);
        return Plate(Night.Faded(0.35f), null,
            name.Take(out Text words), widgets.Place(Anchor.Right, -Gap.Tiny, 0, WidgetWidth, RowHeight - Gap.Tiny),
            new DebugOptionRow { Name = words, Action = action, Choice = choice, Number = number, Reading = reading })
            .High(RowHeight);
    }

    static SceneObject Leafing(float size, out Chooser chooser)
    {
        chooser = new();
        return MenuLine("Chooser", chooser,
            Label("", size, Gold).Inset(ArrowSize + Gap.Small, 0).Take(out chooser.Label),
            Picture("chevron").Place(Anchor.Left, Gap.Small, 0, ArrowSize, ArrowSize).Mirrored(),
            Picture("chevron").Place(Anchor.Right, -Gap.Small, 0, ArrowSize, ArrowSize));
    }
}
