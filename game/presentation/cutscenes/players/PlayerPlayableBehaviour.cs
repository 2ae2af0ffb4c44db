namespace ZazovaZido;

/// <summary>Gives its track's player one command, in the first frame in which the track has a player.</summary>
public abstract class PlayerPlayableBehaviour : ClipBehaviour
{
    /// <summary>He who has been given the command, until the clip stops.</summary>
    protected Player? Player { get; private set; }

    public override void ProcessFrame(in ClipFrame frame, object? bound)
    {
        if (Player is not null || bound is not Player player) return;
        Player = player;
        Command(player);
    }

    public override void OnPause() => Player = null;

    protected abstract void Command(Player player);

    /// <summary>Places are written for a side that attacks towards -y; for the other side this is -1.</summary>
    protected static float Mirror(Player player) => -player.team.teamAI.TeamHeading.Y;

    /// <summary>After a jump nothing on him may whip, and his skates must not take it for a hard stop.</summary>
    protected static void Settle(Player player)
    {
        player.SettleSpringBones();
        player.Owner.Get<IceParticles>()?.Restart(player.Motion.CurrentVelocityVector.RinkToWorldVector());
    }
}

/// <summary>The stretch for which a player follows one command.</summary>
public abstract class PlayerPlayableClip<TCommand> : TemplateClip<TCommand> where TCommand : PlayerPlayableBehaviour, new()
{
    public override ClipCapabilities Capabilities => ClipCapabilities.Looping;
}
