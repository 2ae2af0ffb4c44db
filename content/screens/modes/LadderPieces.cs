using static Blueline.Content.ModePieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The things of which the ladder's map is made.</summary>
static class LadderPieces
{
    public const float TokenSize = 44;

    const float LevelSize = 116, PortraitSize = 90, CrestSize = 44, BadgeSize = 40, RibbonWidth = 100, RibbonHeight = 28;
    const float LineWidth = 20, MarkerWidth = 224, PointerSize = 44, ArrowSize = 64;

    public static SceneObject Opponent()
    {
        var unbeaten = Piece("socket", White);
        var locked = Box("Locked", Piece("socket", Steel), Picture("disc", Navy).Inset(15, 17, 15, 13));
        var beaten = Piece("socket", Gold).With(Piece("beaten").Place(Anchor.Right, Gap.Large, -Gap.Large, BadgeSize, BadgeSize));
        var token = Box("Prize").Place(Anchor.TopRight, Gap.Medium, Gap.Tiny, TokenSize, TokenSize).Inactive();
        var level = Level("Opponent", out var chosen, out var current, out var pulse, unbeaten, beaten,
            Picture("disc").Inset(15, 17, 15, 13).Take(out Image colour), locked,
            Portrait().Place(Anchor.Bottom, 0, RibbonHeight - Gap.Tiny, PortraitSize, PortraitSize).Take(out Image portrait),
            Tag("", Navy, 19).Place(Anchor.Bottom, 0, 0, RibbonWidth, RibbonHeight).Take(out Text rating),
            Slot("Crest").Place(Anchor.TopLeft, -Gap.Medium, Gap.Tiny, CrestSize, CrestSize).Take(out Image crest),
            token);
        return level.With(new ArcadeLevelProgressionLevel
        {
            LevelUncomplete = unbeaten, LevelComplete = beaten, LevelLocked = locked, LevelCurrent = current,
            Button = current.Get<Button>()!, Anim = pulse, ChosenMark = chosen,
            Portrait = portrait, Crest = crest, TeamColour = colour, Rating = rating, TokenContainer = token,
        });
    }

    public static SceneObject Boss()
    {
        const float Overhang = -12;
        var waiting = Piece("boss").Inset(Overhang);
        var beaten = Piece("beaten").Place(Anchor.BottomRight, 0, 0, BadgeSize, BadgeSize);
        var played = Piece("boss", Steel).With(beaten);
        var locked = Piece("lock");
        var level = Level("Boss", out var chosen, out var current, out var pulse, waiting, played, locked,
            Tag(Term("ArcadeLadder/Boss"), Red, 19).Place(Anchor.Bottom, 0, -Gap.Small, Auto, RibbonHeight));
        return level.With(new ArcadeLevelProgressionLevel
        {
            LevelUncomplete = waiting, LevelComplete = played, LevelLocked = locked, LevelCurrent = current,
            Button = current.Get<Button>()!, Anim = pulse, ChosenMark = chosen, Boss = true, BeatenMark = beaten,
        });
    }

    public static SceneObject Line()
    {
        var image = new Image();
        return Box("Line", image, new ArcadeLevelProgressionLine
        {
            LineImage = image, CompleteSprite = new("Sprites/Ladders/line_complete"),
            UnlockedSprite = new("Sprites/Ladders/line_unlocked"), LockedSprite = new("Sprites/Ladders/line_locked"),
        }).Sized(LineWidth, LineWidth);
    }

    /// <summary>A blue line across the ice, with a board on it.</summary>
    public static SceneObject TierMarker()
    {
        var places = Enumerable.Range(0, GameModeTable.MostRewardCharacters).Select(_ => Box("Place")).ToArray();
        var mode = Column(Gap.Tiny,
            Label(Term("ArcadeLadder/NewMode"), TextSize.Small, Gold),
            Plate(White, null, Rim(White).Take(out Image outline), Headline("", TextSize.Body).Inset(Gap.Medium, Gap.Small))
                .High(52).Take(out Image background).Take(out Text modeName),
            Label("", TextSize.Small).Wrapping().Take(out Text missing));
        var tokens = Column(Gap.Tiny,
            Label(Term("ArcadeLadder/Tokens"), TextSize.Small, Gold),
            Grid(new(TokenSize), Gap.Tiny, [.. places]));
        var rewards = Column(Gap.Small, mode, tokens);
        var cup = Piece("trophy").High(MarkerWidth * 0.7f).Pulsing();
        var mark = Rim(White).Inset(-6).Inactive();
        var board = Panel("Board", mark, Column(Gap.Small,
            Piece("laurels").High(90).With(Title("", TextSize.Heading).Sized(100, 56).Take(out Text name)),
            rewards, cup).Padded(Gap.Medium, Gap.Medium, Gap.Medium, Gap.Small));

        var blueLine = Wash(White).Wide(LineWidth).With(new UIGradientPlus
        {
            Type = UIGradientPlus.GradientType.Vertical,
            EffectGradient = new([(0, Blue)], [(0, 0), (0.15f, 1), (0.85f, 1), (1, 0)]),
        });
        return Box("Tier", blueLine, board.Sized(MarkerWidth, Auto),
            new ArcadeLevelProgressionEndTier
            {
                TierName = name, RewardsContainer = rewards, Cup = cup, SelectedMark = mark,
                GameModeContainer = mode, UnlockGameModeName = modeName, MissingCharacters = missing,
                GameModeUnlockOutlineImage = outline, GameModeUnlockBackgroundImage = background,
                NewTokensContainer = tokens, TokenContainers = places,
            }).Sized(MarkerWidth, MarkerWidth);
    }

    public static SceneObject Flyout(SceneObject panel)
    {
        var pointer = Piece("arrow").Place(Anchor.Left, -PointerSize * 0.45f, 0, PointerSize, PointerSize)
            .Pivoted(Anchor.Center).Rotated(-90);
        var flyout = new ArcadeLevelProgressionFlyout { Panel = panel.Get<OpponentPanel>()!, Pointer = pointer.Rect };
        return panel.With(new PointerArea(), pointer, flyout).Pivoted(Anchor.Left).Popping(0.85f, seconds: 0.2f);
    }

    public static SceneObject Arrow()
    {
        var arrow = Piece("arrow").Place(Anchor.Top, 0, ArrowSize + Gap.Tiny, ArrowSize, ArrowSize);
        return arrow.Looping(arrow.Moves(Vector2.Zero).To(new(0, Gap.Medium), 0.4f).To(Vector2.Zero, 0.4f));
    }

    /// <summary>What opponents and bosses share: rays behind the chosen one, who pulses, and a ring for the keys.</summary>
    static SceneObject Level(string name, out SceneObject chosen, out SceneObject current, out Animator pulse,
        params ReadOnlySpan<IPart> looks)
    {
        chosen = Piece("rays", Color.Lerp(Gold, White, 0.4f)).Inset(-LevelSize / 2).With(new Underlay()).Inactive();
        chosen.Looping(chosen.Turns(0).To(-30, 1.5f, Ease.Linear));
        var ring = Piece("halo").Inset(-Gap.Small).Inactive();
        current = Box("Button", new PointerArea(), new Button { SelectedMark = ring }, ring);
        var level = Box(name, chosen, current).With(looks).Sized(LevelSize, LevelSize);
        pulse = level.Looping(Breath(level, 0.05f, 1.1f)).Get<Animator>()!;
        pulse.Enabled = false;
        return level;
    }
}
