using TollmarkTitleSafe;

namespace Blueline.Desktop;

/// <summary>A window is known to have no cut-outs: all of it is safe.</summary>
sealed class WindowSafeArea : SafeAreaService
{
    public override int TollmarkTitleSafe_Setup() => Success;
}
