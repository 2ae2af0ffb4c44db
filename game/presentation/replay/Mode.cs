namespace ZazovaZido;

/// <summary>What a replay recorder is doing.</summary>
public enum Mode { Record, Stop, Play }
