using Nimbar.Economy;
using static ZazovaZido.FranchiseLineStrategy;

namespace ZazovaZido;

/// <summary>Sells formations for the club's line and its special units, and has one of each kind chosen.</summary>
public sealed class StrategyPopup : Component
{
    /// <summary>The store's item that unlocks a formation.</summary>
    public sealed record EconomyStrategyLookup(FormationConstants.Formation Strategy, string ItemName);

    public const int kLine1 = 0, kLine2 = 1, kLine3 = 2, kLine4 = 3, kLinePowerPlay = 4, kLinePenaltyKill = 5;
    public const int kNumberOfLineGroups = 6;
    public const int kTypePressure = 0, kTypeDefense = 1, kTypeOffense = 2;

    public required StrategyButton[] OffensiveStrategies, DefensiveStrategies, PressureStrategies;
    public required StrategyButton[] PowerPlayStrategies, PenaltyKillStrategies;
    public required SceneObject OffenseContainer, DefenseContainer, PressureContainer, PowerPlayContainer, PenaltyKillContainer;
    public required Toggle[] LineToggles, TypeToggles;
    public required SceneObject TypeToggleContainer;
    public required Text StrategyPoints;
    public EconomyStrategyLookup[] EconomyLine1 = [], EconomyLine2 = [], EconomyLine3 = [], EconomyLine4 = [];
    public EconomyStrategyLookup[] EconomyPowerPlay = [], EconomyPenaltyKill = [];

    int _selectedLine, _selectedType;

    static EconomyController Economy => EconomyController.Instance!;
    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();
    static long Balance => Economy.GetStrategyCurrency()?.Balance ?? 0;

    EconomyStrategyLookup[][] Lookups =>
        [EconomyLine1, EconomyLine2, EconomyLine3, EconomyLine4, EconomyPowerPlay, EconomyPenaltyKill];

    (StrategyButton[] Buttons, SceneObject Container)[] Panels =>
    [
        (PressureStrategies, PressureContainer), (DefensiveStrategies, DefenseContainer), (OffensiveStrategies, OffenseContainer),
        (PowerPlayStrategies, PowerPlayContainer), (PenaltyKillStrategies, PenaltyKillContainer),
    ];

    public static LineStrategyInfo? GetLineStrategyInfo(int line) => Club?.Strategy?.Lines.ElementAtOrDefault(line);
    public EconomyStrategyLookup[]? GetEconomyLookup(int line) => Lookups.ElementAtOrDefault(line);

    public StrategyButton[]? GetButtonSet(int line, int type) => (line, type) switch
    {
        (<= kLine1, kTypePressure) => PressureStrategies,
        (<= kLine1, kTypeDefense) => DefensiveStrategies,
        (<= kLine1, kTypeOffense) => OffensiveStrategies,
        (kLinePowerPlay, _) => PowerPlayStrategies,
        (kLinePenaltyKill, _) => PenaltyKillStrategies,
        _ => null,
    };

    /// <summary>A negative line or type keeps the present one.</summary>
    public void SetSelection(int line, int type)
    {
        if (line >= 0) _selectedLine = line;
        if (type >= 0) _selectedType = type;
        LineToggles.ElementAtOrDefault(_selectedLine)?.IsOn = true;
        TypeToggles.ElementAtOrDefault(_selectedType)?.IsOn = true;
        ShowStrategies();
    }

    public void LineTogglePressed(Toggle toggle) => Follow(toggle, ref _selectedLine);
    public void TypeTogglePressed(Toggle toggle) => Follow(toggle, ref _selectedType);

    public void BuyPressed(StrategyButton button)
    {
        if (ItemOf(button.Strategy) is { } item && GetLineStrategyInfo(_selectedLine) is { } line && Economy.BuyItem(item))
        {
            line.Unlocked.Add(button.Strategy);
            Club?.Save();
            ShowBalance();
            ShowStrategies();
        }
        FranchiseTeamManager.Instance?.MenuNavigation?.OnSquadChanged.Raise();
    }

    public void SelectPressed(StrategyButton button)
    {
        if (GetButtonSet(_selectedLine, _selectedType) is null || GetLineStrategyInfo(_selectedLine) is not { } line) return;
        bool isUnit = _selectedLine > kLine1;
        if (isUnit || _selectedType == kTypeOffense) line.OffenseSelected = button.Strategy;
        if (isUnit || _selectedType == kTypeDefense) line.DefenseSelected = button.Strategy;
        if (!isUnit && _selectedType == kTypePressure) line.PressureSelected = button.Strategy;
        Club?.Save();
        ShowStrategies();
    }

    public bool CanBuySomething() => AllItems().Any(Economy.CanBuyItem);

    /// <summary>Whether so many of the cheapest are affordable, and more than those are sold.</summary>
    public bool CanBuyQuantity(int quantity)
    {
        if (quantity <= 1) return quantity <= 0 || CanBuySomething();
        long[] prices = [.. AllItems().Select(item => (long)item.PurchaseCurrency.Amount).Order()];
        return prices.Length > quantity && Balance >= prices.Take(quantity).Sum();
    }

    public bool HasBoughtAnything() => Enumerable.Range(0, kNumberOfLineGroups).Any(line =>
        Lookups[line].Any(entry => GetLineStrategyInfo(line)?.Unlocked.Contains(entry.Strategy) == true));

    protected override void Created()
    {
        foreach (var toggle in LineToggles) Listen(toggle.OnChanged, LineTogglePressed);
        foreach (var toggle in TypeToggles) Listen(toggle.OnChanged, TypeTogglePressed);
    }

    protected override void WhenEnabled()
    {
        foreach (var button in Panels.SelectMany(panel => panel.Buttons)) button.SetParent(this);
        ShowBalance();
    }

    IEnumerable<VirtualItemInfo> AllItems() =>
        Lookups.SelectMany(lookup => lookup).Select(entry => Economy.GetVirtualItemInfo(entry.ItemName));

    VirtualItemInfo? ItemOf(FormationConstants.Formation formation) =>
        GetEconomyLookup(_selectedLine)?.FirstOrDefault(entry => entry.Strategy == formation) is { } sold
            ? Economy.GetVirtualItemInfo(sold.ItemName)
            : null;

    void ShowBalance() => StrategyPoints.Value = $"{Balance}";

    void Follow(Toggle toggle, ref int selected)
    {
        if (!toggle.IsOn || toggle.Group?.IndexOf(toggle) is not { } index || index == selected) return;
        selected = index;
        ShowStrategies();
    }

    void ShowStrategies()
    {
        if (Club?.Strategy is null) Log.Info("Franchise strategies not set up.");
        if (GetButtonSet(_selectedLine, _selectedType) is not { } buttons) return;
        if (GetLineStrategyInfo(_selectedLine) is not { } line) return;
        TypeToggleContainer.SetActive(_selectedLine == kLine1);
        foreach (var panel in Panels) panel.Container.SetActive(panel.Buttons == buttons);

        foreach (var button in buttons)
        {
            if (button.Strategy == ChosenIn(line)) button.SetSelected();
            else if (line.Unlocked.Contains(button.Strategy)) button.SetUnlocked();
            else button.SetLocked(ItemOf(button.Strategy)?.PurchaseCurrency.Amount ?? 0);
        }
    }

    FormationConstants.Formation ChosenIn(LineStrategyInfo line) => (_selectedLine, _selectedType) switch
    {
        (kLine1, kTypePressure) => line.PressureSelected,
        (kLine1, kTypeDefense) => line.DefenseSelected,
        _ => line.OffenseSelected,
    };
}
