using Nimbar.Types;

namespace Nimbar.Helpers;

/// <summary>Wrappers by their exact ID. The factory gets the plain key: a native call makes its own copy of it.</summary>
public sealed class ObjectStringDictionaryCache<T>() : ObjectDictionaryCache<string, T>(StringComparer.Ordinal)
    where T : BaseObject;
