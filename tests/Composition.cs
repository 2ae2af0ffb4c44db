using System.Globalization;
using System.Runtime.CompilerServices;
using Blueline.Platform;
using Nimbar.Native;

namespace Blueline.Tests;

/// <summary>Puts the local platform behind the SDK before any test runs, as the game's start does.</summary>
static class Composition
{
    /// <summary>The present world's platform, to steer it or to look inside.</summary>
    public static LocalPlatform Platform
    {
        get
        {
            Nimbar.PluginInterface.EnsureSetup();
            return LocalPlatform.Current;
        }
    }

    [ModuleInitializer]
    public static void LoadLibrary() => PluginLibrary.Current = new(Exports.Find);

    /// <summary>The tests read the English texts, whatever the desktop speaks.</summary>
    [ModuleInitializer]
    public static void SpeakEnglish()
    {
        Device.WriteFiguresAlike();
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
    }
}
