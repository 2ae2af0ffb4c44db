namespace ZazovaZido;

/// <summary>Swings its object up, down and sideways about its first direction, each light in a way of its own.</summary>
public sealed class StadiumLightBehaviourSineMovement : StadiumLightBehaviourBase
{
    const float TicksASecond = 60, LatestPhase = 360;

    /// <summary>Degrees about the x and the y axis.</summary>
    public MinMaxRangeFloat AmplitudeXRange = new(), AmplitudeYRange = new();

    /// <summary>Radians of phase in a sixtieth of a second.</summary>
    public MinMaxRangeFloat SpeedXRange = new(), SpeedYRange = new();

    Vector3 startAngles;
    Vector2 speed, amplitude, phase;

    public override void UpdateBehaviour()
    {
        base.UpdateBehaviour();
        phase += speed * (Time.Delta * TicksASecond);
        Owner.Rotation = Rotations.Euler(startAngles + new Vector3(Vector2.Sin(phase) * amplitude, 0));
    }

    protected override void Created()
    {
        speed = new(SpeedXRange.PickCosmetic(), SpeedYRange.PickCosmetic());
        amplitude = new(AmplitudeXRange.PickCosmetic(), AmplitudeYRange.PickCosmetic());
        phase = new Vector2(Rng.Cosmetic.Value, Rng.Cosmetic.Value) * LatestPhase;
    }

    protected override void Started() => startAngles = Owner.Rotation.ToEuler();
}
