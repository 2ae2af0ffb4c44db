using Blueline.Platform.Cloud;
using Blueline.Platform.Economy;

namespace Blueline.Platform;

/// <summary>The services of one run of the game, all kept on this computer.</summary>
public sealed class LocalPlatform : IDisposable
{
    internal LocalPlatform(PlatformSetup setup)
    {
        Setup = setup;
        Events = new(this);
        Machine = new(setup.DataFolder, warn: text => Log(LogLevel.Warning, text), setup.RefusesSaves);
        Device = new(Machine);
        Blobs = new(setup.DataFolder);
        try
        {
            Shop = new(this);
            Notifications = new(this);
            RatingPrompt = new(this);
            Analytics = new(Machine, Handles);
            Social = new(this);
            Cloud = new(this, CloudTable.Read(setup));
            Machine.Store.GathersRecords = true;
        }
        catch
        {
            // The store must be free for the next attempt, and as it was: a service may have stopped in the middle of an edit.
            Machine.Store.Abandon();
            throw;
        }
    }

    /// <summary>For tests and tools that steer the platform; the game knows only its C functions.</summary>
    public static LocalPlatform Current => Running ?? throw new InvalidOperationException("The platform is not set up.");

    internal static LocalPlatform? Running { get; set; }

    public PlatformSetup Setup { get; }
    public HandleTable Handles { get; } = new();
    public LentBuffers Buffers { get; } = new();
    public PlatformEvents Events { get; }
    public Machine Machine { get; }
    public Device Device { get; }
    public Blobs Blobs { get; }
    public Shop Shop { get; }
    public Notifications Notifications { get; }
    public RatingPrompt RatingPrompt { get; }
    public Analytics Analytics { get; }
    public Social Social { get; }
    public LocalCloud Cloud { get; }

    /// <summary>
    /// Most of a first set-up is reading tables and compiling. This does both on another thread, with a platform that keeps
    /// nothing and is thrown away; a fault is met again by the real one.
    /// </summary>
    public static void ReadAhead(string contentFolder) => Task.Run(() =>
        new LocalPlatform(new(contentFolder, DataFolder: null, AppName: "", AppVersion: "", BundleID: "")).Dispose());

    public void Log(LogLevel level, string text) => Plugin.Log(level, text);

    /// <summary>Comes about five times a second.</summary>
    [Export("eventManager_coreUpdate")]
    public void CoreUpdate(float elapsed)
    {
        Machine.Pass(elapsed);
        Cloud.PassTime();
        Analytics.Pass(elapsed);
        Notifications.ShowWhatIsDue();
    }

    /// <summary>Comes in every frame, before the game hears what has been announced.</summary>
    [Export("eventManager_beginUpdate")]
    public void BeginUpdate()
    {
        Handles.NextPump();
        Buffers.NextPump();
        Shop.Update();
        Machine.Update();
        Cloud.Update();
    }

    /// <summary>Comes only in frames in which the game heard something, so nothing may depend on it.</summary>
    [Export("eventManager_endUpdate")]
    public void EndUpdate() { }

    public void Dispose()
    {
        Analytics.Send();
        Machine.Dispose();
    }
}
