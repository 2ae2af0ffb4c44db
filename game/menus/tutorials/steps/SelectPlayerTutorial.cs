namespace ZazovaZido;

/// <summary>
/// A step of the roster that has the place of the club's first card chosen in the line, once that card is the better player.
/// </summary>
public sealed class SelectPlayerTutorial : ToggleTriggerTutorial
{
    public TeamManagement? ManagementMenu;

    /// <summary>One for each place of the line; any other number is ignored.</summary>
    public SceneObject[] PlayerHighlights = [];
    public SceneObject? TapAnimation;

    static PlayerPosition[] Lineup => PlayerConstants.kPlayer3ManLineup;
    bool HasHighlights => PlayerHighlights.Length == Lineup.Length;

    public override void RunAction()
    {
        BeginWaiting();
        if (ManagementMenu is not { } roster || Club?.Cards is not [PlayerCard card, ..]) return;
        if (Club.Squad.GetPlayerForLine(card.Position, line: 0)?.Overall >= card.Overall) return;
        for (int slot = 0; slot < Lineup.Length; slot++)
        {
            var toggle = roster.LinePlayerToggles[slot];
            bool wanted = Lineup[slot] == card.Position;
            toggle.Interactable = wanted;
            if (wanted) WaitFor(toggle, roster);
            if (HasHighlights) PlayerHighlights[slot].SetActive(wanted);
        }
        base.RunAction();
    }

    public override void ReverseUIActions()
    {
        base.ReverseUIActions();
        foreach (var toggle in ManagementMenu?.LinePlayerToggles ?? []) toggle.Interactable = true;
        foreach (var highlight in HasHighlights ? PlayerHighlights : []) highlight.SetActive(false);
        TapAnimation?.SetActive(false);
    }

    void WaitFor(Toggle toggle, TeamManagement roster)
    {
        TriggerToggle = toggle;
        toggle.IsOn = false;
        roster.ResetForTutorial();
        if (!HasHighlights || TapAnimation is null) return;
        TapAnimation.SetActive(true);
        TapAnimation.Rect.PutOver(toggle.Owner.Rect);
    }
}
