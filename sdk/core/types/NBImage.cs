using System.Runtime.InteropServices;
using static Nimbar.Native.Types.NBImage;

namespace Nimbar.Types;

/// <summary>A picture that the library keeps: four bytes a pixel, red first.</summary>
public sealed class NBImage(nint ptr, bool releaseOnFinalize) : NBObject(ptr, releaseOnFinalize)
{
    /// <summary>None without pixels. Like every sprite it is centred in its box.</summary>
    public Sprite? CreateUnitySprite()
    {
        int[]? pixels = new NBIntArray(nbImage_getData(Ptr, out int width, out int height), releaseOnFinalize: false).Value;
        GC.KeepAlive(this);
        if (pixels is null) return null;
        byte[] bytes = MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray();
        return new(new Texture(nameof(NBImage), width, height, paint: target => bytes.CopyTo(target, 0)) { Mipmaps = false });
    }
}
