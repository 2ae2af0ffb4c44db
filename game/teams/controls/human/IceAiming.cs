namespace ZazovaZido;

/// <summary>Draws on the ice where the steered skater's pass and shot would go, and the way to a loose puck.</summary>
public sealed class IceAiming : Component
{
    const float FreePassLength = 3, StartAlpha = 0.1f, AboveIce = 0.03f;

    public bool ShowPassLine = true, ShowShotLine = true, ShowPuckLine;

    /// <summary>The goal is marked whenever pass lines are shown, also without a shot line.</summary>
    public bool MarkGoalWithPassLine;
    public required LineRenderer PassLineRenderer, ShotLineRenderer, PuckLineRenderer;
    public required Renderer ShotMarker;

    /// <summary>A pass is locked when it has a receiver.</summary>
    public Color LowIntensityLockedPassColor = Color.Black, HighIntensityLockedPassColor = Color.Black;
    public Color LowIntensityUnlockedPassColor = Color.Black, HighIntensityUnlockedPassColor = Color.Black;
    public Color ShotColor = Color.Black;

    HumanGameControls controls = null!;

    protected override void Created() => controls = Owner.Above<HumanGameControls>()!;

    protected override void LateStep()
    {
        // While his power runs, the buttons are still read, but he neither passes nor shoots.
        var skater = controls.HumanController.ControlledPlayer;
        if (skater is { stateManager.SpecialAbilityInProgress: true }) skater = null;
        bool canShoot = skater is not null && controls.GameControls.IsActionAvailable(ActionNames.WristShot);
        PassLineRenderer.Enabled =
            skater is not null && ShowPassLine && controls.GameControls.IsActionAvailable(ActionNames.ShortPass);
        ShotLineRenderer.Enabled = canShoot && ShowShotLine;
        ShotMarker.Enabled = canShoot && (ShowShotLine || MarkGoalWithPassLine && ShowPassLine);
        PuckLineRenderer.Enabled = skater is not null && ShowPuckLine && !skater.stateManager.GetPlayerPossession()
            && skater.Match.Puck.Owner.ActiveInHierarchy;
        if (skater is null) return;

        if (PassLineRenderer.Enabled) AimPass(skater);
        if (ShotMarker.Enabled) AimShot(skater);
        if (PuckLineRenderer.Enabled)
        {
            PuckLineRenderer.Start = OnIce(skater.RinkPosition);
            PuckLineRenderer.End = OnIce(skater.Match.Puck.RinkPosition);
        }
    }

    static Vector3 OnIce(Vector2 point) => point.RinkToWorldVector(AboveIce);

    static void Draw(LineRenderer line, Player from, Vector3 to, Color color)
    {
        line.Start = OnIce(from.RinkPosition);
        line.End = to;
        line.StartColor = color with { A = color.A * StartAlpha };
        line.EndColor = color;
    }

    void AimPass(Player skater)
    {
        var aim = controls.HumanController.desiredPassAim;
        bool aimed = aim != Vector2.Zero;
        float intensity = aimed ? aim.Length() : 0.5f;
        if (!aimed) aim = skater.RinkForward;
        var receiver = skater.stateManager.PassReceiver ?? (aimed
            ? skater.stateManager.ChooseBestPassPlayerCorrected(longPass: false, intensity, aim.Normalized())
            : skater.stateManager.ChooseBestPassPlayerDirectional(longPass: false, aim.Normalized()));
        var color = receiver is null
            ? Color.Lerp(LowIntensityUnlockedPassColor, HighIntensityUnlockedPassColor, intensity)
            : Color.Lerp(LowIntensityLockedPassColor, HighIntensityLockedPassColor, intensity);
        Draw(PassLineRenderer, skater, OnIce(receiver?.RinkPosition ?? skater.RinkPosition + aim * FreePassLength), color);
    }

    void AimShot(Player skater)
    {
        float forward = skater.team.forwardZValue;
        var aim = (controls.HumanController.desiredShotAim + Vector2.UnitY) * RinkConstants.kAimGoalSize / 2;
        var target = new Vector3(aim.X * forward, aim.Y, RinkConstants.kGoalLineOffset * forward);
        Draw(ShotLineRenderer, skater, target, ShotColor);
        ShotMarker.Owner.Position = target;
        ShotMarker.Owner.Rotation = Rotations.Look(skater.team.teamAI.TeamHeading.RinkToWorldVector());
    }
}
