using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The club's form on the left, and on the right a character who wears what is chosen there.</summary>
static class ClubEditorScreen
{
    const int NameLength = 20;
    const float FormWidth = 740, FormHeight = 584, CaptionWidth = 112, ShortNameWidth = 120;
    const float PredecessorWidth = 560, PredecessorHeight = 52;
    const float ShirtSize = 92, SwatchSize = 44, FootHeight = 128;

    /// <summary>Leaves room for horns and a raised stick.</summary>
    const float ModelScale = 0.86f;

    public static SceneObject Add(FrontEnd front)
    {
        var club = FranchiseTeamManager.Instance!;
        var name = Field(Term("Club/NameHint"), NameLength, 32).Growing().Take(out TextField teamName);
        var highlight = name.Add(Rim(Gold).Inset(-Gap.Small).Pulsing(0.012f));
        var names = Row(Gap.Medium, Caption("Club/Name"), name,
            Field("", EditTeamInfo.ShortNameLength, 32).Wide(ShortNameWidth).Take(out TextField shortName))
            .Padded(Gap.Medium, Gap.Small, Gap.Small, Gap.Small);
        var shirts = club.KitTextureNames.Select(Shirt).ToArray();
        var form = Panel("Form", Column(Gap.Small,
            names,
            Choice("Club/Home", out var region, Enum.GetNames<FranchiseTeamInfo.Region>().Select(Region)),
            Choice("Club/Kit", out var style, shirts),
            Choice("Club/FirstColour", out var first, club.TeamColours.Select(Swatch)),
            Choice("Club/SecondColour", out var second, club.TeamColours.Select(Swatch)),
            Spacer(),
            Box("Foot",
                Intro(out var closeIntro).Keep(out var intro),
                Column(Gap.Small,
                    Label(Term("Club/Unnamed"), color: Gold).Popping().Keep(out var unnamed),
                    PushButton(Term("Club/Confirm"), Gold, size: TextSize.Heading).Sized(420, Auto).Take(out Button confirm)))
                .High(FootHeight)).Padded(Gap.Medium));

        var showcase = Showcase(out var turntable).Take(out Camera camera).Take(out CarouselKeys character);

        // Left and right turn him, and nothing lies above or below him to which the keys would find their way.
        character.ToUp = teamName;
        character.ToDown = confirm;
        var preview = new KitPreview { Generator = MenuCharacters.Generator(camera), Spot = turntable.Scaled(ModelScale) };
        var stage = Box("Stage", preview.Generator.Owner, preview,
            Picture("glow", Night.Faded(0.7f)).Place(Anchor.Bottom, 0, -4, 380, 110).Take(out Image shadow), showcase);
        shadow.KeepAspect = false;

        var predecessor = PushButton("", Blue, size: TextSize.Body).Take(out Button toPredecessor);
        var editor = new EditTeamInfo
        {
            MenuNavigation = front.Navigation, TeamName = teamName, ShortName = shortName, RegionSelection = region,
            KitStyleSelection = style, PrimaryColourSelection = first, SecondaryColourSelection = second,
            IntroMessage = intro, NameHighlight = highlight, IntroCloseButton = closeIntro, ConfirmButton = confirm,
            UnnamedNotice = unnamed, Predecessor = toPredecessor,
            KitImages = [.. shirts.Select(shirt => shirt.Named(nameof(Shirt))!.Get<Image>()!)], KitPreview = preview,
        };
        var page = MenuPage(Term("Club/Title"), editor.OnBackPressed,
            Row(Gap.Huge, form.Sized(FormWidth, FormHeight).Entering(-200, 0), stage.Sized(420, FormHeight)));
        page.Named("Heading")!.Add(Row(Gap.None, predecessor).Aligned(Anchor.Right)
            .Place(Anchor.Right, -Gap.Medium, 0, PredecessorWidth, PredecessorHeight));
        editor.WaysBack = [.. page.Subtree().Where(part => part.Name == WayBack)];
        var menu = front.AddMenu(MenuNames.ClubEditor, page, editor);
        front.Navigation.CustomBackMenus.Add(menu);
        return menu;
    }

    static SceneObject Caption(string term) => Label(Term(term), color: Sky, align: Anchor.Left).Wide(CaptionWidth);

    static SceneObject Choice(string term, out ToggleGroup group, IEnumerable<SceneObject> options)
    {
        group = new();
        return MenuLine(term, group, Row(Gap.Small, Caption(term), Row(Gap.Tiny, [.. options]).Growing())
            .Padded(Gap.Medium, Gap.Small + Gap.Tiny, Gap.Small, Gap.Small + Gap.Tiny));
    }

    static SceneObject Region(string name) => Option(Term($"Region/{name}"), out _).High(SwatchSize);

    static SceneObject Shirt(string texture)
    {
        var lit = Plate(Palette.Ice, Sky).Inactive();
        var shirt = new Image { Sprite = new KitData { KitTextureName = texture }.GetKit2DSprite(), KeepAspect = true };
        return Plate(Steel.Faded(0.3f), null, new Toggle { OnMark = lit, Selectable = false }, lit,
            Box(nameof(Shirt), shirt).Inset(Gap.Tiny)).CatchingPointer().High(ShirtSize).Growing();
    }

    static SceneObject Swatch(Color color)
    {
        var mark = Box("Mark", Rim(White).Inset(-3), Picture("Menu/tick").Inset(Gap.Small)).Inactive();
        return Plate(Steel, null, new Toggle { OnMark = mark, Selectable = false },
            Plate(Color.Lerp(color, White, 0.08f), color).Inset(1.5f), mark).CatchingPointer().High(SwatchSize).Growing();
    }

    static SceneObject Intro(out Button close) => Plate(Blue, Color.Lerp(Blue, Navy, 0.5f),
        Row(Gap.Large,
            Column(Gap.Tiny,
                Headline(Term("Club/Welcome"), 32, Gold, Anchor.Left),
                Label(Term("Club/WelcomeMessage"), align: Anchor.Left).Wrapping()).Growing(),
            PushButton(Term("Club/GotIt"), Gold).Sized(170, Auto).Take(out close)).Padded(Gap.Large, Gap.Small))
        .Popping(delay: 0.3f);
}
