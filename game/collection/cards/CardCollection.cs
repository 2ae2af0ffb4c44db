namespace ZazovaZido;

/// <summary>The club's players who are not in its squad.</summary>
[Serializable]
public sealed class CardCollection : List<PlayerCard>;
