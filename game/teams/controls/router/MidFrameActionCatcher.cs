namespace TollmarkGameControls;

/// <summary>Keeps the releases of panels that game code switches, until the next routing lists them.</summary>
public sealed class MidFrameActionCatcher(GameControls gameControls) : IControlAction
{
    readonly List<string> eventsMidFrame = new(GameControls.kCapacityEventsPerFrame);

    public List<string> GetEvents() => eventsMidFrame;
    public void ClearEvents() => eventsMidFrame.Clear();

    public void RaiseAction(ActionButtonPanel panelRasingAction, string actionName)
    {
        eventsMidFrame.Add(actionName);
        gameControls.LogAction(actionName);
    }

    public void RaiseSwipeEvent(Vector2 screenPosStart, Vector2 screenEndPos, Vector2 screenDirection, float speed) { }
}
