using Blueline.Tools;
using static Blueline.Tools.LadderScripts;

namespace Blueline.Pictures;

// The choice of a mode and of an opponent.
public static partial class MenuSamples
{
    public static void Modes(ScreenStage stage)
    {
        stage.Start();
        Enter("PondCup").Climb(2).SeeResult().Data.Locked = false;
        stage.Open<ArcadeModeSelect>();
    }

    public static void ModesRules(ScreenStage stage)
    {
        Modes(stage);
        stage.Find<ArcadeModeSelect>().Buttons[3].ShowModifierPopup();
    }

    public static void ModesPromotion(ScreenStage stage)
    {
        stage.Start();
        Enter("PondCup").Climb(4).Data.Locked = false;
        var buttons = stage.Open<ArcadeModeSelect>().Buttons;
        stage.Studio.Until(() => buttons[0].TierUpDownAnimator.ActiveAndEnabled, mostSeconds: 5);
    }

    public static void ModesLater(ScreenStage stage)
    {
        stage.Start();
        Enter("PondCup").Climb(21).SeeResult().Data.Locked = false;
        Enter("ClashOfAges").Climb(14).SeeResult().Data.Locked = false;
        stage.Open<ArcadeModeSelect>();
    }

    public static void Exhibition(ScreenStage stage) => stage.Open<ArcadeOpponentSelect>();
    public static void LadderStart(ScreenStage stage) => stage.Open<ArcadeLevelProgression>();
    public static void LadderBoss(ScreenStage stage) => ShowLadder(stage, "PondCup", wins: 8, bossesSeen: false);
    public static void LadderAges(ScreenStage stage) => ShowLadder(stage, "ClashOfAges", wins: 4);
    public static void LadderFantasy(ScreenStage stage) => ShowLadder(stage, "FantasyLeague", wins: 10);
    public static void LadderSummit(ScreenStage stage) => ShowLadder(stage, "SummitOfLegends", wins: 31);

    public static void LadderFlyout(ScreenStage stage) => ShowLadder(stage, "WorldTour", wins: 2)
        .Opponents.First(opponent => opponent is { Accessible: true, Complete: false }).OnPressed();

    static ArcadeLevelProgression ShowLadder(ScreenStage stage, string name, int wins, bool bossesSeen = true)
    {
        stage.Start();
        FranchiseTeamManager.Instance!.GetFranchise().NoteTutorialEvent(TutorialConstants.kOpponentSelectPlay);
        var mode = ArcadeContent.Modes.Single(mode => mode.Name == name);
        foreach (var skater in CollectionContent.Cast.Players.Skip(1).Where(mode.Allows).Take(GameMode.SkatersInASquad))
            CharacterScripts.Raise(skater.UniqueName, level: 2 + wins / 4);
        var data = Enter(name).Climb(wins).Data;
        if (bossesSeen)
            data.BossProgression = data.BossProgression.ConvertAll(boss => KeyValuePair.Create(boss.Key, (bool?)true));
        return stage.Open<ArcadeLevelProgression>();
    }
}
