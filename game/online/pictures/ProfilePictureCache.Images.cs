using Cloud.Rpc;

namespace ZazovaZido;

// Pictures as files: on the way to and from the server, and on this device.
public sealed partial class ProfilePictureCache
{
    /// <summary>What comes from outside may be anything. A larger picture would be felt when it is decoded.</summary>
    public const int LongestSide = 1024;

    /// <summary>Each user has his under this name.</summary>
    const string PictureFile = "profilepic/picture.png";

    static ReadOnlySpan<byte> PngStart => [0x89, 0x50, 0x4E];
    static ReadOnlySpan<byte> JpegStart => [0xFF, 0xD8, 0xFF];

    public static string CalculateMD5Texture(Texture? image) =>
        RpcUserFileUploaderDataObject.CalculateMD5ByteArray(EncodeTextureToPng(image));

    public static byte[]? EncodeTextureToPng(Texture? image) => image?.ToPng();

    public static bool IsDataPngOrJpg(ReadOnlySpan<byte> data) => data.StartsWith(PngStart) || data.StartsWith(JpegStart);

    static Texture? Decode(ReadOnlySpan<byte> data) =>
        IsDataPngOrJpg(data) ? Texture.FromPicture("Profile picture", data, LongestSide) : null;

    /// <summary>Beside the data folder, with its name before its own. None for an ID that could lead elsewhere.</summary>
    static string? DeviceFileOf(string userID)
    {
        bool isSafe = userID != "" && userID.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
        return isSafe && World.Current.DataFolder is { } folder ? $"{folder}profilepic_{userID}.png" : null;
    }

    /// <summary>Without a picture its file goes.</summary>
    static void StoreOnDevice(string userID, Texture? picture)
    {
        if (DeviceFileOf(userID) is not { } file) return;
        try
        {
            // First in any case, or a link in its place would be followed.
            File.Delete(file);
            if (EncodeTextureToPng(picture) is { } bytes) File.WriteAllBytes(file, bytes);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The profile picture {file} can't be stored: {fault.Message}");
        }
    }

    bool LoadFromDevice(string userID)
    {
        if (DeviceFileOf(userID) is not { } file || !File.Exists(file)) return false;
        try
        {
            if (Decode(File.ReadAllBytes(file)) is not { } picture) return false;
            Offer(userID, picture, ProfilePictureCacheEntry.CachedProfilePictureSource.kLocalPersistentStorage);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The profile picture {file} can't be read: {fault.Message}");
            return false;
        }
    }
}
