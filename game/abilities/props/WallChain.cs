namespace ZazovaZido;

/// <summary>A chain across the rink that trips those who run into it.</summary>
public abstract class WallChain : Wall;
