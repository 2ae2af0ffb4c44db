namespace ZazovaZido;

/// <summary>The root of a stadium scene and the match's only way to its parts; a stadium may lack all that is optional.</summary>
public sealed class Stadium : Component
{
    /// <summary>One end of the rink; it belongs to the side that defends it, which attacks along the forward value.</summary>
    public sealed class TeamObjectCollection
    {
        public required Goal goal;
        public Bench? regularBench, sinBinBench;
        public float forwardZValue = 1;

        public SceneObject goalPuckColliderGameObject => goal.GoalPuckCollider.Owner;
    }

    /// <summary>A picture for each material of the ice; an empty name leaves that one alone.</summary>
    public sealed record IceTextureOptions(params string[] TextureNames);

    public required TeamObjectCollection[] teamObjects;
    public required RinkOutOfBounds[] rinkOutOfBoundsObjects;
    public required GlassWobble glassWobble;
    public required MatchTimelines matchTimelines;
    public Camera? camera;

    public Ice? ice;
    public IceTextureOptions[] IceOptions = [];

    /// <summary>The stadium all the way round, as the players' glossy parts mirror it.</summary>
    public Texture? reflectCubemap;
    public Crowd? crowd;
    public Openable? openable;
    public AudioSource? introAudio;
    public StadiumRealtimeLighting? realtimeLighting;
    public StadiumLightManager? stadiumLightManager;
    public StadiumRecoloring? stadiumRecoloring;
    public StadiumRetexturing? stadiumRetexturing;
    public TextureFrameAnimation? stadiumAnimatedBoards;
    public QualityFieldGameObjects? stadiumAdditionalObjects;
    public LightFlareCollectionFaceCamera[] lightFlareCollections = [];
    public BigScreenCamera? bigScreenCamera;
}
