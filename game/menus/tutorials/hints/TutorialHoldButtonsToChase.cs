namespace ZazovaZido;

/// <summary>Tells a player who keeps tapping a check button far from the puck that it is to be held.</summary>
public sealed class TutorialHoldButtonsToChase : Component
{
    public const float kStartEndMaximumDurationToShowMessage = 0.33f, kMaximumMessageDisplayDuration = 2.5f;
    public const float kMinimumPuckDistanceToWarrantMessage = 5;
    public const int kRepeatedTapCountToWarrantMessage = 2;

    public required HumanGameControls HumanGameControls;
    public SceneObject? PokeCheckChaseTutorial, BodyCheckChaseTutorial;

    /// <summary>What is known of one of the two buttons.</summary>
    sealed class Taps(SceneObject? message)
    {
        public readonly SceneObject? Message = message;
        public float PressedAt;
        public int Count;
        public Routine? Showing;
    }

    Match Match => HumanGameControls.Match;

    bool PuckIsFar => HumanGameControls.HumanController.ControlledPlayer is { } skater
        && Vector2.Distance(skater.RinkPosition, Match.Puck.RinkPosition) > kMinimumPuckDistanceToWarrantMessage;

    protected override void WhenEnabled()
    {
        var controls = HumanGameControls;
        var poke = Watch(controls.OnActionTriggeredPokeCheckChaseStart, controls.OnActionTriggeredPokeCheckChaseEnd,
            PokeCheckChaseTutorial);
        var body = Watch(controls.OnActionTriggeredBodyCheckChaseStart, controls.OnActionTriggeredBodyCheckChaseEnd,
            BodyCheckChaseTutorial);
        Listen(Match.Puck.OnChangedPossession, (_, _) =>
        {
            if (Match.Puck.PossessionPlayer is not { team.humanControl: true }) return;
            poke.Count = 0;
            body.Count = 0;
        });
    }

    protected override void WhenDisabled() => StopListening();

    Taps Watch(Event pressed, Event released, SceneObject? message)
    {
        var taps = new Taps(message);
        message?.SetActive(false);
        Listen(pressed, () => taps.PressedAt = Time.Now);
        Listen(released, () => OnReleased(taps));
        return taps;
    }

    void OnReleased(Taps taps)
    {
        if (taps.Message is null || Match.PossessionPlayer is { IsGoalieOrExtra: true, team.humanControl: false }) return;
        if (Time.Now - taps.PressedAt >= kStartEndMaximumDurationToShowMessage || !PuckIsFar) return;
        taps.Count++;
        if (taps.Count < kRepeatedTapCountToWarrantMessage) return;
        taps.Count = 0;

        // One that is still up stays for its full time again.
        taps.Showing?.Stop();
        taps.Showing = Run(Show(taps.Message));
    }

    static IEnumerator<Wait> Show(SceneObject message)
    {
        message.SetActive(true);
        yield return Wait.Seconds(kMaximumMessageDisplayDuration);
        message.SetActive(false);
    }
}
