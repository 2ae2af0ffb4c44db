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
        var lines = Choice("Line", "Line", "Line", "Line", "PowerPlay", "PenaltyKill");
        Toggle[] lineToggles = [.. lines.AllBelow<Toggle>()];

        // The club has a single line.
        foreach (var unused in lineToggles[StrategyPopup.kLine2..StrategyPopup.kLinePowerPlay]) unused.Owner.SetActive(false);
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

    static StrategyButton[] ButtonsOf(SceneObject set) => [.. set.AllBelow<StrategyButton>(includeInactive: true)];

    static StrategyPopup.EconomyStrategyLookup[] ItemsOf(params SceneObject[] sets) =>
        [.. sets.SelectMany(ButtonsOf).Select(button =>
            new StrategyPopup.EconomyStrategyLookup(button.Strategy, $"Strategy{button.Strategy}"))];

    static SceneObject Choice(params string[] names) => MenuLine("Choice", new ToggleGroup(),
        Row(Gap.Tiny, [.. names.Select(name => Option(Term($"Strategies/{name}"), out _))]).Padded(Gap.Small)).High(52)
        .Across(Anchor.Center.Y, 0, 52);

    static SceneObject Set(Color color, params Formation[] formations) =>
        Row(Gap.Medium, [.. formations.Select((formation, index) => Entry(formation, color).Popping(0.85f, 0.05f * index))])
            .Inactive();

    static SceneObject Entry(Formation formation, Color color)
    {
        var board = Picture("Roster/zone").Sized(BoardSize).With([.. SpotsOf(formation).Select(spot =>
            Picture("disc", Night).Place(spot.X, spot.Y, DotSize, DotSize).With(Picture("disc", color).Inset(3)))]);
        var buy = RosterPieces.PriceButton(Green, Currency, out var price);
        var select = PushButton(Term("Strategies/Select"), Blue, size: 24);
        var chosen = Plate(Gold, Orange,
            Row(Gap.Small, Picture("Menu/tick").Sized(28, 28), Headline(Term("Strategies/Chosen"), 24)));
        var button = new StrategyButton
        {
            Strategy = formation, BuyButton = buy.Get<Button>()!, BuyPrice = price, SelectButton = select.Get<Button>()!,
            SelectedHighlight = chosen,
        };
        return Plate(Night.Faded(0.55f), null, button, Column(Gap.Small,
            Headline(Term($"Strategies/{formation}")), board, Box("State", buy, select, chosen).High(58))
                .Padded(Gap.Medium, Gap.Small))
            .Growing();
    }

    /// <summary>From the middle of the board, whose goal is at the top.</summary>
    static Vector2[] SpotsOf(Formation formation) => formation switch
    {
        Formation.Standard => [new(0, 20), new(-58, -14), new(58, -14)],
        Formation.Defensive => [new(0, -26), new(-54, -66), new(54, -66)],
        Formation.Attacking => [new(0, 22), new(-64, 52), new(64, 52)],
        Formation.TwoOneTwo => [new(-40, 38), new(40, 38), new(0, 0), new(-56, -42), new(56, -42)],
        Formation.OneTwoTwo => [new(0, -48), new(-56, -10), new(56, -10), new(-30, 34), new(30, 34)],
        Formation.Zone => [new(-30, 36), new(30, 36), new(0, 10), new(-34, -18), new(34, -18)],
        Formation.Cycle => [new(-82, 50), new(-40, 18), new(-80, -14)],
        Formation.BehindNet => [new(22, 76), new(-48, 18), new(50, 10)],
        Formation.CrashNet => [new(-22, 38), new(22, 38), new(0, -48)],
        Formation.Umbrella => [new(0, -54), new(-66, -22), new(66, -22), new(-22, 36), new(22, 36)],
        Formation.OneThreeOne => [new(0, -54), new(-68, -4), new(0, -4), new(68, -4), new(0, 38)],
        Formation.Overload => [new(82, 50), new(76, 0), new(28, 24), new(56, -50), new(-14, -50)],
        Formation.TwoTwo => [new(-32, 30), new(32, 30), new(-32, -24), new(32, -24)],
        Formation.OneTwoOne => [new(0, 36), new(-46, 0), new(46, 0), new(0, -40)],
        _ => [new(0, -46), new(0, -6), new(-32, 32), new(32, 32)],
    };
}
