namespace ZazovaZido;

/// <summary>Turns its object to the match's camera, and swells it the more directly that looks at it.</summary>
public sealed class StadiumLightBehaviourBillboardFaceCamera : StadiumLightBehaviourBase
{
    public float WidthScale = 1, HeightScale = 1, ZRotation = 30, MinimumSize = 1, MaximumSize = 10;

    /// <summary>The higher, the sooner it shrinks off the middle of the picture.</summary>
    public float HighlightConeSize = 10;

    public override void UpdateBehaviour()
    {
        base.UpdateBehaviour();
        if (Light.Match?.Stadium.camera is not { } camera) return;
        var view = new FlareView(camera.Owner, ZRotation);
        float size = Maths.Lerp(MinimumSize, MaximumSize, view.HighlightOf(Owner, HighlightConeSize));
        view.Face(Owner, WidthScale * size, HeightScale * size);
    }
}
