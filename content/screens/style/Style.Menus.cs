using TollmarkTitleSafe;
using static Blueline.Content.Palette;

namespace Blueline.Content;

// The frames that all menus and all popups share.
public static partial class Style
{
    /// <summary>The strip at the top of a menu, and how much of its right end the currencies take.</summary>
    public const float TopBarHeight = 68, CurrencyBarWidth = 700;

    /// <summary>The strip of key hints at the bottom.</summary>
    public const float HintBarHeight = 36;
    public const float PopupWidth = 600, PopupButtonWidth = 280;

    /// <summary>The name of a menu's back button, and of the hint at its key.</summary>
    public const string WayBack = "Way back";

    const float HintKeySize = 22;

    /// <summary>A solid picture over the whole screen. Nothing behind it is drawn.</summary>
    public static SceneObject Backdrop(string sprite) =>
        Box("Backdrop", new Cover(), new Image { Sprite = new($"Sprites/{sprite}") });

    /// <summary>
    /// A solid picture over the whole screen, which is cut off at the sides or above and below, but never stretched.
    /// </summary>
    /// <param name="leastSize">Only a screen that is larger than this has it larger.</param>
    public static SceneObject Vista(Image picture, Vector2 leastSize, ScrollView? follows = null) => Box("Vista", new Cover(),
        new Panorama { Picture = picture, LeastSize = leastSize, Follows = follows }, Box("Place", picture).Sized(leastSize));

    /// <summary>
    /// A menu's title, back button and key hints round its body. The body gets the room between the two strips, at least
    /// 1232 by 600 units; what is to reach under them goes into the menu before this page.
    /// </summary>
    /// <param name="back">What the back button does; a menu that has none offers to quit.</param>
    /// <param name="hints">For keys of its own, after those for moving and choosing.</param>
    public static SceneObject MenuPage(Wording title, Action? back, SceneObject body, params ReadOnlySpan<SceneObject> hints)
    {
        var heading = Row(Gap.Medium, Title(title, 44).Take(out Text letters).Growing().Entering(-60, 0))
            .Inset(Gap.Medium, 0, CurrencyBarWidth, 0);
        letters.Align = Anchor.Left;
        var scope = new FocusScope();
        if (back is not null)
        {
            heading.Add(BackButton(back)).SiblingIndex = 0;
            scope.WayOut = heading.Below<Button>();
        }

        var keys = Row(Gap.Large,
        [
            KeyHint(Term("Hints/Move"), ArrowKeys(), "pad_dpad"),
            KeyHint(Term("Hints/Choose"), KeyCap(Term("Keys/Enter"), HintKeySize), "pad_south"),
            .. hints,
        ]);
        if (back is not null) keys.Add(KeyHint(Term("Hints/Back"), Term("Hints/EscapeKey"), "pad_east")).Name = WayBack;

        return Box("Page", scope,
            Wash(Night.Faded(0.9f), Night.Faded(0.7f)).Across(Anchor.Top.Y, 0, TopBarHeight),
            Wash(Sky, Blue).Across(Anchor.Top.Y, -TopBarHeight, 3),
            Wash(Night.Faded(0.7f), Night.Faded(0.9f)).Across(Anchor.Bottom.Y, 0, HintBarHeight),
            Box("Safe area", new TitleSafeConstraint(),
                Box("Heading", heading).Across(Anchor.Top.Y, 0, TopBarHeight),
                Box("Body", body).Inset(Gap.Large, HintBarHeight + Gap.Small, Gap.Large, TopBarHeight + Gap.Small),
                keys.Across(Anchor.Bottom.Y, 0, HintBarHeight)));
    }

    /// <summary>What a key does, with the key or the pad's button, whichever the player holds.</summary>
    public static SceneObject KeyHint(Wording words, SceneObject key, string padSprite) =>
        Row(Gap.Small, KeyOrPad(key, padSprite), Label(words, TextSize.Small, Palette.Ice));

