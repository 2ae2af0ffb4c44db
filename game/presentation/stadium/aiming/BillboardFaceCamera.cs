namespace ZazovaZido;

/// <summary>Keeps a flat sprite facing a camera, and lets it flare up as it nears the middle of the view.</summary>
public sealed class BillboardFaceCamera : Component
{
    /// <summary>The main one, if none is given.</summary>
    public Camera? camera;
    public float widthScale = 1, heightScale = 1, minimumSize = 1, maximumSize = 10;

    /// <summary>Degrees by which it is tilted in the picture.</summary>
    public float zRotation = 30;

    /// <summary>Within so many degrees of the middle of the view it has its full size.</summary>
    public float angleConeMaxSize;

    /// <summary>The higher, the faster it shrinks outside that cone.</summary>
    public float highlightConeSize = 10;

    protected override void LateStep()
    {
        if ((camera ?? Camera.Main)?.Owner is not { } eye) return;
        var view = new FlareView(eye, zRotation);
        float size = Maths.Lerp(minimumSize, maximumSize, view.HighlightOf(Owner, highlightConeSize, angleConeMaxSize));
        view.Face(Owner, widthScale * size, heightScale * size);
    }
}
