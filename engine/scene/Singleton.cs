namespace Blueline.Engine;

/// <summary>A manager of which there is one: the first lasts across scenes, and a later copy destroys its object.</summary>
public abstract class Singleton<TSelf> : Component where TSelf : Singleton<TSelf>
{
    sealed class Seat
    {
        public TSelf? Holder;
    }

    public static TSelf? Instance => World.Shared<Seat>().Holder is { IsDestroyed: false } holder ? holder : null;

    /// <summary>The creation of the one that stays.</summary>
    protected virtual void Established() { }

    /// <summary>Tells the one that stays of a later copy, from which it may take over what belongs to the new scene.</summary>
    protected virtual void MetCopy(TSelf latecomer) { }

    protected internal sealed override void Created()
    {
        if (Instance is { } first)
        {
            first.MetCopy((TSelf)this);
            Enabled = false;
            Owner.Destroy();
            return;
        }
        World.Shared<Seat>().Holder = (TSelf)this;
        Owner.KeepAcrossScenes();
        Established();
    }
}
