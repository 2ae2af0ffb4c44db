using System.ComponentModel;
using System.Diagnostics;

namespace Blueline.Desktop;

/// <summary>Opens pages in the player's browser, without waiting for it.</summary>
static class WebPages
{
    public static void Open(string address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception fault)
        {
            Log.Warning($"No browser opened {address}: {fault.Message}");
        }
    }
}
