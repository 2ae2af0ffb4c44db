namespace ZazovaZido;

/// <summary>A skip point does nothing when it is passed.</summary>
public sealed class SkipPlayableBehaviour : ClipBehaviour;
