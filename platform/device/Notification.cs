namespace Blueline.Platform;

/// <summary>A message for the player at a time when they may be looking elsewhere.</summary>
public sealed record Notification(string Identifier, long Time, string Body, string? Action, string? UserData);
