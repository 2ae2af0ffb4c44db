namespace Blueline.Engine;

/// <summary>The ear of the program.</summary>
public sealed class AudioListener
{
    public static AudioListener Instance => World.Shared<AudioListener>();

    public float Volume = 1;
}
