namespace Nimbar.Types;

/// <summary>A list of objects that the library keeps.</summary>
public sealed class NBObjectArray(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize);
