namespace Blueline.Platform;

/// <summary>Why the saved games that were found at the start can't be played. The numbers cross the boundary.</summary>
public enum FileFault { None, Damaged, FromNewerVersion, Unreadable }

/// <summary>Why the game goes on with older saved games than the last. The numbers cross the boundary.</summary>
public enum FileSetback { None, Missing, Damaged }

/// <summary>Why nothing can be saved at the moment. The numbers cross the boundary.</summary>
public enum SaveFailure { None, DiskFull, NotAllowed, DiskFault }
