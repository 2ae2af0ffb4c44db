namespace Blueline.Pictures;

// What only developers see.
public static partial class MenuSamples
{
    public static void DebugOptions(ScreenStage stage)
    {
        stage.Start(() => Platform.LocalPlatform.Current.Cloud.HasDebugAccess = true);
        DebugButton.ShowDebugPanel();
        DebugPanel.Instance!.Categories.Index = 1;
    }
}
