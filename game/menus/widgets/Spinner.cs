namespace ZazovaZido;

/// <summary>Turns its box round in steps, to show that something is being waited for.</summary>
public sealed class Spinner : Component
{
    public int Divisions = 12;
    public bool PositiveRotation;

    /// <summary>Seconds of game time for each step.</summary>
    public float TimePerRotation = 0.2f;

    /// <summary>Hiding ends a routine, so it is begun whenever the spinner is shown.</summary>
    protected override void WhenEnabled()
    {
        if (Divisions <= 0) throw new ContentException($"The spinner {Owner.Path} needs at least one division.");
        StopRoutines();
        Run(Spin());
    }

    IEnumerator<Wait> Spin()
    {
        int sign = PositiveRotation ? 1 : -1, index = 0;
        while (true)
        {
            index = (index + 1) % Divisions;
            Owner.Rect.Rotation = sign * index * 360f / Divisions;
            yield return Wait.Seconds(TimePerRotation);
        }
    }
}
