namespace ZazovaZido;

/// <summary>A coloured flare that looks outwards and down, at the stands.</summary>
public sealed class StadiumLightFlareColorCrowd : StadiumLightFlareColor
{
    protected override void Created()
    {
        AimAtCrowd();
        base.Created();
    }
}
