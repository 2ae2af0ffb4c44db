namespace ZazovaZido;

/// <summary>Takes a player off the ice and brings him back while his object stays active.</summary>
public sealed class PlayerEnabler : Component
{
    public List<Component> Behaviours = [];

    List<Component> parts = [];

    /// <summary>Whether the player is on the ice.</summary>
    public new bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var part in parts) part.Enabled = value;
        }
    } = true;

    protected override void Created()
    {
        parts = [.. Behaviours, .. Owner.AllBelow<Renderer>(true), .. Owner.AllBelow<Collider>(true)];
        if (Owner.Get<AnimatorRecorder>() is { } recorder) parts.Add(recorder);
    }
}
