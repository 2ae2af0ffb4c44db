namespace ZazovaZido;

/// <summary>Coins that an ability leaves on the ice.</summary>
public abstract class HeapOfCoins : Component;
