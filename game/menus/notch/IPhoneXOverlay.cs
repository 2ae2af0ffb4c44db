namespace ZazovaZido;

/// <summary>For developers: the settings of an overlay that shows what a notched screen would hide. It outlasts scenes.</summary>
public sealed class IPhoneXOverlay : Component
{
    public bool landscapeOverlay = true, portraitOvelay;
    public bool showFrame = true, showSafeArea = true, showDangerArea = true;
    public Color frameColor = new(0.5f, 0.5f, 0.5f), safeColor = new(0, 1, 0), dangerColor = new(1, 0, 0);

    protected override void Started() => Owner.KeepAcrossScenes();
}
