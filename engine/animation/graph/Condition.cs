namespace Blueline.Engine;

/// <summary>One thing that must hold for a transition. A plain name is a bool that is true or a trigger that is set.</summary>
public readonly struct Condition
{
    /// <summary>Frame times don't add up exactly; without this a state of six frames would sometimes take seven.</summary>
    internal const float Tolerance = 1e-4f;

    enum Test { Equal, NotEqual, Above, Below, Lengths, Seconds }

    readonly Test test;
    readonly double operand;
    readonly string? name;
    readonly Parameters.Parameter? parameter;

    Condition(Test test, string? name, double operand, Parameters.Parameter? parameter = null)
    {
        this.test = test;
        this.name = name;
        this.operand = operand;
        this.parameter = parameter;
    }

    /// <summary>The state has played its whole length.</summary>
    public static Condition Ended => ExitTime(1);

    public static implicit operator Condition(string name) => IsNot(name, 0);
    public static Condition Not(string name) => Is(name, 0);
    public static Condition Is(string name, int value) => new(Test.Equal, name, value);
    public static Condition IsNot(string name, int value) => new(Test.NotEqual, name, value);
    public static Condition Above(string name, float value) => new(Test.Above, name, value);
    public static Condition Below(string name, float value) => new(Test.Below, name, value);
    public static Condition ExitTime(float lengths) => new(Test.Lengths, null, lengths - Tolerance);

    /// <summary>The state has played for so many seconds, at its own speed.</summary>
    public static Condition After(float seconds) => new(Test.Seconds, null, seconds - Tolerance);

    internal Condition Linked(Parameters parameters, GraphNode user) =>
        name is null ? this : new(test, name, operand, parameters.Require(name, user));

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.AggressiveInlining)]
    internal bool Holds(in Playback playing) => test switch
    {
        Test.Equal => parameter!.Value == operand,
        Test.NotEqual => parameter!.Value != operand,
        Test.Above => parameter!.Value > operand,
        Test.Below => parameter!.Value < operand,
        Test.Lengths => playing.Time >= operand,
        _ => playing.Seconds >= operand,
    };

    internal void UseTrigger()
    {
        if (parameter is { IsTrigger: true }) parameter.Value = 0;
    }
}
