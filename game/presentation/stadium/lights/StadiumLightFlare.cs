namespace ZazovaZido;

/// <summary>The glare of a lamp, which stands a little in front of it so that the lamp doesn't cut it.</summary>
public class StadiumLightFlare : StadiumLightBase
{
    public float ForwardMoveDistance = 0.25f;

    protected override void Created()
    {
        base.Created();
        MovePositionInDirection(Owner.Forward, ForwardMoveDistance);
    }
}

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

/// <summary>A coloured flare that looks outwards and down, at the stands.</summary>
public sealed class StadiumLightFlareColorCrowd : StadiumLightFlareColor
{
    protected override void Created()
    {
        AimAtCrowd();
        base.Created();
    }
}

/// <summary>A coloured flare on the stadium's rim that looks inwards and down, at the rink.</summary>
public sealed class StadiumLightFlareColorHighPerimeter : StadiumLightFlareColor
{
    protected override void Created()
    {
        AimAtRink();
        base.Created();
    }
}
