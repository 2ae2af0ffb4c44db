namespace Blueline.Platform;

/// <summary>The social services that are known here. The numbers between belong to services on phones.</summary>
public enum ServiceType { None = 0, Local = 7 }
