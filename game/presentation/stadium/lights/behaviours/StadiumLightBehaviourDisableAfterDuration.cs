namespace ZazovaZido;

/// <summary>Switches its object off for good when it has shone for so many seconds.</summary>
public sealed class StadiumLightBehaviourDisableAfterDuration : StadiumLightBehaviourBase
{
    public float Duration;

    public override void UpdateBehaviour()
    {
        base.UpdateBehaviour();
        if (elapsed > Duration) Owner.SetActive(false);
    }
}
