namespace ZazovaZido;

/// <summary>Will ask whether the game may send notifications. No scene holds one yet.</summary>
public abstract class NotificationRequestPopup : Component
{
    public abstract bool ShouldShow();
}
