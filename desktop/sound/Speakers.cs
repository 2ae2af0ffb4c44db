using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Lets the present world be heard on the computer's sound device. There is one set at a time.</summary>
public sealed unsafe class Speakers : IDisposable
{
    // The device's call carries no argument of ours.
    static Mixer? mixer;

    readonly AudioStream stream;

    public Speakers()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("No sound device was found: the game plays without sound.");
            return;
        }
        mixer = new(new Recordings().Of);
        World.Current.OnRendered.Add(this, mixer.Follow);
        stream = Raylib.LoadAudioStream(Mixer.SampleRate, sampleSize: 32, channels: 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* pairs, uint count) => mixer?.Fill(new(pairs, (int)count));
}
