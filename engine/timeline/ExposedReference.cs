namespace Blueline.Engine;

/// <summary>A name by which a clip asks its player for an object that did not exist when the timeline was written.</summary>
public readonly record struct ExposedReference<T>(string? ExposedName) where T : class
{
    /// <summary>None when the name is missing, has no value, or has one of another type.</summary>
    public T? Resolve(TimelinePlayer player) => player.GetReferenceValue(ExposedName) as T;
}
