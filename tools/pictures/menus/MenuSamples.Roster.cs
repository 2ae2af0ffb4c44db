using static Blueline.Tools.ClubScripts;

namespace Blueline.Pictures;

// The club's roster and its popups.
public static partial class MenuSamples
{
    public static void LineBeforeMatch(ScreenStage stage) => OpenLine(stage, cards: 0);
    public static void LineAndCards(ScreenStage stage) => OpenLine(stage).LinePlayerToggles[0].IsOn = true;

    public static void LineCardInHand(ScreenStage stage)
    {
        var roster = OpenLine(stage);
        roster.OnCollectionButtonPressed();
        roster.TradePlayerArea.SetPlayer(Club.Cards[^1]);
        stage.Studio.Seconds(0.5f);
        roster.CollectionParent.Below<DragDropPlayerContainer>()!.PickUpOrPutDown();
    }

    /// <summary>All 86 cards roll by, down and up again.</summary>
    public static void LineCardsScrolling(ScreenStage stage)
    {
        const float UnitsPerFrame = 14;
        var roster = OpenLine(stage);
        roster.OnCollectionButtonPressed();
        roster.FilterToggle(TeamManagement.PlayerFilter.All).IsOn = true;
        var list = ScrollView.Around(roster.CollectionParent)!;
        var way = new Vector2(0, UnitsPerFrame);
        roster.Repeat(() => way = list.GlideBy(way) ? way : -way, delay: 0.5f, interval: 1 / 60f);
    }

    public static void LineInjury(ScreenStage stage) => OpenLine(stage, unfit: true).LinePlayerToggles[0].IsOn = true;

    public static void LineTraining(ScreenStage stage)
    {
        var roster = OpenLine(stage);
        roster.LinePlayerToggles[1].IsOn = true;
        roster.TrainingTabToggle.IsOn = true;
    }

    public static void LineFirstSwap(ScreenStage stage)
    {
        var roster = OpenLine(stage, cards: 3, coached: true);
        Array.Find(roster.LinePlayerToggles, toggle => toggle.Interactable)!.IsOn = true;
        roster.CollectionTabToggle.IsOn = true;
    }

    public static void IneligiblePlayers(ScreenStage stage) => OpenLine(stage, unfit: true).OnContinueButtonPressed();
    public static void Strategies(ScreenStage stage) => OpenLine(stage).OnStrategyButtonPressed();
    public static void CardPromotion(ScreenStage stage) => Promote(OpenLine(stage, unfit: true));
    public static void CardAtItsPeak(ScreenStage stage) => Promote(OpenLine(stage));

    public static void TooManyPlayers(ScreenStage stage)
    {
        stage.Start(() =>
        {
            AddCards(Franchise.kMaximumCollectionPlayers - 1);
            AddCards(5, fromPack: true);
        });
        stage.Open<FranchiseHub>();
    }

    static void Promote(TeamManagement roster)
    {
        roster.LinePlayerToggles[0].IsOn = true;
        roster.StatsPlayer.OnPromotePressed();
    }

    static TeamManagement OpenLine(ScreenStage stage, int cards = Franchise.kMaximumCollectionPlayers, bool unfit = false,
        bool coached = false)
    {
        var navigation = stage.Start(() =>
        {
            AddCards(cards);
            foreach (string currency in MenuAssets.ClubCurrencies) Give(currency, 12);
            if (!unfit) return;
            Field(FranchiseSquad.kCenterStart).InjuredMatches = 2;
            Field(FranchiseSquad.kLeftWingStart).Contracts = 0;
        });
        FranchiseTeamManager.Instance!.DisableTutorials = !coached;
        navigation.BeginPreMatchFlow();
        return stage.Open<TeamManagement>();
    }
}
