namespace ZazovaZido;

/// <summary>A lamp behind a goal, as objects that are swapped.</summary>
public sealed class GoalLight
{
    public SceneObject? offLight, onLight, lightGlow;

    public bool IsOn { get; private set; }

    public void TurnOnLight(bool on)
    {
        IsOn = on;
        offLight?.SetActive(!on);
        onLight?.SetActive(on);
        lightGlow?.SetActive(on);
    }
}
