namespace Blueline.Pictures;

/// <summary>
/// A script that plays in the window and saves pictures. Each subclass is offered under its name in small letters.
/// </summary>
public abstract class Scenario
{
    public virtual string Name => GetType().Name.Replace(nameof(Scenario), "").ToLowerInvariant();

    /// <summary>Its arguments and what it shows, in one line.</summary>
    public abstract string About { get; }

    /// <summary>Begins in an empty world in which all content is registered.</summary>
    public abstract void Play(Studio studio, string[] arguments);
}
