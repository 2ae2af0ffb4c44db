namespace ZazovaZido;

/// <summary>One player's energy, shown while the clock runs, and signs for the powers that are changed.</summary>
public sealed class PlayerEnergyBar : Component
{
    const int UsualMostDelays = 16;

    public enum ShieldType { Defense, Health, Attack }

    public required Slider Slider;
    public Color UserTeamColor = new(0, 1, 0), AITeamColor = new(1, 0, 0);
    public bool HideWhenUnchanging;
    public float UnhideDuration = 2, ValueDeltaScale = 0.75f;

    /// <summary>Holds all signs in one place, so that the most important one is seen.</summary>
    public required SceneObject Signs;

    /// <summary>An entry for each <see cref="ShieldType"/>: the power is changed, raised, lowered.</summary>
    public SceneObject?[] Shields = [], ShieldsPlus = [], ShieldsMinus = [];
    public SceneObject? InvisiblePossessingOpponentIcon;

    /// <summary>Every change of energy starts one, and each hides the bar when it runs out.</summary>
    readonly List<float> delays = new(UsualMostDelays);
    bool changedLately, showsSign;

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

    /// <summary>The size of what is to be seen of it now.</summary>
    public Vector2 Extent
    {
        get
        {
            var bar = Visible ? Owner.Rect.Size : Vector2.Zero;
            if (!showsSign || !Signs.ActiveSelf) return bar;
            return new(MathF.Max(bar.X, Signs.Rect.Size.X), Owner.Rect.Size.Y + Signs.Rect.Size.Y);
        }
    }

    protected override StepOrder Order => StepOrder.Screens;

    /// <summary>A power or a great shot has the camera, and nobody steers by the signs.</summary>
    bool IsWatchedOnly => !Player.IsGoalieOrExtra && Player.Match.Presenter.IsDramatic;

    bool IsFlying => !Player.IsGoalieOrExtra && Player.specialAbility is { ToInfinityActive: true };

    bool OpponentCarriesUnseen => Player.Match.PossessionPlayer is { IsInvisible: true } carrier && carrier.team != Player.team;

    protected override void Started()
    {
        if (!HideWhenUnchanging) return;
        Listen(Player.Match.OnEnergyChangedNotFromRegen, player =>
        {
            if (player == Player) Unhide();
        });
        Listen(Player.Match.OnPlayerStandUpDueToRegen, player =>
        {
            if (player != Player) return;
            Unhide();
            Slider.Value = 0;
        });
    }

    protected override void Step()
    {
        if (!Player.Exists()) return;
        Visible = Player.IsVisible && Player.Match.StateManager.timeKeeping.inPlay
            && (changedLately || !HideWhenUnchanging) && !IsFlying && !IsWatchedOnly;
        FollowEnergy();

        Signs.SetActive(Player.IsVisible && !Player.Match.Presenter.IsDramatic);
        showsSign = false;
        var powers = Player.arcadeAttributes;
        ShowShield(ShieldType.Defense, powers.BodyCheckPowerScale);
        ShowShield(ShieldType.Health, powers.HPScale);
        ShowShield(ShieldType.Attack, powers.ShotPowerScale);
        if (Player.IsGoalieOrExtra) return;
        InvisiblePossessingOpponentIcon?.SetActive(OpponentCarriesUnseen);
        showsSign |= OpponentCarriesUnseen;
    }

    void Unhide()
    {
        changedLately = true;
        if (!delays.Contains(UnhideDuration)) delays.Add(UnhideDuration);
    }

    void FollowEnergy()
    {
        float energy = Maths.Clamp01(Player.EnergyNormalisedToScaledHP);
        float target = Player.stateManager.KnockedOut ? 0 : energy;
        Slider.Value = Visible ? Maths.MoveTowards(Slider.Value, target, ValueDeltaScale * Time.Delta) : target;
        if (Slider.Value == energy) RunDownDelays();
    }

    void RunDownDelays()
    {
        for (int i = delays.Count - 1; i >= 0; i--)
        {
            delays[i] -= Time.Delta;
            if (delays[i] > 0) continue;
            delays.RemoveAt(i);
            changedLately = false;
        }
    }

    void ShowShield(ShieldType type, float scale)
    {
        showsSign |= scale != 1 && !IsFlying;
        Switch(Shields, scale != 1);
        Switch(ShieldsPlus, scale > 1);
        Switch(ShieldsMinus, scale < 1);

        void Switch(SceneObject?[] signs, bool on)
        {
            if (signs.Length > (int)ShieldType.Attack) signs[(int)type]?.SetActive(on && !IsFlying);
        }
    }
}
