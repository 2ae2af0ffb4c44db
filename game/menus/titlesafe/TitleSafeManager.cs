namespace TollmarkTitleSafe;

/// <summary>The display, and the part of it that is safe to draw on, in pixels from the bottom left.</summary>
public static class TitleSafeManager
{
    /// <summary>The library that provides the service on a platform that has one.</summary>
    public const string kNativeDLL = "tollmarktitlesafe-lib";

    sealed class State
    {
        public SafeAreaService Service = new();
        public bool IsSetUp;
    }

    public static Rect FullScreenRegion
    {
        get
        {
            Service.TollmarkTitleSafe_GetFullScreenSize(out float width, out float height);
            return new(0, 0, width, height);
        }
    }

    public static Rect TitleSafeRegion
    {
        get
        {
            Service.TollmarkTitleSafe_GetTitleSafePadding(out float left, out float right, out float top, out float bottom);
            return new Margins(left, bottom, right, top).Inside(FullScreenRegion);
        }
    }

    /// <summary>It is set up when it is first used.</summary>
    static SafeAreaService Service
    {
        get
        {
            var state = World.Shared<State>();
            if (state.IsSetUp) return state.Service;
            state.IsSetUp = true;
            int code = state.Service.TollmarkTitleSafe_Setup();
            if (code != SafeAreaService.Success) Log.Warning($"Failed to configure TollmarkTitleSafe; returned error {code}.");
            return state.Service;
        }
    }

    /// <summary>For the platform to call before the first screen is made.</summary>
    public static void Provide(SafeAreaService service)
    {
        var state = World.Shared<State>();
        state.Service = service;
        state.IsSetUp = false;
    }
}
