namespace ZazovaZido;

/// <summary>Counts on this computer how much the game is played. No scene holds one yet.</summary>
public sealed class ClientSideMetricsController : Singleton<ClientSideMetricsController>
{
    public int CoreLoopsTotal { get; private set; }

    public void CoreLoopPlayed() => CoreLoopsTotal++;
}
