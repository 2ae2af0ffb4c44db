namespace ZazovaZido;

/// <summary>A coloured flare on the stadium's rim that looks inwards and down, at the rink.</summary>
public sealed class StadiumLightFlareColorHighPerimeter : StadiumLightFlareColor
{
    protected override void Created()
    {
        AimAtRink();
        base.Created();
    }
}
