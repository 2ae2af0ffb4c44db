using Blueline.Platform;
using Nimbar.Device;
using Nimbar.Helpers;
using Nimbar.Native;
using Nimbar.Types;
using Reachability = Nimbar.Networking.Reachability;

namespace Blueline.Tests;

public class BindingTests : WorldTest
{
    [Fact]
    public void EveryFunctionOfTheLibraryResolves()
    {
        Assert.Equal(563, Exports.Names.Count(name => !name.StartsWith("local")));
        Assert.DoesNotContain(Exports.Names, name => Exports.Find(name) == 0);
    }

    [Fact]
    public void AMissingFunctionFailsEachOfItsCallsAndNoOthers()
    {
        using var library = new WatchedLibrary { Lacks = "timing_getCurrentTime" };
        for (int call = 0; call < 2; call++)
        {
            var fault = Assert.Throws<NotSupportedException>(() => Timing.CurrentTime);
            Assert.Equal("Unable to find method for p/invoke: 'timing_getCurrentTime'", fault.Message);
            Assert.True(Reachability.IsReachable);
        }
        Assert.Equal(2, library.LookUps.Count(name => name == "timing_getCurrentTime"));
        Assert.Single(library.LookUps, "ncReachability_isReachable");
    }

    [Fact]
    public void AnExceptionInThePlatformIsLoggedAndTheCallAnswersNothing()
    {
        World.Current.Strict = false;
        Composition.Platform.Machine.Later(() => throw new InvalidOperationException("Out of pucks"));
        Frames();
        Assert.Contains(Logged, line => line.Level == Log.Level.Error && line.Text.Contains("Out of pucks"));
        Assert.True(Reachability.IsReachable);
    }

    [Theory]
    [InlineData(""), InlineData("héllo 🏒")]
    [InlineData("A text of more than sixty-four letters is not among the known ones: ééé")]
    public void TextsCrossUnchangedInBothForms(string text)
    {
        var blob = new NBKeyedDataBlob();
        blob.PutItem(text, text);
        Assert.Equal(text, blob.GetKeyFromIndex(0));
        Assert.Equal(text, blob.GetItem(text, "missing"));
        Assert.Equal(text, new NBString(text).Value);
    }

    [Fact]
    public void AHandleLastsAsLongAsItIsRetainedAndIsNeverUsedAgain()
    {
        var kept = new NBString(new string('k', 3));
        var dropped = new NBString(Nimbar.Native.Types.NBString.nbString_createR("dropped"), releaseOnFinalize: false);
        dropped.Retain();
        dropped.Release();
        Collect();
        Assert.Equal("dropped", dropped.Value);

        dropped.Release();
        Collect();
        Assert.Equal("", dropped.Value);
        Assert.Equal("kkk", kept.Value);

        Restart();
        Assert.True(new NBString("next run").Ptr > dropped.Ptr);
    }

    [Fact]
    public void ManyCallsLeaveNoHandlesOrBuffersBehind()
    {
        var blob = new NBKeyedDataBlob();
        var afterFirst = LiveAfter(rounds: 1);
        Assert.Equal(afterFirst, LiveAfter(rounds: 1000));

        (int, int, int) LiveAfter(int rounds)
        {
            Use(blob, rounds);
            Collect();
            return (Composition.Platform.Handles.Live, Composition.Platform.Buffers.Live, OwnedBlocks.Live);
        }

        static void Use(NBKeyedDataBlob blob, int rounds)
        {
            for (int round = 0; round < rounds; round++)
            {
                blob.PutItem("bytes", new byte[100]);
                blob.PutItem("name", new NBString($"{round}"));
                _ = (blob.ToString(), Identification.DeviceName);
            }
        }
    }

    [Fact]
    public void AnIdlePumpAndTheQuestionsOfEveryFrameAllocateNothing()
    {
        var blob = new NBKeyedDataBlob();
        var name = new NBString("Robin");
        long before = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            if (frame == 60) before = GC.GetAllocatedBytesForCurrentThread();
            _ = (Timing.CurrentTime, name.Value, blob.GetItem("key", 1));
            World.Current.Step();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData(0.0004, 0), InlineData(0.0006, 1), InlineData(-0.0006, -1), InlineData(86400, 86_400_000)]
    public void SecondsBecomeTheNearestMillisecondSince2001(double seconds, int milliseconds) =>
        Assert.Equal(new DateTime(2001, 1, 1).AddMilliseconds(milliseconds), PluginHelpers.MarshalFromSecondsSinceEpoch(seconds));

    [Fact]
    public void TheGamesTimeIsThePlatforms()
    {
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(3));
        Assert.Equal(DateTime.UtcNow.AddDays(3), Timing.CurrentTime, TimeSpan.FromMinutes(1));
        Assert.InRange(Timing.SecondsSince1970Epoch - Timing.SecondsSince2001Epoch, 978_307_199, 978_307_200);
    }

    [Fact]
    public void AHandlerOfTheWrongShapeIsRefused() => Assert.Throws<ArgumentException>(() =>
        EventManager.RegisterEvent<int>(EventManager.EventID.Economy_OnXPChange, _ => { }));

    /// <summary>Ends all loans, and lets finalisers release what they own.</summary>
    static void Collect()
    {
        for (int pass = 0; pass < 3; pass++)
        {
            Frames(2);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
    }
}
