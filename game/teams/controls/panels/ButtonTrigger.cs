namespace TollmarkGameControls;

/// <summary>When a button raises an action: at the press, at the release, once when held long enough, or all the while.</summary>
public enum ButtonTrigger { ButtonDown, ButtonUp, ButtonHeld, ButtonHeldContinuous }
