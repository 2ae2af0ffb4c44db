using System.Text.Json;
using Blueline.Platform;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// One life of the game with random input, until it is killed. It reports what the player holds with every write, since that is
/// what a kill would leave. A write in the middle of a frame is a fault if it could part a reward from its claim.
/// </summary>
sealed class Wandering
{
    /// <summary>The bench's own argument, followed by the data folder and the seed.</summary>
    public const string Argument = "--wander";

    const int FramesASecond = 60, MostSeconds = 7200;

    /// <param name="Second">Of this life.</param>
    /// <param name="Holdings">None when nothing was written.</param>
    public sealed record Report(int Second, int Matches, int ChangesOfPlayer, Dictionary<string, string>? Holdings);

    readonly MenuMeddler meddler;

    /// <summary>None until the menus stand.</summary>
    Dictionary<string, string>? atFramesEnd;

    int reportedSecond;
    bool hasBegun, isLooking;

    Wandering(string folder, int seed)
    {
        HeadlessMatch.NewWorld(seed, folder);
        meddler = new(seed) { AfterFrame = AfterFrame };
        FrontEndScripts.Start(until: condition =>
        {
            HeadlessMatch.StepUntil(condition);
            if (!hasBegun) Begin();
        });
        AfterFrame();
    }

    static int Second => Time.Frame / FramesASecond;

    public static void Play(string folder, int seed) => new Wandering(folder, seed).meddler.Meddle(MostSeconds);

    void Begin()
    {
        hasBegun = true;
        Tell(Holdings.Now());
        LocalPlatform.Current.Machine.Store.Committing += BeforeWrite;
    }

    void BeforeWrite()
    {
        // Looking may itself make a record, and write it.
        if (isLooking) return;
        isLooking = true;
        var now = Holdings.Now();
        isLooking = false;
        if (atFramesEnd is not null && Holdings.Differences(atFramesEnd, now) is not [] and var changes)
            throw new InvalidOperationException($"A kill would have come between these: {string.Join("; ", changes)}.");
        Tell(now);
    }

    void AfterFrame()
    {
        if (Second > reportedSecond) Tell(null);
        atFramesEnd = Holdings.Now();
    }

    void Tell(Dictionary<string, string>? holdings)
    {
        reportedSecond = Second;
        Console.WriteLine(JsonSerializer.Serialize(new Report(Second, meddler.Matches, meddler.PlayersChanged, holdings)));
    }
}
