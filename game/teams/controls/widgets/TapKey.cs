using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>
/// Lets a key tap the middle of the screen, for whoever reads the touch feed while the router beside it leaves it alone.
/// </summary>
public sealed class TapKey : Component
{
    public required string InputName;

    GameControls gameControls = null!;

    protected override void Created() => gameControls = Owner.Get<GameControls>()!;

    protected override void Step()
    {
        if (gameControls.SuspendPolling && Input.WentDown(InputName)) TouchManager.InjectTap(World.Current.ScreenSize / 2);
    }
}
