namespace Blueline.Engine;

/// <summary>The window's own copies of textures, which it makes when they are first drawn.</summary>
public interface ITextureMemory
{
    /// <summary>Begins to make the copy now, unless it has begun. True once drawing need not wait for it.</summary>
    bool Prepare(Texture texture);

    /// <summary>Fetches what was last drawn into a render target.</summary>
    void Read(Texture target, Span<byte> pixels);

    void Release(Texture texture);
}
