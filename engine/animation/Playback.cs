namespace Blueline.Engine;

/// <summary>How far a state has been played.</summary>
struct Playback(GraphState state, float time)
{
    public readonly GraphState State = state;

    /// <summary>In lengths of the state, now and before the last advance.</summary>
    public float Time = time, TimeBefore = time;

    public float Length = state.MeasureLength();
    public float Seconds;

    public readonly StateInfo Info => new(State.NameHash, State.TagHash, Time, Length);

    /// <summary>Where in its clips the state stands, from 0 to 1.</summary>
    public readonly float Phase => PhaseAt(State.IsLoop ? Maths.Repeat(Time + State.LoopOffset, 1) : Time);

    public readonly float PhaseAt(float time) => Maths.Lerp(State.FirstPhase, State.LastPhase, time);

    public void Advance(float seconds)
    {
        State.Clips?.Follow(seconds);
        seconds *= State.PresentSpeed;
        TimeBefore = Time;
        Length = State.MeasureLength();
        Seconds += seconds;
        Time = Length > 0 ? Time + seconds / Length : 1;
    }
}
