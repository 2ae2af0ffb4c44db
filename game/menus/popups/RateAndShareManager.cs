namespace ZazovaZido;

/// <summary>Will ask the player to rate the game. No scene holds one yet.</summary>
public abstract class RateAndShareManager : Singleton<RateAndShareManager>
{
    /// <summary>Counts a win.</summary>
    public abstract void IncrementCustomEvent();

    public abstract bool CriteriaMet();
    public abstract void AllowShowPromptThisFrame();
    public abstract bool IsPromptActive();
}
