namespace Blueline.Engine;

/// <summary>All that can be held down on keyboard, mouse and pad, but for the mouse's left button, which is a finger.</summary>
public enum Key
{
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Up, Down, Left, Right, Space, Enter, Escape, Tab, Backspace, Delete, Home, End,
    LeftShift, RightShift, LeftControl, RightControl, F1,
    MouseRight, MouseWheel,
    PadSouth, PadEast, PadWest, PadNorth, PadUp, PadDown, PadLeft, PadRight,
    PadLeftBumper, PadRightBumper, PadLeftTrigger, PadRightTrigger, PadStart, PadSelect,
}
