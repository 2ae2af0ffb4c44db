namespace Blueline.Bench;

/// <summary>
/// Whether CHECK brings a check: pressed beside the carrier it is to come at once, and long after a tap it is not to come at all.
/// </summary>
sealed class CheckWatch
{
    const float Beside = 3, InReach = 1.3f, MeetsWithin = 0.75f, ThoughtOfFor = 1.6f;

    readonly Match match;
    readonly HumanController hand;
    float pressedAt = float.NegativeInfinity, letGoAt;
    bool isDown, waits, wasInReach;

    public CheckWatch(Match match, HumanController hand)
    {
        this.match = match;
        this.hand = hand;
        match.OnBodyCheckStarted.Add(this, checker =>
        {
            if (checker != hand.ControlledPlayer) return;
            waits = false;
            if (!isDown && Time.Now - letGoAt > ThoughtOfFor) Late++;
        });
    }

    public int Presses { get; private set; }

    /// <summary>The carrier was in reach, not with his back to him, and no check came.</summary>
    public int Ignored { get; private set; }
    public int Late { get; private set; }

    float ToCarrier => match.PossessionPlayer is { } carrier && hand.ControlledPlayer is { } me && carrier.team != me.team
        ? Vector2.Distance(carrier.RinkPosition, me.RinkPosition)
        : float.PositiveInfinity;

    public void Hold(bool down)
    {
        isDown = down;
        letGoAt = Time.Now;
        if (!down || ToCarrier > Beside) return;
        Presses++;
        pressedAt = Time.Now;
        waits = true;
        wasInReach = false;
    }

    /// <summary>Call it in every frame.</summary>
    public void Step()
    {
        wasInReach |= ToCarrier < InReach
            && !BodyCheckKeeping.IsCheckerBehindCheckee(hand.ControlledPlayer!, match.PossessionPlayer!);
        if (!waits || Time.Now - pressedAt < MeetsWithin) return;
        waits = false;
        if (wasInReach) Ignored++;
    }
}
