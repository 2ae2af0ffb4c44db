namespace ZazovaZido;

/// <summary>The same view for the computer's abilities, with settings of its own.</summary>
public sealed class CameraSpecialDefaultAI : CameraSpecialDefault;
