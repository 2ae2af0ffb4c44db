/*
 * Shows the chat popup when its button is clicked.
 */
namespace ZazovaZido;

/// <summary>Opens the chat's window.</summary>
public sealed class ChatButton : Component
{
    public required SceneObject ChatPopup;

    public void OnButtonClick() => ChatPopup.SetActive(true);
}
