namespace Blueline.Engine;

/// <summary>
/// Code that runs in a state, or in every state of a sub-machine. Outer machines are told first, then in list order.
/// </summary>
public abstract class StateBehaviour
{
    public virtual void OnStateMachineEnter(Animator animator) { }
    public virtual void OnStateEnter(Animator animator, in StateInfo state, int layer) { }

    /// <summary>In every evaluation after the one that entered the state.</summary>
    public virtual void OnStateUpdate(Animator animator, in StateInfo state, int layer) { }

    /// <summary>The root-motion step, after the character has been posed.</summary>
    public virtual void OnStateMove(Animator animator, in StateInfo state, int layer) { }

    public virtual void OnStateExit(Animator animator, in StateInfo state, int layer) { }
}

/// <summary>A playing state: who it is, how many of its lengths have passed, and how many seconds one length is.</summary>
public readonly record struct StateInfo(int NameHash, int TagHash, float NormalizedTime, float Length);
