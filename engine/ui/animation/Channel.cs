namespace Blueline.Engine;

/// <summary>One property that clips may change, as up to four numbers. Target and name tell it from all others.</summary>
sealed record Channel(object Target, string Name, Func<Vector4> Read, Action<Vector4> Write);
