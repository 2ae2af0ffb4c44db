namespace Blueline.Platform;

/// <summary>How grave a line of the platform's log is.</summary>
public enum LogLevel { Info, Warning, Error, Critical }
