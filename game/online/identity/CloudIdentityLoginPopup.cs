namespace ZazovaZido;

/// <summary>Will invite the player to sign in, so that his saves follow him. No scene holds one yet.</summary>
public abstract class CloudIdentityLoginPopup : Component
{
    public readonly Event OnShow = new();

    /// <summary>The ways of signing in are there, and the player has used none of them.</summary>
    public abstract bool IsLoginOpen { get; }
}
