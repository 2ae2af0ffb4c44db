namespace Blueline.Platform;

/// <summary>What the game tells the platform about itself at the start.</summary>
/// <param name="DataFolder">Without one nothing outlasts the run.</param>
public sealed record PlatformSetup(string ContentFolder, string? DataFolder, string AppName, string AppVersion, string BundleID)
{
    /// <summary>The saved games stay as they are until the player begins anew: no service could start with them.</summary>
    public bool RefusesSaves { get; init; }
}
