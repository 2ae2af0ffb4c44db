using System.Text;

namespace Blueline.Platform;

/// <summary>The library's life: like any C library it serves one program at a time.</summary>
static unsafe class Plugin
{
    static delegate* unmanaged<int, byte*, void> debugOutput;

    [Export("setupPlugin")]
    public static void Setup(string contentFolder, string? dataFolder, nint debugDelegate,
        string appName, string appVersion, string bundleID, string? overridePlatform)
    {
        debugOutput = (delegate* unmanaged<int, byte*, void>)debugDelegate;
        try
        {
            Destroy();
            LocalPlatform.Running = Start(new(contentFolder, dataFolder, appName, appVersion, bundleID));
        }
        catch (PlatformException refusal) { Log(LogLevel.Critical, refusal.Message); }
        catch (Exception fault) { Log(LogLevel.Critical, $"The platform could not start: {fault}"); }
    }

    /// <summary>Saved games may read well and still make no sense. Then the player is asked whether to begin anew.</summary>
    static LocalPlatform Start(PlatformSetup setup)
    {
        try { return new(setup); }
        catch (Exception fault) when (fault is not PlatformException && setup.DataFolder is not null)
        {
            Log(LogLevel.Warning, $"The saved games can't be played: {fault}");
            return new(setup with { RefusesSaves = true });
        }
    }

    [Export("destroyPlugin")]
    public static void Destroy()
    {
        var ending = LocalPlatform.Running;
        LocalPlatform.Running = null;
        ending?.Dispose();
    }

    /// <summary>An exception that left a C function would end the process, so each reports its own here.</summary>
    public static void Report(string function, Exception fault) => Log(LogLevel.Error, $"In {function}: {fault}");

    public static void Log(LogLevel level, string text)
    {
        if (debugOutput is null) return;
        fixed (byte* bytes = Encoding.UTF8.GetBytes(text + '\0')) debugOutput((int)level, bytes);
    }
}
