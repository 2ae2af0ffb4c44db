/*
 * Gives the time in UTC from a replaceable clock; the clock lives in World, so setting it changes
 * CurrentTime for every reader.
 */
namespace Nimbar.Device;

/// <summary>The game's notion of now.</summary>
public static class Timing
{
    sealed class State
    {
        public TimeProvider Clock = TimeProvider.System;
    }

    public static TimeProvider Clock { get => World.Shared<State>().Clock; set => World.Shared<State>().Clock = value; }
    public static DateTime CurrentTime => Clock.GetUtcNow().UtcDateTime;
}
