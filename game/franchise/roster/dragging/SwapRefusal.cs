namespace ZazovaZido;

/// <summary>Says for a moment why two cards didn't change places.</summary>
public sealed class SwapRefusal : Component
{
    const float Seconds = 3.5f;

    public required Text Reason;

    public void Explain(PlayerCard dropped, PlayerCard card)
    {
        if (dropped == card) return;
        Reason.Value = Localisation.Get(ReasonAgainst(dropped, card));

        // It pops up anew for whoever tries again.
        Owner.SetActive(false);
        Owner.SetActive(true);
    }

    protected override void WhenEnabled() => Run(Vanish());

    static string ReasonAgainst(PlayerCard dropped, PlayerCard card)
    {
        if (dropped.Position.IsGoalie() != card.Position.IsGoalie()) return "Roster/GoaliesApart";
        return dropped.Provisional || card.Provisional ? "Roster/NoRoomYet" : "Roster/OnlyWithTheLine";
    }

    IEnumerator<Wait> Vanish()
    {
        yield return Wait.RealSeconds(Seconds);
        Owner.SetActive(false);
    }
}
