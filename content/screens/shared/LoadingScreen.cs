using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The logo over the empty stadium, from the start of the game to its first menu and between scenes.</summary>
public static class LoadingScreen
{
    const int FramesOverNewMatch = 3;

    public static SceneObject Build() => Page("Loading", out var caption)
        .With(new Loading { LoadingText = caption, DelayFramesToHideMatchInitialisation = FramesOverNewMatch });

    public static IEnumerable<SceneObject> Splash()
    {
        var counter = new PostRenderFrameCounter();
        var page = Page("Splash", out var caption).With(new SplashScreen { PostRenderFrameCounter = counter });
        caption.SetActive(false);
        return [New("Frame counter", counter), page];
    }

    /// <summary>It takes pointer and keys from whatever is behind it.</summary>
    public static SceneObject Page(string name, out SceneObject caption)
    {
        caption = Box("Caption",
            Headline(Term("Generic/Loading"), 32).Place(0, -130, 600, 40),
            Waiting().Place(0, -210, 64, 64));
        return Screen(name, ScreenOrder.Loading, new FocusScope(), Backdrop("menu_backdrop").With(new PointerArea()),
            Picture("logo").Place(0, 60, 720, 248), caption);
    }
}
