namespace ZazovaZido;

/// <summary>Writes a parameter of the player's behaviour machine when a model state is entered or left.</summary>
public sealed class HockeyPlayerMotionSetStateMachineParameter : MotionBehaviour
{
    public enum TriggerType { OnStateEnter, OnStateExit }
    public enum ParameterType { Float, Int, Bool, Trigger }

    public TriggerType TriggerFormat;
    public string ParameterName = "";
    public ParameterType ParameterFormat;
    public float FloatValue;
    public int IntValue;
    public bool BoolValue;

    /// <summary>Fires the trigger when set, and resets it otherwise.</summary>
    public bool TriggerValue;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        if (TriggerFormat == TriggerType.OnStateEnter) Write(animator);
    }

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        if (TriggerFormat == TriggerType.OnStateExit) Write(animator);
    }

    void Write(Animator model)
    {
        var behaviours = ManagerOf(model).Animator;
        switch (ParameterFormat)
        {
            case ParameterType.Float: behaviours.SetFloat(ParameterName, FloatValue); break;
            case ParameterType.Int: behaviours.SetInt(ParameterName, IntValue); break;
            case ParameterType.Bool: behaviours.SetBool(ParameterName, BoolValue); break;
            case ParameterType.Trigger when !TriggerValue: behaviours.ResetTrigger(ParameterName); break;

            // The end of an old action must not end one that the player has begun in this very frame.
            case ParameterType.Trigger when !MotionOf(model).ModelIsBehind: behaviours.SetTrigger(ParameterName); break;
        }
    }
}
