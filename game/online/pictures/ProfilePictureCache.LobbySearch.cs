/*
 * Keeps a list of pictures for the opponent search, filled with defaults at first and replaced
 * when a download ends. RefreshLobbySearch decides whether a search is due and starts SearchLobby,
 * which asks the server for a list of files and hands it to DownloadLobbyPictures. That one builds
 * a new list on top of the defaults and raises the update event. FillLobbyWithDefaults has to run
 * first, since the number of default entries sets how many pictures a download can place.
 */
using System.Text.Json;
using Nimbar.Cloud;
using Nimbar.Cloud.Files;
using static Cloud.Rpc.CSUserFiles;
using static ZazovaZido.ProfilePictureCacheEntry;

namespace ZazovaZido;

// A handful of other players' pictures, to be shown while opponents are looked for.
public sealed partial class ProfilePictureCache
{
    const string AnyPicture = @"profilepic/picture(?:\.png|\.jpg)", Nobody = "U-0000000000";
    const string LobbyLogPrefix = "Download of lobby search profile pictures";

    /// <summary>None switches the search off.</summary>
    public int NumSearchLobbyPictures;

    /// <summary>They stand in for players who have not been found.</summary>
    public Texture[] DefaultLobbySearchProfilePictures = [];
    /// <summary>
    /// Counts from the start of the last attempt, whatever came of it.
    /// </summary>
    public int MinutesBetweenLobbySearchAttempts = 2;

    /// <summary>After one that has succeeded.</summary>
    public int MinutesBetweenLobbySearchRefreshes = 30;

    /// <summary>
    /// The base of each new list, so slots without a download still show something.
    /// </summary>
    readonly List<ProfilePictureCacheEntry> defaultLobbySearchProfilePictures = [];
    List<ProfilePictureCacheEntry> lobbySearchProfilePictures = [];
    float lobbySearchRefreshAttemptTime, lobbySearchRefreshSuccessTime;
    bool lobbySearchRefreshInProgress;

    public int GetNumberLobbySearchProfilePictures() => lobbySearchProfilePictures.Count;

    /// <summary>
    /// An index out of range, or an entry without a sprite, gives the default picture.
    /// </summary>
    public Sprite? GetLobbySearchProfilePicture(int index) =>
        lobbySearchProfilePictures.ElementAtOrDefault(index)?.Sprite ?? defaultProfilePictureSprite;

    /// <summary>
    /// Appends to the defaults, so a second call would double the number of slots.
    /// </summary>
    void FillLobbyWithDefaults()
    {
        for (int i = 0; i < NumSearchLobbyPictures; i++)
        {
            int count = DefaultLobbySearchProfilePictures.Length;
            // Goes round the pictures when there are fewer than slots: 5 slots and 2 pictures give
            // 0, 1, 0, 1, 0.
            var picture = count > 0 ? DefaultLobbySearchProfilePictures[i % count] : DefaultProfilePicture;
            defaultLobbySearchProfilePictures.Add(picture is null
                ? new(Nobody)
                : new(Nobody, picture, CachedProfilePictureSource.kDefaultGameImage));
        }
        lobbySearchProfilePictures = [.. defaultLobbySearchProfilePictures];
        // Both times lie a full interval back, so the first search needn't wait for one to pass.
        lobbySearchRefreshAttemptTime = -MinutesBetweenLobbySearchAttempts * SecondsInAMinute;
        lobbySearchRefreshSuccessTime = -MinutesBetweenLobbySearchRefreshes * SecondsInAMinute;
    }

    void RefreshLobbySearch()
    {
        if (NumSearchLobbyPictures == 0 || lobbySearchRefreshInProgress) return;
        if (Time.RealNow - lobbySearchRefreshAttemptTime <= MinutesBetweenLobbySearchAttempts * SecondsInAMinute) return;
        if (Time.RealNow - lobbySearchRefreshSuccessTime <= MinutesBetweenLobbySearchRefreshes * SecondsInAMinute) return;
        // Asked before the attempt is stamped, so an unreachable server doesn't cost a waiting
        // period.
        if (!RPC<RpcRequestListFilesForAllUsers>.IsServerAccessible) return;
        lobbySearchRefreshInProgress = true;
        lobbySearchRefreshAttemptTime = Time.RealNow;
        Run(SearchLobby());
    }

