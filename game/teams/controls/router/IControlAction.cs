namespace TollmarkGameControls;

/// <summary>Where buttons and gestures report what they mean.</summary>
public interface IControlAction
{
    void RaiseAction(ActionButtonPanel panelRasingAction, string actionName);
    void RaiseSwipeEvent(Vector2 screenPosStart, Vector2 screenEndPos, Vector2 screenDirection, float speed);
}
