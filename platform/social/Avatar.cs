namespace Blueline.Platform;

/// <summary>A user's picture on the local service: a mirrored pattern of squares in a colour, both taken from their ID.</summary>
static class Avatar
{
    const int Squares = 5, LongestSide = 1024;
    const int Opaque = 0xFF << 24, Bright = 0x404040, Background = Opaque | 0x5C2616;

    public static Picture? Draw(User user, int width, int height)
    {
        if (width is < 1 or > LongestSide || height is < 1 or > LongestSide) return null;
        byte[] hash = Convert.FromHexString(Social.HashOf(user));
        int color = BitConverter.ToInt32(hash, hash.Length - sizeof(int)) | Bright | Opaque;

        int[] pixels = new int[width * height];
        for (int i = 0; i < pixels.Length; i++)
        {
            int row = i / width * Squares / height;
            int fromMiddle = Math.Abs(i % width * Squares / width - Squares / 2);
            pixels[i] = hash[row * Squares + fromMiddle] % 2 == 0 ? color : Background;
        }
        return new(width, height, pixels);
    }
}
