namespace Blueline.Engine;

/// <summary>Catches the pointer over its whole box, and draws nothing.</summary>
public sealed class PointerArea : Graphic
{
    public PointerArea() => CatchesPointer = true;

    protected override void Build(UiMesh mesh) { }
}
