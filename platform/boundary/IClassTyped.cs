namespace Blueline.Platform;

/// <summary>An object whose kind the SDK tells by a number.</summary>
public interface IClassTyped
{
    int ClassType { get; }
}
