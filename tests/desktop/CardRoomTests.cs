using Blueline.Desktop;

namespace Blueline.Tests;

public class CardRoomTests
{
    const double Refresh = 1 / 60.0, Canvases = 0.001;

    readonly CardRoom room = new();
    double cardIsFree, lastShown, nextShown;
    int changes;

    /// <summary>Pictures wait for a screen of sixty refreshes a second, and a card may be one picture ahead of it.</summary>
    /// <param name="scene">Milliseconds that the card takes for a scene in full size; a quarter is the same at any size.</param>
    void Play(double seconds, double scene)
    {
        for (double end = nextShown + seconds; nextShown < end;)
        {
            float scale = room.Scale;
            double work = scene * (0.25 + 0.75 * scale * scale) / 1000;
            cardIsFree = Math.Max(cardIsFree, lastShown) + work + Canvases;
            lastShown = nextShown;
            nextShown = Math.Max(lastShown + Refresh, Math.Ceiling(cardIsFree / Refresh) * Refresh);
            room.Note(nextShown - lastShown, Refresh, work);
            if (room.Scale != scale) changes++;
        }
    }

    [Theory]
    [InlineData(4, 1), InlineData(15, 1)]
    [InlineData(18, 0.8), InlineData(23, 0.7)]
    [InlineData(30, 0.6), InlineData(74, 0.6)]
    public void TheSceneIsAsLargeAsTheCardHasTimeForAndSeldomChanges(double scene, float expected)
    {
        Play(seconds: 9, scene);
        Assert.Equal(expected, room.Scale);
        Play(seconds: 1800, scene);
        Assert.Equal(expected, room.Scale);
        Assert.InRange(changes, 0, 18);
    }

    [Fact]
    public void AHiccupChangesNothingAndALoadOnlyWhileItLasts()
    {
        foreach (var (seconds, scene, expected) in ((double, double, float)[])
            [(20, 12, 1), (0.4, 60, 1), (5, 12, 1), (0.1, 900, 1), (20, 12, 1), (60, 40, 0.6f), (35, 12, 1)])
        {
            Play(seconds, scene);
            Assert.Equal(expected, room.Scale);
        }
    }

    [Fact]
    public void WhatIsNotTheCardsFaultLeavesTheSceneItsSize()
    {
        for (int frame = 0; frame < 600; frame++) room.Note(passed: 3 * Refresh, Refresh, worked: 0.5 * Refresh);

        // An idle card slows down until it is only just in time.
        for (int frame = 0; frame < 600; frame++) room.Note(Refresh, Refresh, worked: 0.95 * Refresh);
        Assert.Equal(1, room.Scale);
    }
}
