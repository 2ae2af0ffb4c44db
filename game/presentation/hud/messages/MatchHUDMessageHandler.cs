namespace ZazovaZido;

/// <summary>The panel on which one type of message is shown.</summary>
public abstract class MatchHUDMessageHandler : Component
{
    public Image? TeamShirt;

    /// <summary>What names the team; like the shirt, it is hidden in a message about neither.</summary>
    public SceneObject? TeamTag;

    /// <summary>What of it hangs from the top of the screen, where other panels must make room.</summary>
    public SceneObject? AtTop;

    public abstract void SetupForMessage(MatchHUDMessage? message);

    public void SetTeamShirt(Team? team)
    {
        TeamTag?.SetActive(team is not null);
        if (TeamShirt is null) return;
        if (team is not null) TeamBadge.ShowShirt(TeamShirt, team.teamData);
        TeamShirt.Owner.SetActive(team is not null);
    }
}

/// <summary>A handler for one class of message; any other reaches it as none.</summary>
public abstract class MatchHUDMessageHandler<T> : MatchHUDMessageHandler where T : MatchHUDMessage
{
    protected LocalisationParams Params => field ??= Owner.Get<LocalisationParams>()!;

    public sealed override void SetupForMessage(MatchHUDMessage? message) => SetupForMessage(message as T);

    protected abstract void SetupForMessage(T? message);
}
