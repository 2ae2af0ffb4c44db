namespace ZazovaZido;

/// <summary>Refers to a scene by its name.</summary>
public sealed record SceneField(string SceneName = "")
{
    public static implicit operator string(SceneField scene) => scene.SceneName;
}
