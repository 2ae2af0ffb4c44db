namespace ZazovaZido;

/// <summary>Points at the computer's skater who has the puck. The human's own carrier has his ring for that.</summary>
public sealed class PuckCarrierPointer : Component
{
    public required UIAnchor Anchor;
    public required SceneObject Pointer;
    public required MatchHUDPlayersEnergy Bars;

    Match Match => field ??= Owner.Above<MatchHUD>()!.Match;

    protected override StepOrder Order => StepOrder.Screens;

    protected override void Step()
    {
        var carrier = Match.PossessionPlayer;
        Anchor.ObjectToFollow = carrier?.Owner;
        if (carrier is not null) Owner.Rect.Shift = Bars.Above(carrier);
        Pointer.SetActive(Match.StateManager.timeKeeping.inPlay
            && carrier is { IsOutfield: true, IsInvisible: false, team.humanControl: false }
            && !Match.Presenter.IsDramatic);
    }
}
