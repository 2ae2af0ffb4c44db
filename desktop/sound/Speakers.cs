using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Lets the present world be heard on the computer's sound device. There is one set at a time.</summary>
public sealed unsafe class Speakers : IDisposable
{
    /// <summary>What the library leaves of a stream that it pans to the middle; ours is panned already.</summary>
    const float CentreLevel = 0.6875f;

    // The device's call carries no argument of ours.
    static Mixer? mixer;

    readonly AudioStream stream;

    public Speakers()
    {
        if (OperatingSystem.IsLinux())
        {
            QuietenLinuxSoundLibrary();

            // A computer with a software renderer is at times too late for the sound server's usual 30 ms.
            _ = SetVariable("PULSE_LATENCY_MSEC", "70", overwrite: 0);
        }
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("No sound device was found: the game plays without sound.");
            return;
        }
        mixer = new(new Recordings().Of);
        World.Current.OnRendered.Add(this, Follow);
        stream = Raylib.LoadAudioStream(Mixer.SampleRate, sampleSize: 32, channels: 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / CentreLevel);
        Raylib.PlayAudioStream(stream);
    }

    public void Dispose()
    {
        if (mixer is null) return;
        World.Current.OnRendered.Remove(this);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        mixer = null;
    }

    static void Follow()
    {
        mixer!.Hushed = Raylib.IsWindowMinimized();
        mixer.Follow();
    }

    /// <summary>What .NET sets, native libraries do not see.</summary>
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrite);

    /// <summary>Without a device it would print dozens of lines that say the same as our one.</summary>
    static void QuietenLinuxSoundLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* pairs, uint count) => mixer?.Fill(new(pairs, (int)count));
}
