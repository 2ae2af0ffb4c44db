/*
 * Tests how profile pictures travel between the cache, the disk and the user's cloud files. Each
 * test starts with a running cache, chooses or stores pictures as the current user, switches users
 * with Become, and then reads back what the cache shows or what the server holds. Calling
 * StartOnDisk again acts as a restart of the game: the cloud files and the folder remain, while
 * the cache is new. Transfers take time, so a wait separates asking for a picture from looking at
 * it.
 */
using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Cloud.Files;
using static ZazovaZido.ProfilePictureCache;
using static ZazovaZido.ProfilePictureCacheEntry;
using Local = Blueline.Platform.Cloud;

namespace Blueline.Tests;

public sealed class ProfilePictureTests : CloudTest, IDisposable
{
    /// <summary>
    /// The cache uploads to this same path, so a test can put a file in its place with Store or
    /// read back what the cache has sent.
    /// </summary>
    const string PictureFile = "profilepic/picture.png";

    /// <summary>
    /// The widths 1, 2 and 3 tell the pictures apart in assertions. Nobody is also the cache's
    /// default, so a width of 1 means that no picture was found.
    /// </summary>
    static readonly Texture Nobody = Plain(1), Red = Plain(2), Blue = Plain(3);

    readonly TemporaryFolder folder = new();

    public ProfilePictureTests() => StartOnDisk();

    static ProfilePictureCache Cache => ProfilePictureCache.Instance!;

