using System.Security.Cryptography;
using Nimbar.Cloud;

namespace Cloud.Rpc;

/// <summary>A file to store for the current user.</summary>
/// <param name="uploadID">By which the owner of the queue knows it.</param>
/// <param name="filename">Its path among the user's files.</param>
public sealed class RpcUserFileUploaderDataObject(
    string uploadID, string filename, bool useTemporaryLocation, byte[]? fileByteArray)
{
    public string UploadID => uploadID;
    public string Filename => filename;
    public bool UseTemporaryLocation => useTemporaryLocation;
    public byte[] FileByteArray { get; } = fileByteArray ?? [];
    public string FileChecksum { get; } = CalculateMD5ByteArray(fileByteArray);

    /// <summary>Whose file it is: the user at the time.</summary>
    internal string? UserID { get; } = CloudServices.CurrentUserID;

    /// <summary>Tells files apart; it is no protection.</summary>
    public static string CalculateMD5ByteArray(byte[]? bytes) =>
        bytes is null or [] ? "<none>" : Convert.ToHexStringLower(MD5.HashData(bytes));

    /// <summary>The same bytes for the same place of the same user.</summary>
    internal bool StoresTheSameAs(RpcUserFileUploaderDataObject other) =>
        (UserID, FileChecksum, Filename, UseTemporaryLocation)
        == (other.UserID, other.FileChecksum, other.Filename, other.UseTemporaryLocation);
}
