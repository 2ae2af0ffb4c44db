namespace ZazovaZido;

/// <summary>Shows adverts. There are none yet; the game's sound already knows how to make way for one.</summary>
public static class AdProvider
{
    sealed class Events
    {
        public readonly Event AudioStarting = new(), AudioFinishing = new();
    }

    public static Event AdAudioStarting => World.Shared<Events>().AudioStarting;
    public static Event AdAudioFinishing => World.Shared<Events>().AudioFinishing;
}
