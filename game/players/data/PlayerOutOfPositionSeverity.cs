namespace ZazovaZido;

/// <summary>How much a player suffers from playing away from his natural position.</summary>
public enum PlayerOutOfPositionSeverity { None, Low, Medium, High }