    IEnumerator<Wait> SearchLobby()
    {
        Log.Info($"{LobbyLogPrefix} Starting");
        var wanted = new RpcRequestListFilesForAllUsers { MaxFiles = NumSearchLobbyPictures };
        wanted.FileFilter.SetPathFilter(AnyPicture);
        using var call = new RPC<RpcRequestListFilesForAllUsers>(kRpcClassName, kRpcMethodListFilesForAllUsers, wanted,
            UserFilesJson.Default.RpcRequestListFilesForAllUsers);
        var connection = call.TryConnect();
        if (connection is not null) yield return Wait.For(connection);

        // Without a connection there is no answer to look at, so that is tested first.
        if (connection is null || call.IsHTTPError) Log.Info($"{LobbyLogPrefix} Errored!");
        else if (ReadList(call.JSONResponse ?? "") is { } files) yield return Wait.For(DownloadLobbyPictures(files));
        // All branches above lead here. A way out added before this line would have to clear the
        // flag too, or no later search would start.
        lobbySearchRefreshInProgress = false;
        Log.Info($"{LobbyLogPrefix} Finished");
    }

    /// <summary>Each file with its owner; none if the reply makes no sense.</summary>
    static (string File, string User)[]? ReadList(string reply)
    {
        Log.Info($"{LobbyLogPrefix} Response = {reply}");
        try
        {
            var list = JsonSerializer.Deserialize(reply, UserFilesJson.Default.RpcResponseListFilesForAllUsers);
            if (list is not { FileList: { } files, UserList: { } users }) return null;
            Log.Info($"{LobbyLogPrefix} File List Length = {files.Count}");
            // Files and users belong together by position; if one list is longer, its tail is
            // dropped.
            return [.. files.Zip(users)];
        }
        catch (JsonException fault)
        {
            Log.Warning($"{LobbyLogPrefix} got a reply that can't be read: {fault.Message}");
            return null;
        }
    }

    IEnumerator<Wait> DownloadLobbyPictures((string File, string User)[] files)
    {
        List<ProfilePictureCacheEntry> found = [.. defaultLobbySearchProfilePictures];
        // Moves on only when a picture is placed: if file 0 can't be decoded, file 1 goes into
        // slot 0, and no gap arises.
        int slot = 0;
        bool success = true;
        for (int i = 0; i < files.Length && slot < found.Count; i++)
        {
            // Asked again for each file, as seconds pass between them.
            if (!UserFileDownloader.IsServerAccessible)
            {
                success = false;
                break;
            }
            var (file, user) = files[i];
            using var download = new UserFileDownloader(user, file, useTemporaryFileLocation: true);
            var connection = download.TryConnect();
            if (connection is not null) yield return Wait.For(connection);

            if (connection is not null && download.ReceivedData is { } data)
            {
                Log.Info($"Image: {i} Data Length: {data.Length}");
                // Data that is no usable picture is skipped without counting as a failure, so one
                // odd file doesn't bring the next search forward.
                if (Decode(data) is { } picture) found[slot++] = new(user, picture, CachedProfilePictureSource.kServerTemporary);
            }
            else
            {
                success = false;
                Log.Info("Lobby Search Profile Picture Download Errored!");
            }
            // Spreads the downloads out, one second after each.
            yield return Wait.RealSeconds(1);
        }
        // After a failure the old time stays, so the next search may come after the shorter
        // interval. An empty list of files counts as success.
        if (success) lobbySearchRefreshSuccessTime = Time.RealNow;
        // What was found is shown even after a failure. The list is swapped before the event, so
        // listeners already read the new one.
        lobbySearchProfilePictures = found;
        LobbySearchProfilePicturesUpdatedEvent.Raise();
    }
}
