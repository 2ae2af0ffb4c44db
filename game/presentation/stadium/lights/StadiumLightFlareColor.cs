namespace ZazovaZido;

/// <summary>A flare in one of the computer team's colours.</summary>
public class StadiumLightFlareColor : StadiumLightFlare
{
    const string ColorProperty = "_Color";

    Material[] materials = [];

    public override void Setup(Match match)
    {
        base.Setup(match);
        materials = [.. Owner.AllBelow<MeshRenderer>().Select(renderer => renderer.Material)];
        SetLightColor(PickAITeamColor(match));
    }

    public override void SetLightColor(Color color)
    {
        foreach (var material in materials)
            if (material.Has(ColorProperty)) material.Set(ColorProperty, color);
    }
}
