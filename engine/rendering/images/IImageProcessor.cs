namespace Blueline.Engine;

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
