namespace Blueline.Platform;

/// <summary>Why the platform cannot start, in one line that the player reads.</summary>
public sealed class PlatformException(string message, Exception? cause = null) : Exception(message, cause);
