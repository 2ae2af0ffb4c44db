namespace Blueline.Tools;

/// <summary>What the coach is saying, as a player sees it.</summary>
static class Lessons
{
    /// <summary>The prompt that is up in a match. Of a card and the hand that goes with it, that is the card.</summary>
    public static string? Shown(HumanGameControls controls)
    {
        string? hand = null;
        foreach (var panel in controls.GameControls.ButtonPanels)
        {
            foreach (var prompt in panel.TutorialCanvases)
            {
                if (!prompt.Owner.ActiveInHierarchy) continue;
                if (prompt.Owner.Named("Card") is not null) return prompt.TriggerEvent;
                hand = prompt.TriggerEvent;
            }
        }
        return hand;
    }

    /// <summary>The step that points at something in the menus.</summary>
    public static TutorialPointer? Pointer => World.Running<TutorialPointer>().Find(static pointer => pointer.Content.ActiveSelf);
}
