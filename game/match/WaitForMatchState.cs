namespace ZazovaZido;

/// <summary>Holds a routine until a named state is next entered or left.</summary>
public sealed class WaitForMatchState : IWaitable
{
    public enum Trigger { Entry, Exit }

    public WaitForMatchState(Match match, string stateName, Trigger trigger)
    {
        var state = match.StateManager.State(stateName);
        var moment = trigger == Trigger.Entry ? state.OnEnterState : state.OnExitState;
        moment.Add(this, () =>
        {
            KeepWaiting = false;
            moment.Remove(this);
        });
    }

    public bool KeepWaiting { get; private set; } = true;
}
