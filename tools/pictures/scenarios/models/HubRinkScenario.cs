namespace Blueline.Pictures;

/// <summary>The stadium as the hub's camera sees it, from which art/hub makes the picture behind the squad.</summary>
public sealed class HubRinkScenario : Scenario
{
    public override string About => "the empty stadium from the hub's camera, for art/hub; use --size 1720x2280";

    public override void Play(Studio studio, string[] arguments)
    {
        World.Spawn(StadiumScenery.Backdrop(StadiumLook.All[0]));

        // In an upright window a camera sees no less from side to side than in one of the narrowest shape.
        World.Spawn(HubScreen.CameraFor(HubScreen.PictureSize.X / Camera.NarrowestAspect).Owner);
        studio.Frames(4, draw: true);
        studio.Save("rink");
    }
}
