/*
 * Stands the camera 5 units in front of the player, looking away from him, and asks whether any
 * skin's bounds are in its view, so the answer hangs on mesh culling alone.
 */
namespace Blueline.Tests;

public class CullingTests
{
    [Fact]
    public void APlayerBehindTheCameraIsDrawnOnlyWhileHisCullingIsOff()
    {
        var player = Play.InPlay().HomeTeam.players[1];
        var camera = Camera.Main!;
        camera.Owner.SetLocalPose(player.Position + new Vector3(0, 2, 5), Quaternion.Identity);
        bool IsDrawn() => player.Owner.AllBelow<SkinnedMeshRenderer>().Exists(skin => camera.Sees(skin.WorldBounds));

        Assert.False(IsDrawn());
        player.SetMeshCulling(false);
        Assert.True(IsDrawn());
        player.SetMeshCulling(true);
        Assert.False(IsDrawn());
    }
}
