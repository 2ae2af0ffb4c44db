namespace ZazovaZido;

/// <summary>Shows the tip to hold the shot's button for as long as the lesson asks for it.</summary>
public sealed class TutorialHoldButtonForChargedShot : Component
{
    public required HumanGameControls HumanGameControls;
    public required SceneObject ChargedShotTutorialHoldMessage;

    protected override void Step() => ChargedShotTutorialHoldMessage.SetActive(HumanGameControls.ShowChargeShotTip);
}
