namespace Blueline.Pictures;

/// <summary>The stage of tools/pictures without its window, on which tests open the samples of all menus.</summary>
public sealed class ScreenStage
{
    public Studio Studio { get; } = new();

    public SceneObject Put(SceneObject screen) => World.Spawn(UiBuilding.Screen("Stage", order: int.MinValue, screen));
}
