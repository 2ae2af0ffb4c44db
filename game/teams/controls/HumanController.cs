namespace ZazovaZido;

/// <summary>The human's hand on one skater: the wishes that the controls write and the skater's states read.</summary>
public sealed class HumanController : Component
{
    public delegate bool ActiveRequestDelegate();

    public bool active = true;
    public ActiveRequestDelegate? onAIRequestActionOverride;
    public Vector2 desiredVelocityIntensity;
    public float desiredSprint;
    public bool desiredCoast;
    public Vector2 currentVelocity;
    public Vector2 desiredShotAim;

    public Player? ControlledPlayer
    {
        get;
        set
        {
            field?.stateManager.EndHumanControl();
            field = value;
            field?.stateManager.StartHumanControl(this);
        }
    }
}
