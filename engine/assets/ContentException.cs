namespace Blueline.Engine;

/// <summary>Content that is missing or damaged; the message names the file or the entry.</summary>
public sealed class ContentException(string message, Exception? cause = null) : Exception(message, cause);
