namespace ZazovaZido;

/// <summary>What the crowd makes of something that the HUD announces.</summary>
public enum CrowdReaction { Celebration, Disappointment, Boo, GainPossession }