    public static SceneObject KeyHint(Wording words, Wording key, string padSprite) =>
        KeyHint(words, KeyCap(key, HintKeySize), padSprite);

    public static SceneObject KeyOrPad(SceneObject key, string padSprite)
    {
        var pad = Picture(padSprite).Sized(HintKeySize + 2, HintKeySize + 2).Inactive();
        return Row(Gap.None, new ShownForDevice { Keys = key, Pad = pad }, key, pad);
    }

    /// <summary>A column of parts under a band with a title, which is its first text. It opens and closes with a pop.</summary>
    /// <param name="close">What the button in its corner does; none leaves that out.</param>
    public static SceneObject Popup(Wording title, float width, Action? close, params ReadOnlySpan<IPart> parts)
    {
        const float BandHeight = 72, RoomForButton = 96;
        var band = Plate(Color.Lerp(Blue, Sky, 0.2f), Color.Lerp(Blue, Navy, 0.45f),
            Title(title, TextSize.Heading).Inset(close is null ? Gap.Large : RoomForButton, Gap.Small)).High(BandHeight);
        var scope = new FocusScope { WayOut = close is null ? null : band.Add(CloseButton(close)).Get<Button>() };
        var column = Column(Gap.None, band, Column(Gap.Large, parts).Padded(Gap.Large)).Padded(PanelRim);
        var panel = Panel("Panel", column).Sized(width, Auto);
        var sound = new AudioSource { Clip = Sounds.One("popup_open"), Group = AudioGroup.Interface, PlayWhenShown = true };
        return OpeningAndClosing(Box("Popup", scope, sound, Veil(0.72f), panel), panel);
    }

    /// <summary>The running text of a popup.</summary>
    public static SceneObject Paragraph(Wording words) => Label(words, 26).Wrapping();

    public static SceneObject CurrencyIcon(string currency) => Picture($"Currency/{currency}");

    /// <summary>A line of tabs, each of which shows its page. Left and right leaf through them; the first is on.</summary>
    public static SceneObject TabBar(params (Wording Name, SceneObject Page)[] tabs)
    {
        var row = Row(Gap.Tiny).Padded(Gap.Small);
        foreach (var (index, (name, page)) in tabs.Index())
        {
            row.Add(Option(name, out var toggle));
            toggle.Set(index == 0, notify: false);
            page.SetActive(index == 0);
            toggle.OnChanged.Add(page, tab => page.SetActive(tab.IsOn));
        }
        return MenuLine("Tabs", new ToggleGroup(), row);
    }

    /// <summary>A small button mostly for the pointer alone, since it shows a key that does the same.</summary>
    static SceneObject KeyButton(string name, Color color, Action clicked, SceneObject icon)
    {
        var key = KeyOrPad(KeyCap(Term("Hints/EscapeKey"), HintKeySize), "pad_east");
        var mark = Rim(White).Inset(-4).Inactive();
        var box = Box(name, ButtonFace(color), mark,
            Row(Gap.Tiny, icon, key).Padded(Gap.Small, Gap.Small, Gap.Small + 2, Gap.Tiny));
        box.Add(new Button { Selectable = false, SelectedMark = mark, Springy = box.Rect }).OnClick.Add(box, clicked);
        return box;
    }

    static SceneObject BackButton(Action back) =>
        KeyButton(WayBack, Blue, back, Picture("chevron").Sized(26, 26).Mirrored()).Sized(92, 50);

    public static SceneObject CloseButton(Action close) =>
        KeyButton("Close", Red, close, Picture("Menu/cross").Sized(22, 22)).Place(Anchor.Right, -Gap.Small, 0, 84, 48);

    static SceneObject ArrowKeys() => Row(2, [.. ((float[])[180, 90, -90, 0]).Select(degrees =>
        KeyCap("", HintKeySize).With(Picture("chevron", Navy).Place(0, 1, 13, 13).Rotated(degrees)))]);
}
