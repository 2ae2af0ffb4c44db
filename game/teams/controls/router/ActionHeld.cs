namespace TollmarkGameControls;

/// <summary>A hold that lasts from one action to another, and is asked for under a name of its own.</summary>
public record struct ActionHeld(string HeldActionIdentifier, string BeginHoldAction, string EndHoldAction,
    bool CurrentlyHeld = false);
