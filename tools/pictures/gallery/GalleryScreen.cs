using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Pictures;

/// <summary>The layout of the <see cref="Gallery"/>.</summary>
static class GalleryScreen
{
    const int Cards = 500, Places = 3, LongestName = 16;
    const float ListWidth = 390, SideWidth = 380, HeaderHeight = 76, CardWidth = 130, FaceSize = 60, PlaceHeight = 140;
    static readonly Vector2 CardSize = new(CardWidth, CardWidth * 1.3f), KitSize = new(76, 76);

    public static Gallery Spawn()
    {
        Assets.Add("Icons", () => new SpriteSet { ["star"] = new("Sprites/star") });
        var header = Box("Header",
            Streak(Red, HeaderHeight).Take(out UIGradientPlus streak),
            Row(Gap.Large,
                Title("LOCKER ROOM", 56),
                Spacer(),
                Field("Name your line", LongestName).Wide(SideWidth).Take(out TextField name))
                .Padded(Gap.Huge, Gap.None, Gap.Large, Gap.None));
        var scouting = Panel("Scouting", Column(Gap.Medium,
            List().Growing().Take(out ScrollView list),
            PushButton("SCOUT A STAR", Green).Keep(out var scout)).Padded(Gap.Medium));
        var club = Panel("Club", Column(Gap.Medium,
            Heading("KIT"), Kits(out var kits),
            Heading("FIRST LINE"), Line(out var line).Growing(),
            PushButton("SIGN THEM", Gold, size: TextSize.Heading).Take(out Button sign)).Padded(Gap.Medium));
        var page = Column(Gap.Medium,
            header.High(HeaderHeight).Entering(0, HeaderHeight),
            Row(Gap.Small,
                scouting.Wide(ListWidth).Entering(-ListWidth, 0),
                Stage(out var turntable, out var playerName, out var number).Growing(),
                club.Wide(SideWidth).Entering(SideWidth, 0))
                .Padded(Gap.Large, Gap.None).Growing())
            .Padded(Gap.None, Gap.Large, Gap.None, Gap.Medium);

        var hint = Panel("Hint", Row(Gap.Small,
                Picture("chevron", Gold).Sized(Gap.Huge, Gap.Huge).Rotated(180),
                Headline("Start here: find a star for your line!")).Padded(Gap.Medium))
            .Place(Anchor.BottomLeft, ListWidth + Gap.Huge, Gap.Huge - Gap.Small, Auto, Auto);
        var spotlight = Spotlight(scout).With(hint.Looping(hint.Moves(default).To(new(Gap.Medium, 0), 0.4f).To(default, 0.4f)));
        var ghost = CharacterCard.Build(CardWidth).Rotated(-6).Popping(0.5f).Inactive();
        var signed = Signed(out var greeting, out var done).Inactive();
        var gallery = new Gallery
        {
            List = list, Scout = scout.Get<Button>()!, Sign = sign, Done = done, Name = name, Kits = kits, Line = line,
            Spotlight = spotlight, Turntable = turntable, Signed = signed, Streak = streak,
            PlayerName = playerName, Number = number, Greeting = greeting, Ghost = ghost.Get<ArcadeCharacterCard>()!,
        };
        World.Spawn(Sparkles());
        World.Spawn(Screen("Gallery", ScreenOrder.Menus, gallery, new FocusScope(), Glow(Blue), page, ghost, spotlight, signed));
        World.Rehearse();
        return gallery;
    }

    static SceneObject Heading(string words) => Label(words, color: Sky, align: Anchor.Left);

    static SceneObject List()
    {
        var skaters = Gallery.Skaters;
        var cards = Enumerable.Range(0, Cards).Select(index => Card(skaters[index % skaters.Length], index));
        var list = Scrolling(Column(Gap.Small, [.. cards]).Padded(Gap.Tiny)).Take(out ScrollView view);
        view.Owner.Add(new ScrollRectEnsureVisible { MaskTransform = view.Viewport });
        return list;
    }

