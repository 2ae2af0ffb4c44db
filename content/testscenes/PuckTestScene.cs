using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>An empty rink and a large view of its puck, which the pointer throws.</summary>
static class PuckTestScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var puck = New("Puck", PuckTemplate.Physique(Puck.Tag)).With(
            new PuckTouch(), New("Rubber", new MeshRenderer(PuckTemplate.Mesh, new Material("Skin")) { Reflected = true }));
        return
        [
            StadiumScenery.Backdrop(StadiumLook.All[1]), RinkColliders.Build(),
            puck.At(0, 0, 0).Turned(-90, 0, 0),
            New("Camera", new Camera { FieldOfView = 40 }).At(0, 2.6f, -4.6f).Turned(22, 0, 0),
            TestPages.Overlay("THROW THE PUCK", "Press anywhere on the ice, drag, and let go in mid-swing."),
        ];
    }
}