    /// <summary>
    /// Implemented anew so that a call through IDisposable lands here. The base class ends first,
    /// and only then is the folder removed from under it.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        folder.Dispose();
    }

    /// <summary>Known again by its width.</summary>
    static Texture Plain(int width) => new("Plain", width, 1, pixels => Array.Fill(pixels, byte.MaxValue));

    static int Width(Sprite? sprite) => sprite!.Texture.Width;
    static int Mine() => Width(Cache.GetMyProfilePicture());

    /// <summary>The data folder lies in one that goes with the test, since pictures are kept beside it.</summary>
    void StartOnDisk(int lobby = 0)
    {
        // CreateDirectory accepts a directory that already exists, which lets a test call this
        // method repeatedly.
        string data = Directory.CreateDirectory(Path.Combine(folder.Path, "data")).FullName;
        Restart(dataFolder: data);
        StartService();
        // The limit of three entries is what the test of forgotten users counts on.
        World.Spawn(new("Pictures")).Add(new ProfilePictureCache
        {
            DefaultProfilePicture = Nobody, NumSearchLobbyPictures = lobby, MaxCacheSize = 3,
        });
        Seconds(0.5f);
    }

    /// <summary>
    /// Uploads raw bytes as the current user, past the cache, so that files which are no pictures
    /// can be stored as well.
    /// </summary>
    static void Store(byte[] picture)
    {
        using var upload = new UserFileUploader(PictureFile, useTemporaryFileLocation: true, picture);
        upload.Connect();
        Frames(2);
        Assert.False(upload.IsHTTPError);
    }

    static void Choose(Texture picture)
    {
        // The half second after it is enough for an ordinary upload, but shorter than the delay of
        // one second that some tests impose.
        Cache.SetCurrentUserProfilePicture(picture, ProfilePictureSource.kChosenGameImage);
        Seconds(0.5f);
    }

    [Fact]
    public void AChosenPictureIsSeenByOthersAndComesBackOnAnotherComputer()
    {
        var me = Machine.Users.Current;
        // There is no wait before the next choice, so the second follows at once and must be the
        // one that lasts.
        Cache.SetCurrentUserProfilePicture(Red, ProfilePictureSource.kUserPhoto);
        Choose(Blue);
        Assert.Equal(Blue.Width, Mine());

        Become(Machine.Users.Add("Ada"));
        // The first call only starts the download. Its result is dropped, and the picture is read
        // by a second call after the wait.
        Cache.GetProfilePicture(me.Id);
        Seconds(0.5f);
        Assert.Equal((Blue.Width, Nobody.Width), (Width(Cache.GetProfilePicture(me.Id)), Mine()));

        Become(me);
        // Assert.Single also shows that just one file was written, although two users were active.
        // With it gone, the picture can only come back from the server.
        File.Delete(Assert.Single(Directory.GetFiles(folder.Path)));
        StartOnDisk();
        Assert.Equal(Blue.Width, Mine());
    }

    [Fact]
    public void ASwitchOfAccountsDuringAnUploadLeavesEachUserHisOwnPicture()
    {
        User me = Machine.Users.Current, ada = Machine.Users.Add("Ada");
        Become(ada);
        Choose(Red);
        Become(me);
        // The upload of Blue takes a second and Choose waits half of one, so the switch to Ada
        // happens while it is under way.
        Machine.Steering.DelayNext(Steered.Call, seconds: 1);
        Choose(Blue);
        Become(ada);
        Seconds(2);
        Assert.Equal(Red.Width, Mine());
        Assert.Equal(Red.ToPng(), Cloud.Files.Read(ada, PictureFile));
        Become(me);
        Assert.Equal(Blue.Width, Mine());
        Assert.Equal(Blue.ToPng(), Cloud.Files.Read(me, PictureFile));
    }

    [Fact]
    public void APictureChosenOfflineDoesNotGiveWayToTheOlderOneOnTheServer()
    {
        Choose(Red);
        // Blue cannot be sent now, so the server still holds Red at the restart. The local choice
        // must win over it and then be uploaded.
        Machine.Steering.Offline = true;
        Choose(Blue);
        StartOnDisk();
        Assert.Equal(Blue.Width, Mine());
        Assert.Equal(Blue.ToPng(), Cloud.Files.Read(Machine.Users.Current, PictureFile));
    }

    [Fact]
    public void APictureChosenDuringAnUploadIsSentToo()
    {
        // Red is still being sent when Blue is chosen half a second later. The server must end up
        // with Blue.
        Machine.Steering.DelayNext(Steered.Call, seconds: 1);
        Choose(Red);
        Choose(Blue);
        Seconds(2);
        Assert.Equal(Blue.ToPng(), Cloud.Files.Read(Machine.Users.Current, PictureFile));
    }

    [Fact]
    public void ADamagedOrEnormousPictureCostsOneLineAndIsAskedForAgainLater()
    {
        byte[] sound = Red.ToPng();
        // In order: an empty file, a web page, a picture lacking its last five bytes, one that is
        // 1025 wide, and two scraps of a few bytes.
        byte[][] files = [[], [.. "<html>"u8], sound[..^5], Plain(1025).ToPng(), sound[..2], [0xFF, 0xD8, 0xFF]];
        foreach (byte[] file in files)
        {
            var owner = Machine.Users.Current;
            Store(file);
            Become(Machine.Users.Add("Ada"));
            // The restart drops the sound picture that the round before left in the cache, so the
            // owner's file is requested afresh. Clearing the log then leaves only the warning of
            // this request to be counted.
            StartOnDisk();
            Logged.Clear();
            Cache.GetProfilePicture(owner.Id);
            Seconds(0.5f);
            Assert.Single(Logged, line => line.Level == Log.Level.Warning);
            Assert.Equal(Nobody.Width, Width(Cache.GetProfilePicture(owner.Id)));

            Become(Machine.Users.Find(owner.Id)!);
            Store(sound);
            // The cache does not ask again for the same user sooner than this, so without the wait
            // the repaired file would go unnoticed.
            Seconds(kMinSecondsBetweenRequests);
            Cache.GetProfilePicture(owner.Id);
            Seconds(0.5f);
            Assert.Equal(Red.Width, Width(Cache.GetProfilePicture(owner.Id)));
        }
    }

    /// <summary>
    /// The entry starts from local storage. An equal source replaces the picture, as does the
    /// persistent server file, but a temporary server file ranks lower and leaves Red in place.
    /// </summary>
    [Theory]
    [InlineData(CachedProfilePictureSource.kServerPersistent, true)]
    [InlineData(CachedProfilePictureSource.kLocalPersistentStorage, true)]
    [InlineData(CachedProfilePictureSource.kServerTemporary, false)]
    public void OnlyAnEqualOrBetterSourceReplacesAPicture(CachedProfilePictureSource source, bool replaces)
    {
        var entry = new ProfilePictureCacheEntry("a", Red, CachedProfilePictureSource.kLocalPersistentStorage);
        entry.UpdateTexture(Blue, source);
        Assert.Equal(replaces ? Blue : Red, entry.Texture);
    }

    /// <summary>
    /// The player's own picture, looked at in each round, takes one of three places. Two remain for
    /// a, b, a, c: when c arrives, b was seen longer ago than a and has to go.
    /// </summary>
    [Fact]
    public void TheUserLookedAtLeastRecentlyIsForgotten()
    {
        foreach (string user in new[] { "a", "b", "a", "c" })
        {
            Cache.GetProfilePicture(user);
            Cache.GetMyProfilePicture();
            Seconds(0.5f);
        }
        // Looking without creating keeps the check itself from adding entries or pushing others
        // out.
        Assert.Equal([true, false, true],
            new[] { "a", "b", "c" }.Select(user => Cache.GetProfilePictureCacheEntry(user, createIfNotExisting: false) is not null));
    }

    [Fact]
    public void TheLobbyShowsOtherPlayersAndStandInsForTheRest()
    {
        Choose(Red);
        Become(Machine.Users.Add("Ada"));
        Choose(Blue);
        Become(Machine.Users.Add("Bob"));
        Store("no picture"u8.ToArray());
        StartOnDisk(lobby: 3);
        LobbySearchProfilePicturesUpdatedEvent.Add(this, () => Heard.Add("updated"));
        // Stops at the first event or after 60 seconds, so a missing event fails at the next line
        // instead of hanging.
        for (int waited = 0; Heard.Count == 0 && waited < 60; waited++) Seconds(1);
        AssertHeard("updated");
        // Slots -1 and 3 lie outside the three asked for and slot 2 has no usable picture, so all
        // three give the default.
        Assert.Equal([Nobody.Width, Nobody.Width, Nobody.Width, Red.Width, Blue.Width],
            new[] { -1, 3, 2, 0, 1 }.Select(slot => Width(Cache.GetLobbySearchProfilePicture(slot))));
    }

    /// <summary>
    /// The chosen picture is still shown to this user, but nothing is written to the picture folder
    /// under such an ID.
    /// </summary>
    [Fact]
    public void AnIDThatCouldLeadElsewhereGetsNoFile()
    {
        Become(new() { Id = "/../../evil" });
        Choose(Red);
        Assert.Equal(Red.Width, Mine());
        Assert.Empty(Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void APictureOfTheProvidersAccountGoesOnlyToTheUserWhomItBelongsTo()
    {
        CloudServices.IdentityLoginProcessingAllowed = true;
        LogIn("ada");
        Bring(Red);
        Assert.Equal(Red.Width, Mine());
        // Cancelling comes first and leaves Ada logged in with Red, so the second round again
        // meets a required switch. While the switch is undecided, Blue is ignored. After
        // confirming, the new user starts with the default and only then accepts Blue.
        foreach (bool doSwitch in new[] { false, true })
        {
            LogIn("bob");
            Assert.True(CloudServices.AccountSwitchRequired);
            Bring(Blue);
            Assert.Equal(Red.Width, Mine());
            CloudServices.ConfirmOrCancelSwitchAccount(doSwitch);
            Frames(3);
            Assert.Equal(doSwitch ? Nobody.Width : Red.Width, Mine());
            Bring(Blue);
            Assert.Equal(doSwitch ? Blue.Width : Red.Width, Mine());
        }

        // The identity is vouched for before the login that names it is signalled, and three
        // frames let the login run its course.
        static void LogIn(string identity)
        {
            Cloud.Logins.Vouch(Local.IdentityProvider.Facebook, identity);
            FacebookManager.LoginSucceededEvent.Raise(identity);
            CloudServices.SignalIdentityProviderLogin(CloudServices.IdentityProvider.Facebook, identity, identity);
            Frames(3);
        }

        static void Bring(Texture picture) =>
            FacebookManager.UserProfilePictureUpdatedEvent.Raise(new(IsValid: true, picture, new(picture)));
    }
}
