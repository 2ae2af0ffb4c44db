namespace Blueline.Engine;

/// <summary>A clip whose behaviour is a copy of its template, so that playing never changes what was written.</summary>
public abstract class TemplateClip<TBehaviour> : TimelineClip where TBehaviour : ClipBehaviour, new()
{
    public TBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => ClipBehaviour.Copy(Template);
}
