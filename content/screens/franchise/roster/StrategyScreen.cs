/*
 * Builds the strategies popup: toggles for the line and for the kind of play over one box in which
 * five sets of three formations lie on top of each other. Set makes a row of entries and Entry
 * draws one, with a StrategyButton that holds its formation. Once the sets are built, Add searches
 * them for those buttons and gives StrategyPopup the arrays and the names of the items to buy. The
 * sets start inactive, and the popup gets each of them as a container to show.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using Formation = ZazovaZido.FormationConstants.Formation;

namespace Blueline.Content;

/// <summary>Three formations at a time, each drawn on the coach's board.</summary>
static class StrategyScreen
{
    const float Width = 880, DotSize = 24;
    const string Currency = "Strategy";

    static readonly Vector2 BoardSize = new(228, 190);

    public static void Add(FrontEnd front)
    {
        var pressure = Set(Orange, Formation.Standard, Formation.Defensive, Formation.Attacking);
        var defence = Set(Blue, Formation.TwoOneTwo, Formation.OneTwoTwo, Formation.Zone);
        var offence = Set(Red, Formation.Cycle, Formation.BehindNet, Formation.CrashNet);
        var powerPlay = Set(Violet, Formation.Umbrella, Formation.OneThreeOne, Formation.Overload);
        var penaltyKill = Set(Green, Formation.TwoTwo, Formation.OneTwoOne, Formation.OneOneTwo);
        // Six toggles, the first four with the same words, told apart by their place alone. That
        // order has to agree with the kLine constants of StrategyPopup, which are used as indices
        // below.
        var lines = Choice("Line", "Line", "Line", "Line", "PowerPlay", "PenaltyKill");
        // Collected before the loop below makes some inactive, since AllBelow is not asked for
        // inactive ones here. The hidden toggles stay in the array, so that PowerPlay and
        // PenaltyKill keep their indices.
        Toggle[] lineToggles = [.. lines.AllBelow<Toggle>()];

        // The club has a single line.
        foreach (var unused in lineToggles[StrategyPopup.kLine2..StrategyPopup.kLinePowerPlay]) unused.Owner.SetActive(false);
        // These kinds divide the ordinary line, whose economy list joins three sets and so has
        // nine items; the power play and the penalty kill have one set of three each.
        var kinds = Choice("Pressure", "Defence", "Offence");

        var popup = Popup(Term("Roster/Strategies"), Width, front.Navigation.ClosePopup, Column(Gap.Small,
            Row(Gap.Medium, lines.Growing(), RosterPieces.Purse(Currency, out var points)),
            Box("Kinds", kinds).High(52), Label(Term("Strategies/Sets"), TextSize.Small, Palette.Ice).High(20),
            Box("Sets", pressure, defence, offence, powerPlay, penaltyKill).High(330)));
        front.AddPopup("Strategies", popup, new StrategyPopup
        {
            PressureContainer = pressure, DefenseContainer = defence, OffenseContainer = offence,
            PowerPlayContainer = powerPlay, PenaltyKillContainer = penaltyKill,
            PressureStrategies = ButtonsOf(pressure), DefensiveStrategies = ButtonsOf(defence),
            OffensiveStrategies = ButtonsOf(offence),
            PowerPlayStrategies = ButtonsOf(powerPlay), PenaltyKillStrategies = ButtonsOf(penaltyKill),
            EconomyLine1 = ItemsOf(pressure, defence, offence),
            EconomyPowerPlay = ItemsOf(powerPlay), EconomyPenaltyKill = ItemsOf(penaltyKill),
            LineToggles = lineToggles, TypeToggles = [.. kinds.AllBelow<Toggle>()], TypeToggleContainer = kinds,
            StrategyPoints = points,
        });
    }

    /// <summary>
    /// Set returns its row inactive, so without includeInactive the search would find nothing and
    /// the arrays would be empty.
    /// </summary>
    static StrategyButton[] ButtonsOf(SceneObject set) => [.. set.AllBelow<StrategyButton>(includeInactive: true)];

    /// <summary>
    /// The item's name is made from the formation's: Formation.Zone gives "StrategyZone". Renaming
    /// a formation therefore changes which item is looked for.
    /// </summary>
    static StrategyPopup.EconomyStrategyLookup[] ItemsOf(params SceneObject[] sets) =>
        [.. sets.SelectMany(ButtonsOf).Select(button =>
            new StrategyPopup.EconomyStrategyLookup(button.Strategy, $"Strategy{button.Strategy}"))];

    /// <summary>
    /// The toggles are not handed out, so a caller finds them with AllBelow, in the order of the
    /// names.
    /// </summary>
    static SceneObject Choice(params string[] names) => MenuLine("Choice", new ToggleGroup(),
        Row(Gap.Tiny, [.. names.Select(name => Option(Term($"Strategies/{name}"), out _))]).Padded(Gap.Small)).High(52)
        .Across(Anchor.Center.Y, 0, 52);

    /// <summary>
    /// The entries appear one after the other, with 0, 0.05 and 0.1 for the three.
    /// </summary>
    static SceneObject Set(Color color, params Formation[] formations) =>
        Row(Gap.Medium, [.. formations.Select((formation, index) => Entry(formation, color).Popping(0.85f, 0.05f * index))])
            .Inactive();

    static SceneObject Entry(Formation formation, Color color)
    {
        // A spot is the middle of a disc, counted from the middle of the board. On a board of 228
        // by 190, a disc of 24 stays wholly inside up to 114 - 12 = 102 across and 95 - 12 = 83 up
        // or down; the furthest spots are at 82 and 76. The coloured disc is inset by 3, which
        // leaves a dark ring round it.
        var board = Picture("Roster/zone").Sized(BoardSize).With([.. SpotsOf(formation).Select(spot =>
            Picture("disc", Night).Place(spot.X, spot.Y, DotSize, DotSize).With(Picture("disc", color).Inset(3)))]);
        var buy = RosterPieces.PriceButton(Green, Currency, out var price);
        var select = PushButton(Term("Strategies/Select"), Blue, size: 24);
        // Shares one box with the two buttons. They stand for the three states of a formation, to
        // buy, to select or chosen, and the StrategyButton gets all three to show the right one.
        var chosen = Plate(Gold, Orange,
            Row(Gap.Small, Picture("Menu/tick").Sized(28, 28), Headline(Term("Strategies/Chosen"), 24)));
        var button = new StrategyButton
        {
            Strategy = formation, BuyButton = buy.Get<Button>()!, BuyPrice = price, SelectButton = select.Get<Button>()!,
            SelectedHighlight = chosen,
        };
        // The StrategyButton is put on the entry's own plate, which is where ButtonsOf finds it
        // later.
        return Plate(Night.Faded(0.55f), null, button, Column(Gap.Small,
            Headline(Term($"Strategies/{formation}")), board, Box("State", buy, select, chosen).High(58))
                .Padded(Gap.Medium, Gap.Small))
            .Growing();
    }

    /// <summary>From the middle of the board, whose goal is at the top: the club's own in a penalty kill.</summary>
    static Vector2[] SpotsOf(Formation formation) => formation switch
    {
        Formation.Standard => [new(0, -46), new(-58, 10), new(58, 10)],
        Formation.Defensive => [new(0, -72), new(-58, -6), new(58, -6)],
        Formation.Attacking => [new(0, -30), new(-64, 44), new(64, 44)],
        Formation.TwoOneTwo => [new(0, -62), new(-35, 17), new(35, 17)],
        Formation.OneTwoTwo => [new(0, 34), new(-46, -40), new(46, -40)],
        Formation.Zone => [new(0, -68), new(-50, -34), new(50, -34)],
        Formation.Cycle => [new(-12, -49), new(-82, 26), new(12, 34)],
        Formation.BehindNet => [new(0, -37), new(-57, 19), new(20, 76)],
        Formation.CrashNet => [new(0, -36), new(-36, 34), new(36, 34)],
        Formation.Umbrella => [new(0, -68), new(-70, 11), new(70, 11)],
        Formation.OneThreeOne => [new(0, -68), new(-70, -6), new(16, 49)],
        Formation.Overload => [new(-33, -68), new(-78, 26), new(10, 19)],
        Formation.TwoTwo => [new(0, 19), new(-32, -4)],
        Formation.OneTwoOne => [new(0, 19), new(0, -12)],
        _ => [new(0, 34), new(0, -20)],
    };
}
