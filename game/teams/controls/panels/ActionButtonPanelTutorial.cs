using ZazovaZido;

namespace TollmarkGameControls;

/// <summary>An overlay that explains its panel, and may hold the game and the panel's buttons meanwhile.</summary>
public sealed class ActionButtonPanelTutorial : Component
{
    /// <summary>It may show when its panel has been enabled so many times.</summary>
    public int MinUsesToTrigger, MaxUsesToTrigger;

    /// <summary>When not empty, it waits for the event of this name.</summary>
    public string TriggerEvent = "";
    public bool ShouldDisplay, PauseWhenDisplayed, ShouldHideOnInput = true, ShouldUnpauseOnInput, MustManuallyHide;

    /// <summary>Real seconds.</summary>
    public float DelayButtonsActive, DisplayTime = 6;
    public int MaxTimesToShow = 1;

    bool isActive;
    float secondsLeft;

    public int ShownCount { get; set; }

    public bool IsActivated() => isActive;
    public bool ShouldAutoDeactivate() => secondsLeft < 0;

    /// <summary>Told by its panel, so its time stands still while the controls are off, as in a pause.</summary>
    public void PassTime(float realSeconds) => secondsLeft -= realSeconds;
    public void HideTutorial() => Owner.SetActive(false);

    public bool ShouldActivateNow(int panelUsageCount, string? triggerEvent) =>
        (TriggerEvent == "" || TriggerEvent == triggerEvent) && ShouldDisplay
        && panelUsageCount >= MinUsesToTrigger && panelUsageCount <= MaxUsesToTrigger && ShownCount < MaxTimesToShow;

    /// <summary>Gives the seconds for which the panel is to take no input.</summary>
    public float Activate()
    {
        if (isActive) return 0;
        Owner.SetActive(true);
        if (PauseWhenDisplayed) TimescaleStack.SetTimescale(Owner.Name, 0);
        isActive = true;
        secondsLeft = DisplayTime;
        ShownCount++;
        return DelayButtonsActive;
    }

    public void Deactivate()
    {
        if (!isActive) return;
        HideTutorial();
        Unpause();
        isActive = false;
    }

    public void Unpause()
    {
        if (isActive && PauseWhenDisplayed) TimescaleStack.UnsetTimescale(Owner.Name);
    }

    // A match that is left under the overlay must not leave the whole game standing still.
    protected override void Destroyed() => Unpause();
}
