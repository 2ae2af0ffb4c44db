using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Lets the present world be heard on the computer's sound device. There is one set in a run of the program.</summary>
public sealed unsafe class Speakers : IDisposable
{
    /// <summary>What the library leaves of a stream that it pans to the middle; ours is panned already.</summary>
    const float CentreLevel = 0.6875f;

    /// <summary>A device that asks for no sound during so many frames has gone, or there was none.</summary>
    const int Patience = 300;

    // The device's call carries no argument of ours.
    static Mixer? mixer;
    static volatile int silentFrames;

    AudioStream stream;
    Task reopening = Task.CompletedTask;

    public Speakers()
    {
        if (OperatingSystem.IsLinux())
        {
            QuietenLinuxSoundLibrary();

            // A computer with a software renderer is at times too late for the sound server's usual 30 ms.
            _ = SetVariable("PULSE_LATENCY_MSEC", "70", overwrite: 0);
        }
        Open();
        if (mixer is null) Log.Info("No sound device was found: the game plays without sound.");
        World.Current.OnRendered.Add(this, Follow);
    }

    public void Dispose()
    {
        World.Current.OnRendered.Remove(this);

        // The system closes the device: the library would wait for ever for a sound server that has ended.
        if (reopening.IsCompleted && Raylib.IsAudioDeviceReady()) Raylib.UnloadAudioStream(stream);
    }

    void Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        mixer ??= new(new Recordings().Of);
        stream = Raylib.LoadAudioStream(Mixer.SampleRate, sampleSize: 32, channels: 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / CentreLevel);
        Raylib.PlayAudioStream(stream);
    }

    void Reopen()
    {
        if (Raylib.IsAudioDeviceReady())
        {
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }
        Open();
    }

    void Follow()
    {
        // Linux's sound servers always have a device, and lead the sound to a new one.
        if (!OperatingSystem.IsLinux() && reopening.IsCompleted && ++silentFrames > Patience)
        {
            silentFrames = 0;
            reopening = Task.Run(Reopen);
        }
        if (mixer is null) return;
        mixer.Hushed = Raylib.IsWindowMinimized();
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
    static void Fill(void* pairs, uint count)
    {
        silentFrames = 0;
        mixer!.Fill(new(pairs, (int)count));
    }
}
