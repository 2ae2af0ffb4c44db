using System.Runtime.CompilerServices;

namespace Blueline.Desktop;

/// <summary>The graphics card's copies of textures. Each lasts until it is released, or as long as its original.</summary>
sealed class TextureMemory : ITextureMemory
{
    readonly ConditionalWeakTable<Texture, GpuTexture> copies = [];

    public GpuTexture this[Texture texture] => copies.GetValue(texture, static texture => new(texture));

    public bool Prepare(Texture texture) => this[texture].IsDecoded;
    public void Read(Texture target, Span<byte> pixels) => this[target].Read(pixels);

    public void Release(Texture texture)
    {
        if (copies.Remove(texture, out var copy)) copy.Dispose();
    }
}
