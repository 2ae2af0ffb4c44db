namespace ZazovaZido;

/// <summary>The aiming aids on the ice.</summary>
public class IceAiming : Component
{
    public bool ShowPassLine = true, ShowShotLine = true;
}
