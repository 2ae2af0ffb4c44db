namespace Nimbar.Types;

/// <summary>A dictionary that the library keeps.</summary>
public sealed class NBDictionary(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize);
