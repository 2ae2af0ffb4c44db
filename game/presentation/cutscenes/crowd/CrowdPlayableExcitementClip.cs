namespace ZazovaZido;

/// <summary>The moment at which the crowd's mood changes.</summary>
public sealed class CrowdPlayableExcitementClip : TemplateClip<CrowdPlayableExcitementBehaviour>;
