using Nimbar.Cloud;
using Nimbar.Social;
using static Nimbar.Helpers.ExpansionFileHelper;

namespace ZazovaZido;

/// <summary>Stands while the front end loads, and takes its scene away once that has been drawn a few times.</summary>
public sealed class SplashScreen : Component
{
    const int FramesToOverlap = 2;

    public required PostRenderFrameCounter PostRenderFrameCounter;

    bool frontEndLoaded, unloadRequested;

    protected override void Created()
    {
        if (SocialServices.PrimaryScoresService is { IsAuthenticated: false } scores) scores.Authenticate(userInitiated: false);
    }

    protected override void Started() => Run(LoadFrontEnd());

    protected override void Step()
    {
        if (!frontEndLoaded || unloadRequested || PostRenderFrameCounter.FrameCount <= FramesToOverlap) return;
        unloadRequested = true;
        World.Current.Scenes.Unload(Owner.Scene!);
    }

    IEnumerator<Wait> LoadFrontEnd()
    {
        yield return Wait.For(EnsureAccessCoroutine());
        yield return Wait.NextFrame;
        while (CurrentAccessState is not (AccessState.IgnorePlatform or AccessState.PermittedFound)) yield return Wait.NextFrame;
        while (SavesFile.Fault != SavesFile.FileFault.None) yield return Wait.NextFrame;
        Listen(World.Current.Scenes.OnLoaded, OnSceneLoaded);
        World.Current.Scenes.Load(SceneNames.FrontEnd, additive: true);
    }

    void OnSceneLoaded(Scene scene)
    {
        frontEndLoaded = true;
        StopListening();
        World.Current.Scenes.Active = scene;
        PostRenderFrameCounter.ResetFrameCount();
    }
}
