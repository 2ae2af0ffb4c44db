namespace ZazovaZido;

/// <summary>One panel of the HUD, which follows the states and events of its match.</summary>
public abstract class MatchHUDPanel : Component
{
    protected MatchHUD Root { get; private set; } = null!;
    protected Match Match { get; private set; } = null!;
    protected TimeKeeping Clock => Match.StateManager.timeKeeping;
    protected override StepOrder Order => StepOrder.Screens;

    public void Setup(MatchHUD root)
    {
        Root = root;
        Match = root.Match;
        Connect();
    }

    public virtual void Show() => Owner.SetActive(true);
    public virtual void Hide() => Owner.SetActive(false);

    /// <summary>Fills in what stays the same for the whole match, and begins to listen.</summary>
    protected virtual void Connect() { }

    protected MatchStateBase State(string path) => Match.StateManager.StateMachine[path]!;
    protected void OnEnter(string path, Action call) => Listen(State(path).OnEnterState, call);
    protected void OnExit(string path, Action call) => Listen(State(path).OnExitState, call);

    /// <summary>Shows the panel for as long as a cut-scene asks for it by this name.</summary>
    protected void FollowCutScenes(string eventName)
    {
        Listen(Match.Presenter.GetShowEvent(eventName), _ => Show());
        Listen(Match.Presenter.GetHideEvent(eventName), _ => Hide());
    }
}
