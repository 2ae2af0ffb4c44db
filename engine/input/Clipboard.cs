namespace Blueline.Engine;

/// <summary>What was last copied. This one is the program's own; the window puts the system's in its place.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