    static SceneObject Card(PlayerData player, int index)
    {
        var flags = Assets.Require<FlagLookup>(nameof(FlagLookup));
        var card = MenuLine($"Card {index}", new Button(), new DraggedCard(player), Row(Gap.Small,
            Plate(Palette.Ice, Sky, Portrait().Take(out Image face)).Sized(FaceSize, FaceSize),
            Column(Gap.Tiny,
                Label(player.FullName, align: Anchor.Left),
                Row(Gap.Small,
                    Slot("Flag").Sized(30, 20).Take(out Image flag),
                    Label($"No. {index + 1}", TextSize.Small, Steel, Anchor.Left).Growing())).Growing(),
            Label($"{player.Overall:0}", TextSize.Heading, Gold))
            .Padded(Gap.Tiny, Gap.Tiny, Gap.Medium, Gap.Tiny));
        face.Sprite = new($"Sprites/{PlayerCollectionController.PortraitName(((HockeyPlayerData)player).UniqueName)}");
        flag.Sprite = flags.GetFlag(flags.Flags[index % flags.Flags.Count].Country);
        return card;
    }

    /// <summary>The skater stands before his number and behind his name.</summary>
    static SceneObject Stage(out SceneObject turntable, out Text name, out Text number) => Box("Stage",
        Label("", 400, White.Faded(0.2f)).Slanted(Lean).Place(0, 90, 400, 400).Take(out number),
        Box("Shadow", new Image { Sprite = new("Sprites/glow"), Color = Night }).Place(0, -228, 380, 70),
        Showcase(out turntable).Sized(430, 600),
        Panel("Name", Title("", TextSize.Heading).Inset(Gap.Large, Gap.Small).Take(out name))
            .Place(Anchor.Center, 0, -264, 360, Auto).Popping(0, delay: 0.3f));

    static SceneObject Kits(out Toggle[] kits)
    {
        var grid = Grid(KitSize, Gap.Small, [new ToggleGroup { Selectable = false }, .. Gallery.Teams.Select(Kit)]);
        kits = [.. grid.AllBelow<Toggle>()];
        return grid;
    }

    static SceneObject Kit(TeamData team)
    {
        var lit = Plate(Color.Lerp(Gold, White, 0.4f), Orange).Inset(Gap.Tiny);
        var toggle = new SimpleToggleCG { canvasGroup = lit.Add(new CanvasGroup()) };
        return MenuLine(team.Abbreviation, toggle, lit, Picture($"Crests/{team.Abbreviation}").Inset(Gap.Tiny));
    }

    static SceneObject Line(out Gallery.Place[] line)
    {
        line = [.. Enumerable.Range(0, Places).Select(Place)];
        return Row(Gap.Medium, [.. line.Select(place => place.Box.High(PlaceHeight).Growing())]);
    }

    static Gallery.Place Place(int index)
    {
        var card = CharacterCard.Build(CardWidth).With(new CardSineWobble()).Popping(1.8f).Inactive();
        var lit = Plate(Gold.Faded(0.4f), null, Rim(Gold)).Inset(-Gap.Tiny).Inactive();
        var box = Plate(Night.Faded(0.7f), null, new ParticlePlayer(), lit, Label("+", TextSize.Title, Steel.Faded(0.5f)),
            Box("Fit", new RescaleContainer(), Box("Card", new LayoutElement { PreferredSize = CardSize }, card)))
            .CatchingPointer();
        var place = new Gallery.Place(box, card.Get<ArcadeCharacterCard>()!);
        box.Add(new CardSlot { Place = place, Lit = lit });
        return place;
    }

    /// <summary>The medal is stamped on, and only the event of that clip brings the sparkles and the way out.</summary>
    static SceneObject Signed(out Text greeting, out Button done)
    {
        const float Delay = 0.25f, Falling = 0.25f;
        var sparkles = new ParticlePlayer { OverrideScale = true, Scale = new(1.7f) };
        var medal = Picture("Medals/win").Sized(150, 150).With(sparkles);
        var button = PushButton("LET'S GO", Gold).Wide(260).Take(out done);
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State("Stamp")
            .Animates(
                medal.Scales(4).Hold(Delay).To(1, Falling, Ease.In),
                medal.Turns(-60).Hold(Delay).To(0, Falling),
                medal.Fades(0).Hold(Delay).To(1, Falling),
                button.Locks(true), button.Fades(0))
            .Raises(Delay + Falling, sparkles.OnShowParticleTrigger)
            .To("Sway", Condition.Ended);
        graph.Base.State("Sway").Animates(medal.Turns(0).To(6, 0.4f, Ease.Out).To(-6, 0.8f).To(0, 0.4f, Ease.In)).Loops();
        return Dialog("SIGNED!", medal.Animated(graph), Label("", TextSize.Large).Rich().Wrapping().Take(out greeting), button);
    }
}
