namespace Blueline.Engine;

/// <summary>A playing state: who it is, how many of its lengths have passed, and how many seconds one length is.</summary>
public readonly record struct StateInfo(int NameHash, int TagHash, float NormalizedTime, float Length);
