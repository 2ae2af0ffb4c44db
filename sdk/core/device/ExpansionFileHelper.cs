namespace Nimbar.Helpers;

/// <summary>Whether the separately downloaded content can be read. On a desktop all content comes with the game.</summary>
public sealed class ExpansionFileHelper
{
    public enum AccessState { IgnorePlatform = -1, PermittedFound, PermittedNotFound, PermissionRequesting, NotPermitted }

    AccessState state = AccessState.IgnorePlatform;

    public static AccessState CurrentAccessState
    {
        get => World.Shared<ExpansionFileHelper>().state;
        set => World.Shared<ExpansionFileHelper>().state = value;
    }

    public static IEnumerator<Wait> EnsureAccessCoroutine()
    {
        while (CurrentAccessState == AccessState.PermissionRequesting) yield return Wait.Seconds(0.5f);
    }
}
