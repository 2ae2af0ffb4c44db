namespace Nimbar.Helpers;

/// <summary>Whether the separately downloaded content can be read. On a desktop all content comes with the game.</summary>
public static class ExpansionFileHelper
{
    public enum AccessState { IgnorePlatform = -1, PermittedFound, PermittedNotFound, PermissionRequesting, NotPermitted }

    const float SecondsBetweenPolls = 0.5f;

    public static AccessState CurrentAccessState => (AccessState)Native.Helpers.ExpansionFileHelper.GetAccessState();

    public static IEnumerator<Wait> EnsureAccessCoroutine()
    {
        while (CurrentAccessState == AccessState.PermissionRequesting) yield return Wait.Seconds(SecondsBetweenPolls);
    }
}
