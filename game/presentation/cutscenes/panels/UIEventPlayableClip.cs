namespace ZazovaZido;

/// <summary>The stretch for which a panel is shown.</summary>
public sealed class UIEventPlayableClip : TemplateClip<UIEventPlayableBehaviour>;
