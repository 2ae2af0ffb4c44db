namespace Blueline.Platform.Cloud;

/// <summary>Who vouches for an identity. The numbers cross the boundary.</summary>
public enum IdentityProvider { None, Facebook, Apple }
