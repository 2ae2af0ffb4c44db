/*
 * Builds a player's card with two sides and the animation that turns it, and connects its parts to
 * a PlayerCardView that fills them in. Build runs Front, then Back, then adds the card's face and
 * haze, and this order matters because the steps share the view: Front sets arrays that the later
 * steps extend. Rating, Decorations and Marks are pieces of the front and register their own
 * objects with the view. Nearly all sizes are shares of the width, so the card can be built at any
 * size.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The card of a club's player, at any size: his portrait on the front, his record on the back.</summary>
public static class ClubCard
{
    public const float Tallness = CharacterCard.Tallness;

    const int PortraitPixels = 256;
    const float TurnSeconds = 0.36f;

    static readonly Color Haze = Sky.Faded(0.4f);

    // Shares of the width.
    const float Edge = 0.045f, NameStrip = 0.3f, BadgeSize = 0.3f, StarSize = 0.15f;

    /// <summary>
    /// The build is put off until the template is used, and each use makes a new card with a view
    /// of its own.
    /// </summary>
    public static Template Template(float width, bool goalie = false) => new(() => Build(width, goalie));

    /// <param name="goalie">His back lists wins and shutouts in place of goals and assists.</param>
    /// <param name="view">One of a derived kind, to be put on the card.</param>
    public static SceneObject Build(float width, bool goalie = false, PlayerCardView? view = null)
    {
        // A view passed in is changed here and put on this card, so it can't be shared between
        // cards.
        view ??= new();
        view.MenuAssetReferences = MenuAssetReferences.Instance;
        view.ThumbnailCacheName = PortraitStudio.CacheName;
        view.ThumbnailWidth = PortraitPixels;
        view.ThumbnailHeight = PortraitPixels;

        var front = Front(width, view);
        // Comes after Front, because Back adds its name to the PlayerName array that Front
        // creates. The back starts hidden.
        var back = Back(width, goalie, view).Inactive();
        var face = CharacterCard.Face(width, out var rays);
        // The rays take the rarity colour along with the shield, which Rating has already put in
        // this array. Assigning without the spread would leave the shield uncoloured.
        view.CardColour = [rays, .. view.CardColour];

        // It takes the glare off the pure blue of a club's first players.
        var haze = Box("Haze", new Image { Sprite = rays.Sprite, Color = Haze }).Inactive();
        // Index 1 puts the haze just above the face's first child and beneath the rest. It uses
        // the sprite of the rays, so it covers the same shape.
        face.Add(haze).SiblingIndex = 1;
        // Joins the smaller haze over the shield, so the view can switch both together.
        view.InitialObjects = [haze, .. view.InitialObjects];
        var leaf = Box("Leaf", face, front, back);

        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(PlayerCardView.TurnToPlayer).Animates(Turn(leaf, from: back, to: front));
        graph.Base.State(PlayerCardView.TurnToAttributes).Animates(Turn(leaf, from: front, to: back));
        // Disabled until a turn is wanted, so a new card rests with its front showing. It runs on
        // unscaled time, independent of the game's speed.
        var animator = new Animator { Graph = graph, UpdateMode = AnimatorUpdateMode.Unscaled, Enabled = false };
        return Box("Player card", animator, view, leaf).Sized(width, width * Tallness);
    }

    /// <summary>
    /// The card narrows to nothing in 0.18 seconds and widens again in the next 0.18. The sides are
    /// swapped at the midpoint, when the width is 0 and the change can't be seen. Both tweens set
    /// the visibility from the start, so a turn is right whichever side was showing.
    /// </summary>
    static Tween[] Turn(SceneObject leaf, SceneObject from, SceneObject to) =>
    [
        leaf.Stretches(Vector2.One).To(new(0, 1.08f), TurnSeconds / 2, Ease.In).To(Vector2.One, TurnSeconds / 2, Ease.Out),
        from.Shows(true).Hold(TurnSeconds / 2).To(false),
        to.Shows(false).Hold(TurnSeconds / 2).To(true),
    ];

    static SceneObject Front(float width, PlayerCardView view)
    {
        // For a width of 200 the edge is 9, the strip 60 and the inner width 182. The portrait
        // then starts at 64.5, half an edge below the top of the name plate at 69, and the plate,
        // drawn later, hides its lower rim.
        float edge = width * Edge, strip = width * NameStrip, inner = width - 2 * edge;
        var portrait = Slot("Portrait").Place(Anchor.Bottom, 0, strip + edge / 2, inner, inner).Take(out view.PlayerFace);
        // Off until there is a portrait to show, so that the empty slot isn't drawn as a blank
        // square.
        view.PlayerFace!.Enabled = false;
        var name = Headline("", width * 0.125f).Place(Anchor.Bottom, 0, edge * 1.4f, inner - edge * 2, strip * 0.62f)
            .Take(out Text nameText);
        view.PlayerName = [nameText];

        return Box("Front", portrait,
            CharacterCard.Stretched("Cards/name_plate").Place(Anchor.Bottom, 0, edge, inner, strip),
            name, Decorations(width, view), Rating(width, view),
            Slot("Flag").Place(Anchor.TopRight, -edge * 1.7f, -edge * 1.5f, width * 0.2f, width * 0.15f)
                .Take(out view.Nationality),
            Marks(width, view));
    }

    /// <summary>His overall on a shield in the colour of his rarity, with his position below it.</summary>
    static SceneObject Rating(float width, PlayerCardView view)
    {
        float size = width * BadgeSize;
        var shield = Plate(White).Inset(size * 0.07f).Take(out Image colour);
        var number = Headline("", size * 0.6f).Inset(size * 0.1f).Take(out Text overall);
        view.Overall = overall;
        // Starts the array anew, so it has to run before Build adds the rays to it; the same goes
        // for InitialObjects below.
        view.CardColour = [colour];
        var haze = Plate(Haze).Inset(size * 0.07f).Inactive();
        view.InitialObjects = [haze];
        return Box("Rating",
            Plate(Night, null, shield, haze, number),
            Headline("", size * 0.46f).Place(Anchor.Bottom, size * 0.08f, -size * 0.52f, size, size * 0.52f)
                .Take(out view.PlayingPosition))
            .Place(Anchor.TopLeft, -size / 12, size / 12, size, size);
    }

    /// <summary>A star for each step above a common player.</summary>
    static SceneObject Decorations(float width, PlayerCardView view)
    {
        // The five sets lie in the same place, all hidden, and the view shows the one for the
        // player's rarity. A common player gets a single empty socket in place of a star.
        view.BronzeObjects = [Stars(1, "Cards/star")];
        view.SilverObjects = [Stars(2, "Cards/star")];
        view.GoldObjects = [Stars(3, "Cards/star")];
        view.LegendaryObjects = [Stars(4, "Cards/star_bright")];
        view.CommonObjects = [Stars(1, "Cards/star_socket")];
        return Box("Decorations",
            [.. view.CommonObjects, .. view.BronzeObjects, .. view.SilverObjects, .. view.GoldObjects, .. view.LegendaryObjects]);

        // Centres the stars on the top edge of the name plate. For a width of 200 a star is 30
        // high and starts at 54, so its middle is at 69, which is 9 for the edge plus 60 for the
        // strip.
        SceneObject Stars(int count, string sprite) =>
            Row(Gap.None, [.. Enumerable.Range(0, count).Select(_ => Picture(sprite).Sized(new(width * StarSize)))])
                .Place(Anchor.Bottom, 0, width * (NameStrip + Edge - StarSize / 2), Auto, Auto).Inactive();
    }

    /// <summary>
    /// The role and the warning stand on the top edge of the name plate. All three marks start
    /// hidden and are shown by the view when they apply.
    /// </summary>
    static SceneObject Marks(float width, PlayerCardView view)
    {
        float size = width * 0.22f, height = width * (NameStrip + Edge);
        view.RoleObject = Picture("Cards/level_badge").Place(Anchor.BottomLeft, width * Edge, height, size, size)
            .With(Label("", size * 0.6f, Night).Take(out view.Role)).Inactive();
        var warning = Picture("Cards/callout").Take(out Image sign).With(Label("!", size * 0.8f))
            .Place(Anchor.BottomRight, size / 6, height, size * 1.2f, size * 1.2f).Inactive();
        var isNew = Tag(Term("PlayerCardDetails/New"), Green, width * 0.11f)
            .Place(Anchor.Top, width * 0.04f, width * 0.06f, Auto, Auto).Rotated(5).Inactive();
        view.StatusColourImages = [sign];
        view.StatusMarkers = [warning];
        view.NewPlayerObjects = [isNew];
        return Box("Marks", view.RoleObject, warning, isNew);
    }

    static SceneObject Back(float width, bool goalie, PlayerCardView view)
    {
        float small = width * 0.095f;
        var name = Headline("", width * 0.115f).Take(out Text nameText);
        // The name appears on both sides, so the view must write to every text in the array.
        view.PlayerName = [.. view.PlayerName, nameText];
        var lines = Column(Gap.None, name,
            Label("", small, Gold).Take(out view.CurrentRarityType),
            Label("", small * 0.9f, Steel).Take(out view.OriginalTeamName),
            Spacer(),
            Line("Number", out view.ShirtNumber), Line("Played", out view.Played));
        // Only one set of three is built and assigned here. For a goalie the view's goals, assists
        // and points are not set by this method, and for others the wins, losses and shutouts are
        // not.
        if (goalie) lines.With(Line("Wins", out view.Wins), Line("Losses", out view.Losses), Line("Shutouts", out view.Shutouts));
        else lines.With(Line("Goals", out view.Goals), Line("Assists", out view.Assists), Line("Points", out view.Points));
        return Plate(Navy, Night, lines.Padded(width * Edge)).Inset(width * Edge);

        // The term is completed from the name given, so a new line needs a PlayerCardDetails term
        // to match.
        SceneObject Line(string term, out Text? figure) => Row(Gap.Tiny,
            Label(Term($"PlayerCardDetails/{term}"), small, Palette.Ice, Anchor.Left).Growing(),
            Label("", small * 1.1f, align: Anchor.Right).Take(out figure)).High(width * 0.135f);
    }
}
