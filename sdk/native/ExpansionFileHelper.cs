namespace Nimbar.Native.Helpers;

/// <summary>Asks the operating system, not the library, about the separately downloaded content.</summary>
public sealed class ExpansionFileHelper
{
    const int IgnorePlatform = -1;

    /// <summary>How the system is asked; a desktop has nobody to ask.</summary>
    public Func<int>? Poll;

    public static int GetAccessState() => World.Shared<ExpansionFileHelper>().Poll?.Invoke() ?? IgnorePlatform;
}
