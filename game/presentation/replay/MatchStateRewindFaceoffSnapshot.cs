namespace ZazovaZido;

/// <summary>How the match stood at a faceoff, as far as a rewind brings it back.</summary>
public sealed class MatchStateRewindFaceoffSnapshot
{
    public int CurrentPeriodNumber;
    public Rulebook.PeriodType CurrentPeriodType;
    public float RemainingTime;
    public RinkConstants.RinkFaceoffLocation Location = RinkConstants.RinkFaceoffLocation.Center;
    public readonly Dictionary<Player, float> PlayerCooldownTimeRemaining = [];
}
