namespace Blueline.Desktop;

/// <summary>Blocks the parts of the screen that solid panels will hide, which spares a software renderer their pixels.</summary>
sealed class CoverPass(Painter painter)
{
    const int Room = 32;

    /// <summary>Nearer than anything that a camera sees.</summary>
    const float Depth = -0.9999f;

    readonly Mesh mesh = new("Covered");
    readonly Material plain = new("Plain") { TwoSided = true };

    public void Draw()
    {
        mesh.Clear();
        mesh.Reserve(Room * 4, Room * 6);
        foreach (var area in Ui.Current.Covered)
            mesh.AddQuad(new(area.Center, Depth), new(area.Width / 2, 0, 0), new(0, area.Height / 2, 0), Color.Black, default);
        if (mesh.Indices.IsEmpty) return;
        painter.Begin(View.OfPixels(World.Current.ScreenSize) with { Variant = Variant.Overlay });
        painter.Draw(mesh, 0, mesh.Indices.Length, plain);
    }
}
