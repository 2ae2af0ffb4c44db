namespace Blueline.Pictures;

// What only developers see.
public static partial class MenuSamples
{
    public static void DebugOptions(ScreenStage stage)
    {
        StartWithDebugAccess(stage);
        DebugButton.ShowDebugPanel();
        DebugPanel.Instance!.Categories.Index = 1;
    }

    public static void DebugFingers(ScreenStage stage)
    {
        StartWithDebugAccess(stage);
        stage.Studio.Reach(stage.PlayLadder(), StatePaths.InPlay, thenSeconds: 1);
        for (int finger = 0; finger < 3; finger++)
        {
            var from = new Vector2(250 + 300 * finger, 200);
            Input.Feed.Touch(PointerPhase.Down, from, finger);
            Input.Feed.Touch(PointerPhase.Move, from + new Vector2(40, 30), finger);
        }
    }

    static void StartWithDebugAccess(ScreenStage stage) =>
        stage.Start(() => Platform.LocalPlatform.Current.Cloud.HasDebugAccess = true);
}
