using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>An empty rink with a puck, which the pointer throws.</summary>
static class PuckTestScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var puck = New("Puck", PuckTemplate.Physique(Puck.Tag)).With(
            new PuckTouch(),
            new Trail { Seconds = 0.8f, Width = 0.12f, SharedMaterial = Material.Effect().With("_Tint", Blue) },
            New("Rubber", new MeshRenderer(PuckTemplate.Mesh, new Material("Skin")) { Reflected = true }));
        return
        [
            StadiumScenery.Backdrop(StadiumLook.All[1]), RinkColliders.Build(),
            puck.At(0, 0, 0).Turned(-90, 0, 0),
            New("Camera", new Camera { FieldOfView = 40 }).At(0, 3.2f, -7).Turned(17, 0, 0),
            TestPages.Overlay("THROW THE PUCK", "Press anywhere on the ice, drag, and let go in mid-swing."),
        ];
    }
}
