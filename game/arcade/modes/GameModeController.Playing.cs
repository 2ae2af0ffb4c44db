/*
 * Takes a press of the play button to one of three ends: the popup about an incomplete squad, a
 * match, or the energy store. OnPlayClicked checks the squad before the energy, so a player short
 * of both hears about the squad first. GoIntoGame checks neither of them itself, so whoever calls
 * it directly must have done so.
 */
namespace ZazovaZido;

// The ways through the arcade's menus, and from a play button to the ice or to the energy store.
public sealed partial class GameModeController
{
    public required MenuNavigation FrontEndNavigation;
    public CurrencyOverlay? Overlay;

    /// <summary>The choice of three opponents.</summary>
    public required SceneObject OpponentSelectMenu;

    /// <summary>The ladder's map.</summary>
    public required SceneObject NewOpponentSelectMenu;
    public required SceneObject TeamSelectMenu, ArcadeModeSelectMenu;
    public SceneObject? SeasonProgressMenu;
    public Color DefaultPriceColour = Color.White, CantAffordPriceColour = new(1, 0, 0);

    public string DefaultColorHex => DefaultPriceColour.ToHex();
    public string CantAffordColorHex => CantAffordPriceColour.ToHex();

    static EnergyController Energy => EnergyController.Instance!;

    public bool IsEnergyConsumingGameMode() => true;
    public bool IsEnergyAvailable() => Energy.CanPlayGame;
    public bool CanPlayGame() => IsEnergyAvailable();

    /// <summary>Writes the words of a play button, with what the match costs.</summary>
    public void SetEnergyCostText(Text text)
    {
        // The colour matters only to the text with a price; a free match's words take no
        // arguments.
        string colour = CanPlayGame() ? DefaultColorHex : CantAffordColorHex;
        text.Value = Energy.NextGameIsEnergyFree()
            ? Localisation.Get("ArcadeButtons/PlayMatch")
            : Localisation.Format("ArcadeButtons/PlayEnergyCost", colour, EnergyController.kBottleCapacity);
    }

    public void OnPlayClicked(bool bossMatch)
    {
        FrontEndNavigation.EndFlow(MenuNavigation.FlowType.PreMatch);
        if (!ActiveGameMode.HasFullSquad) RefuseShortSquad();
        else if (IsEnergyAvailable()) GoIntoGame(bossMatch);
        else GoToEnergyStore();
    }

    public void GoIntoGame(bool bossMatch)
    {
        // Leaves when there is no loader or it is busy, so a second press during loading neither
        // starts another match nor spends energy.
        if (MatchLoader.Instance is not { IsBusy: false } loader) return;
        loader.PlayMatch(bossMatch);
        // Asked before PlayGame, while the next game still means this one; afterwards the answer
        // could be about the match that follows.
        loader.HasCostEnergy = !Energy.NextGameIsEnergyFree();
        Energy.PlayGame();
    }

    public void GoToEnergyStore() => Overlay?.OnButtonPressedEnergy(external: true);
    public void GoIntoTutorialGame() => MatchLoader.Instance?.PlayTutorialMatch();

    void RefuseShortSquad()
    {
        var message = FrontEndNavigation.GenericErrorPopup;
        message.SetMessageKeys("ArcadeTeamSelect/Incomplete", "ArcadeTeamSelect/Title");
        FrontEndNavigation.PopupShow(message.Owner);
    }
}
