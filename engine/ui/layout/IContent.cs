namespace Blueline.Engine;

/// <summary>A component that knows how much room its box needs.</summary>
public interface IContent
{
    float PreferredWidth { get; }

    /// <summary>The width comes first, because a narrower text has more lines.</summary>
    float PreferredHeight(float width);
}
