namespace ZazovaZido;

/// <summary>Gives a name to the moment at which it starts.</summary>
public sealed class SkipPlayableClip : TemplateClip<SkipPlayableBehaviour>
{
    public string SkipName = "";
}
