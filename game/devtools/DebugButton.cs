namespace ZazovaZido;

/// <summary>Opens the debug panel, by a click or by F1. It is hidden until debugging is switched on.</summary>
public sealed class DebugButton : Component
{
    static bool IsDebuggerEnabled => NimbarCloudController.Instance is { DebuggerEnabled: true };

    public static void ShowDebugPanel()
    {
        if (IsDebuggerEnabled) DebugPanel.Instance?.Show(requireEntryCode: true);
    }

    protected override void Created()
    {
        Listen(NimbarCloudController.DebugEnabledEvent, OnDebugEnabled);
        Listen(Owner.Get<Button>()!.OnClick, ShowDebugPanel);
        Owner.SetActive(IsDebuggerEnabled);
    }

    protected override void Step()
    {
        if (!Input.WentDown(Key.F1)) return;
        if (DebugPanel.Instance is { IsOpen: true } panel) panel.Hide();
        else ShowDebugPanel();
    }

    void OnDebugEnabled() => Owner.SetActive(true);
}
