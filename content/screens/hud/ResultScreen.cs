using static Blueline.Content.Palette;
using static Blueline.Content.Style;
using Comparison = ZazovaZido.MatchHUDPostMatchRewards.Comparison;

namespace Blueline.Content;

/// <summary>The screen at the end of a match.</summary>
static class ResultScreen
{
    const float Width = 800, CrestSize = 170, NumberWidth = 66, BarHeight = 22, PrizeSize = 124, IconSize = 40;
    static readonly Vector2 ButtonSize = new(340, 76);

    public static SceneObject Build()
    {
        var score = Row(Gap.Small,
            Team(Side.Home, out var home).Growing(),
            Headline(":", TextSize.Title, Steel),
            Team(Side.Away, out var away).Growing());
        var statistics = Column(Gap.Medium,
            Statistic(Term("Result/Shots"), out var shots).InTurn(0),
            Statistic(Term("Result/Possession"), out var possession).InTurn(1),
            Statistic(Term("Result/Checks"), out var checks).InTurn(2),
            Statistic(Term("Result/Faceoffs"), out var faceoffs).InTurn(3),
            Row(Gap.Small,
                Label(Term("Result/GateMoney"), TextSize.Large, Gold), Headline("").Take(out Text gateMoney),
                CurrencyIcon(CurrencyNames.Cash).Sized(IconSize, IconSize)).InTurn(4).Keep(out var gate).Inactive())
            .Padded(Gap.Large);
        var prizes = Row(Gap.Large);
        var nothing = Label(Term("Result/NoRewards"), TextSize.Large, Steel);
        var boss = Column(Gap.Medium,
            Label(Term("Result/BossRewards"), TextSize.Large, Gold),
            Box("Prizes", prizes.Sized(Auto, PrizeSize).Popping(0.3f, delay: 0.6f), nothing).High(PrizeSize))
            .Padded(Gap.Large);
        var panel = Panel("Panel", Column(Gap.Small, score, statistics, boss.Inactive()).Padded(Gap.Small));

        // The button comes late, into a place that is kept for it.
        var next = Box("Continue", new FocusScope(),
            PushButton(Term("Result/Continue"), Gold, size: TextSize.Heading).Take(out Button button));

        var summary = Box("Summary",
            Veil(0.3f).FadingIn(),
            Column(Gap.Large,
                Title("", TextSize.Shout).Popping(2.5f).Take(out Text header),
                panel.Entering(0, -120, delay: 0.15f),
                Box("Place", next.Popping(0.5f).Inactive()).Sized(ButtonSize))
                .Sized(Width, Auto));

        return Box("Result", summary.Inactive(), new Animator { Graph = Timing() }, new MatchHUDPostMatchRewards
        {
            Page = summary, SummaryPanel = statistics, BossSummaryPanel = boss,
            BossRewardsParent = prizes, BossNoRewards = nothing, RewardTemplates = RewardWidget.Templates(PrizeSize),
            GateMoneyLine = gate, GateMoney = gateMoney, HeaderText = header, ContinueButton = next, Continue = button,
            TeamInfoHome = home, TeamInfoAway = away,
            Shots = shots, Possession = possession, Checks = checks, Faceoffs = faceoffs,
        });
    }

    static SceneObject Team(Side side, out TeamBadge badge)
    {
        badge = new();
        return side.Row(Gap.Small,
            TeamPlate.Build(side, badge, CrestSize).Growing(3),
            Headline("", TextSize.Shout).Growing().Take(out badge.TeamScore));
    }

    static SceneObject Statistic(Wording name, out Comparison comparison)
    {
        var line = Row(Gap.Small,
            Share(Side.Home, out var home, out var homeBar).Growing(2),
            Label(name, color: Palette.Ice).Growing(),
            Share(Side.Away, out var away, out var awayBar).Growing(2));
        homeBar.FillMethod = FillMethod.FromRight;
        comparison = new(home, away, homeBar, awayBar);
        return line;
    }

    static SceneObject Share(Side side, out Text number, out Image bar) => side.Row(Gap.Small,
        Label("", TextSize.Large).Wide(NumberWidth).Take(out number),
        Bar(White, out bar).High(BarHeight).Growing());

    static SceneObject InTurn(this SceneObject line, int turn) => line.Entering(0, -Gap.Large, delay: 0.5f + 0.15f * turn);

    static StateGraph Timing()
    {
        var graph = new StateGraph().Triggers(MatchHUDPostMatchRewards.ShowTrigger);
        graph.Base.State("Idle").To("Show", MatchHUDPostMatchRewards.ShowTrigger);
        graph.Base.State("Show").Lasts(2)
            .Calls(0.99f, nameof(MatchHUDPostMatchRewards.SetStateWaitForUserInput))
            .To("Idle", Condition.Ended);
        return graph;
    }
}
