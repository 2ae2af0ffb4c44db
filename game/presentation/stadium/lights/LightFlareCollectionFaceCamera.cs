namespace ZazovaZido;

/// <summary>Two layers of flares that turn to the camera, and swell the more directly it looks at them.</summary>
public sealed class LightFlareCollectionFaceCamera : Component
{
    /// <summary>The shape of a layer's flares.</summary>
    public sealed class FlareLayerSettings
    {
        public float widthScale = 1, heightScale = 1, zRotation = 30, minimumSize = 1, maximumSize = 10;

        /// <summary>The higher, the sooner a flare shrinks off the middle of the picture.</summary>
        public float highlightConeSize = 10;

        /// <summary>Within so many degrees of the middle a flare has its full size.</summary>
        public float angleConeMaxSize;
    }

    public Camera? camera;
    public FlareLayerSettings BaseLayerSettings = new(), SparkleLayerSettings = new();
    public SceneObject[] BaseLayerList = [], SparkleLayerList = [];

    protected override void Created() => camera ??= Camera.Main;

    protected override void LateStep()
    {
        if (!camera.Exists()) return;
        UpdateLayer(BaseLayerList, BaseLayerSettings, camera.Owner);
        UpdateLayer(SparkleLayerList, SparkleLayerSettings, camera.Owner);
    }

    static void UpdateLayer(SceneObject[] billboards, FlareLayerSettings layer, SceneObject camera)
    {
        var view = new FlareView(camera, layer.zRotation);
        foreach (var billboard in billboards)
        {
            if (view.AlignmentOf(billboard) <= 0) continue;
            float highlight = view.HighlightOf(billboard, layer.highlightConeSize, layer.angleConeMaxSize);
            float size = Maths.Lerp(layer.minimumSize, layer.maximumSize, highlight);
            view.Face(billboard, size * layer.widthScale, size * layer.heightScale);
        }
    }
}
