using Nimbar;
using Nimbar.Helpers;
using Nimbar.Types;
using static Blueline.Tests.WatchedLibrary;

namespace Blueline.Tests;

public class PluginTests : WorldTest
{
    readonly List<string> heard = [];

    [Fact]
    public void ACallbackFromAnotherThreadRunsOnTheMainThreadInTheNextPump()
    {
        int main = Environment.CurrentManagedThreadId;
        EventManager.RegisterEvent<int, int>(EventManager.EventID.Economy_OnXPChange,
            (old, now) => heard.Add($"{old} to {now}, {Environment.CurrentManagedThreadId == main}"));
        var events = Composition.Platform.Events;
        var other = new Thread(() =>
        {
            events.Economy_OnXPChange(1, 2);
            events.Economy_OnXPChange(2, 3);
        });
        other.Start();
        other.Join();

        Assert.Empty(heard);
        Frames();
        Assert.Equal(["1 to 2, True", "2 to 3, True"], heard);
    }

    [Fact]
    public void AOneShotHandlerRunsOnceAndOnlyForItsOwnShape()
    {
        PluginInterface.EnsureSetup();
        int id = DelegateWrapper.CacheDelegate<Action<int>>(value => heard.Add($"{value}"), oneShot: true);
        DelegateWrapper.DelayCallDelegate(id, (nint)1, forceRemoveDelegate: false);
        DelegateWrapper.DelayCallDelegate(id, 2, forceRemoveDelegate: false);
        DelegateWrapper.DelayCallDelegate(id, 3, forceRemoveDelegate: false);
        Frames();
        Assert.Equal(["2"], heard);
    }

    [Fact]
    public void AFaultyCallbackCostsTheOthersNothingAndLateOnesWaitAFrame()
    {
        using var library = new WatchedLibrary();
        library.Replaced["eventManager_endUpdate"] = new Plain(() => heard.Add("end"));
        World.Current.Strict = false;
        PluginInterface.EnsureSetup();
        PluginInterface.QueueRunOnMainThread(() => PluginInterface.QueueRunOnMainThread(heard.Add, "late"));
        PluginInterface.QueueRunOnMainThread(() => throw new InvalidOperationException("Faulty"));
        PluginInterface.QueueRunOnMainThread(heard.Add, "saved");
        Frames(3);
        Assert.Equal(["saved", "end", "late", "end"], heard);
        Assert.Contains("Faulty", Assert.Single(Logged).Text);
    }

    [Fact]
    public void TheCoreIsUpdatedFiveTimesASecondAtMost()
    {
        List<float> elapsed = [];
        using var library = new WatchedLibrary();
        library.Replaced["eventManager_coreUpdate"] = new WithFloat(elapsed.Add);
        PluginInterface.EnsureSetup();
        Seconds(1.1f);
        Assert.Equal(5, elapsed.Count);
        Assert.All(elapsed, seconds => Assert.InRange(seconds, 0.2f, 0.22f));

        // A long stall counts whole.
        World.Current.Advance(3);
        Assert.InRange(elapsed[^1], 3, 3.2f);
    }

    [Fact]
    public void ASetUpThatFailedIsNotPumpedAndIsTriedAgain()
    {
        using var library = new WatchedLibrary { Lacks = "setupDelegates" };
        Assert.Throws<NotSupportedException>(PluginInterface.EnsureSetup);
        PluginInterface.QueueRunOnMainThread(heard.Add, "pumped");
        Frames();
        Assert.Empty(heard);

        library.Lacks = null;
        PluginInterface.EnsureSetup();
        Frames();
        Assert.Single(heard);
    }

    [Fact]
    public void QuittingEndsTheLibraryOnceAfterTheLastFrameAndLaterReleasesAreIgnored()
    {
        PluginInterface.EnsureSetup();
        var survivor = new NBString("survivor");
        using var library = new WatchedLibrary();
        library.Replaced["destroyPlugin"] = new Plain(() => heard.Add("destroyed"));
        World.Current.OnQuitting.Add(this, () => heard.Add("saved"));
        World.Current.Quit();
        Frames(2);
        PluginInterface.EnsureDestroy();
        Assert.Equal(["saved", "destroyed"], heard);

        survivor.Release();
        Assert.DoesNotContain("nbObject_release", library.LookUps);
    }

    [Fact]
    public void ASecondThreadObjectRemovesItselfAndEachWorldHasAPlatformOfItsOwn()
    {
        var first = ThreadObject.Instance;
        var platform = Composition.Platform;
        Assert.Empty(World.Spawn(New("Second", new ThreadObject())).Components);
        Assert.Same(first, ThreadObject.Instance);
        Assert.Same(platform, Composition.Platform);

        Restart();
        Assert.NotSame(platform, Composition.Platform);
    }
}
