namespace ZazovaZido;

/// <summary>A beam that shines outwards and down, on the stands.</summary>
public sealed class StadiumLightBeamCrowd : StadiumLightBeam
{
    protected override void Created()
    {
        base.Created();
        AimAtCrowd();
    }
}
