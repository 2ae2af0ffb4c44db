namespace ZazovaZido;

/// <summary>Keeps its object turned towards a target.</summary>
public sealed class LookAt : Component
{
    public SceneObject? Target;

    protected override void LateStep()
    {
        if (Target.Exists()) Owner.LookAt(Target.Position);
    }
}
