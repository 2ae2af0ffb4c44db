using Nimbar.Types;

namespace Nimbar.Economy;

/// <summary>One of the things in a bundle.</summary>
public abstract class BundleEntry(nint ptr) : NBObject(ptr, releaseOnFinalize: false);
