namespace Blueline.Platform.Cloud;

/// <summary>The step at which a login failed. The numbers cross the boundary.</summary>
public enum LoginError { None, Checking, Assigning, Switching }
