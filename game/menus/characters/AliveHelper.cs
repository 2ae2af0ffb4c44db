namespace ZazovaZido;

/// <summary>Tells a screen whether a reveal or a hiding that it has started is still running.</summary>
public sealed class AliveHelper
{
    public bool IsAlive;
}
