namespace ZazovaZido;

/// <summary>A shaft of light along its z axis, which is dark until it has its match and with that its colour.</summary>
public class StadiumLightBeam : StadiumLightBase
{
    public required Renderer BeamRenderer;
    public bool AITeamColor = true;
    public Color FixedColor = Color.White;

    public override void Setup(Match match)
    {
        base.Setup(match);
        var color = AITeamColor ? PickAITeamColor(match) : FixedColor;
        for (int slot = 0; slot < BeamRenderer.SharedMaterials.Length; slot++) BeamRenderer.Overrides(slot).Set("_Color", color);
        BeamRenderer.Enabled = true;
    }

    protected override void Created()
    {
        base.Created();
        BeamRenderer.Enabled = false;
    }
}

/// <summary>A beam that shines outwards and down, on the stands.</summary>
public sealed class StadiumLightBeamCrowd : StadiumLightBeam
{
    protected override void Created()
    {
        base.Created();
        AimAtCrowd();
    }
}
