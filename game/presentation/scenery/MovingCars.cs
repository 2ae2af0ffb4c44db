namespace ZazovaZido;

/// <summary>The traffic round a stadium; its clip moves the cars and calls for the siren.</summary>
public sealed class MovingCars : Component
{
    /// <summary>None where the stadium is only a backdrop.</summary>
    public TollmarkAudioSource? PoliceSiren3;

    public void OnPoliceChaseStart() => PoliceSiren3?.Play();
}
