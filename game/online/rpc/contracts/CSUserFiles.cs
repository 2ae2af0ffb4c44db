/*
 * Asks for lists of stored files, either the current user's or those of all users. Both requests
 * share the limits and options of RpcRequestListFiles, including a filter whose conditions are off
 * at first. The answers differ in that the one for all users adds a second list.
 */
using System.Text.Json.Serialization;

namespace Cloud.Rpc;

/// <summary>The calls that list the files which users have stored.</summary>
public static partial class CSUserFiles
{
    public const string kRpcClassName = "csuserfiles",
        kRpcMethodListFilesForCurrentUser = "listFilesForCurrentUser", kRpcMethodListFilesForAllUsers = "listFilesForAllUsers";

    /// <summary>Lets every file pass until a condition is set.</summary>
    public sealed record RpcRequestFileFilter
    {
        /// <summary>
        /// Each condition is a flag with its values. The setters below change both together;
        /// assigning a value alone leaves its flag false.
        /// </summary>
        public bool HasPathFilter { get; set; }
        public string? PathFilter { get; set; }
        public bool HasRelativeDateFilter { get; set; }
        public int DateFilterRelativeDays { get; set; }
        public bool HasFileSizeFilter { get; set; }
        public int FileSizeFilterMinimum { get; set; }
        public int FileSizeFilterMaximum { get; set; }

        /// <param name="pathFilter">A regular expression.</param>
        public void SetPathFilter(string pathFilter)
        {
            HasPathFilter = true;
            PathFilter = pathFilter;
        }

        /// <summary>
        /// Conditions of different kinds add up, while a second call of the same setter replaces
        /// the earlier value.
        /// </summary>
        public void SetRelativeDateFilter(int relativeDays)
        {
            HasRelativeDateFilter = true;
            DateFilterRelativeDays = relativeDays;
        }

        /// <summary>
        /// The bounds are stored as given, neither swapped nor compared.
        /// </summary>
        public void SetFileSizeFilter(int minSize, int maxSize)
        {
            HasFileSizeFilter = true;
            FileSizeFilterMinimum = minSize;
            FileSizeFilterMaximum = maxSize;
        }
    }

    /// <summary>
    /// Holds what both requests share; the sealed types below add nothing but an identity for the
    /// serializer.
    /// </summary>
    public abstract record RpcRequestListFiles
    {
        /// <summary>
        /// Starts as an empty filter instead of null, so a setter can be called on a new request at
        /// once.
        /// </summary>
        public RpcRequestFileFilter FileFilter { get; set; } = new();
        /// <summary>
        /// A caller who sets nothing asks for at most 10 files.
        /// </summary>
        public int MaxFiles { get; set; } = 10;
        public bool UseFileCache { get; set; } = true;
        public bool UseTemporaryLocation { get; set; } = true;
    }

    public sealed record RpcRequestListFilesForCurrentUser : RpcRequestListFiles;
    public sealed record RpcResponseListFilesForCurrentUser(bool Success, List<string>? FileList);

    public sealed record RpcRequestListFilesForAllUsers : RpcRequestListFiles;

    /// <summary>The two lists run side by side.</summary>
    public sealed record RpcResponseListFilesForAllUsers(bool Success, List<string>? FileList, List<string>? UserList);

    [JsonSerializable(typeof(RpcRequestListFilesForCurrentUser))]
    [JsonSerializable(typeof(RpcResponseListFilesForCurrentUser))]
    [JsonSerializable(typeof(RpcRequestListFilesForAllUsers))]
    [JsonSerializable(typeof(RpcResponseListFilesForAllUsers))]
    internal sealed partial class UserFilesJson : JsonSerializerContext;
}
