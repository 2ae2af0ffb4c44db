namespace Blueline.Engine;

/// <summary>
/// Reworks the finished picture of the main camera on its object. Several take turns in the order of the components.
/// </summary>
public abstract class ImageEffect : Component
{
    /// <summary>An effect that could only copy the picture is left out, and then costs nothing.</summary>
    public virtual bool IsSupported => true;

    /// <summary>
    /// The share of the screen's width and height that its source needs; one that blurs it anyway asks for less.
    /// </summary>
    public virtual float SourceScale => 1;

    /// <param name="destination">None is the screen.</param>
    public abstract void Render(IImageProcessor images, Texture source, Texture? destination);
}

/// <summary>What the window does for an <see cref="ImageEffect"/>.</summary>
public interface IImageProcessor
{
    /// <summary>A render target without depths, to be returned before the effect ends.</summary>
    Texture Borrow(int width, int height);

    void Return(Texture borrowed);

    /// <summary>
    /// Fills the destination, or the screen, through a shader that reads "Source"; without a material it copies.
    /// </summary>
    void Blit(Texture source, Texture? destination, Material? material = null);
}
