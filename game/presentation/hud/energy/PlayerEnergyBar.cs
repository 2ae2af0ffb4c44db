namespace ZazovaZido;

/// <summary>One player's energy, shown while the clock runs.</summary>
public sealed class PlayerEnergyBar : Component
{
    public required Slider Slider;
    public Color UserTeamColor = new(0, 1, 0), AITeamColor = new(1, 0, 0);
    public bool HideWhenUnchanging;
    public float UnhideDuration = 2, ValueDeltaScale = 0.75f;

    float untilHidden;

    public Player Player
    {
        get;
        set
        {
            field = value;
            Slider.Fill?.Color = value.team.humanControl ? UserTeamColor : AITeamColor;
        }
    } = null!;

    public bool Visible
    {
        get => Slider.Owner.ActiveSelf;
        set => Slider.Owner.SetActive(value);
    }

    protected override StepOrder Order => StepOrder.Screens;

    protected override void Started()
    {
        if (!HideWhenUnchanging) return;
        Listen(Player.Match.OnEnergyChangedNotFromRegen, player =>
        {
            if (player == Player) untilHidden = UnhideDuration;
        });
        Listen(Player.Match.OnPlayerStandUpDueToRegen, player =>
        {
            if (player == Player)
            {
                untilHidden = UnhideDuration;
                Slider.Value = 0;
            }
        });
    }

    protected override void Step()
    {
        if (!Player.Exists()) return;
        Visible = Player.IsVisible && Player.Match.StateManager.timeKeeping.inPlay && (!HideWhenUnchanging || untilHidden > 0);
        float energy = Maths.Clamp01(Player.EnergyNormalisedToScaledHP), target = Player.stateManager.KnockedOut ? 0 : energy;
        Slider.Value = Visible ? Maths.MoveTowards(Slider.Value, target, ValueDeltaScale * Time.Delta) : target;
        if (Slider.Value == energy) untilHidden -= Time.Delta;
    }
}
