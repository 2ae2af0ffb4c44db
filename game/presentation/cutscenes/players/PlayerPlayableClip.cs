namespace ZazovaZido;

/// <summary>The stretch for which a player follows one command.</summary>
public abstract class PlayerPlayableClip<TCommand> : TemplateClip<TCommand> where TCommand : PlayerPlayableBehaviour, new()
{
    public override ClipCapabilities Capabilities => ClipCapabilities.Looping;
}
