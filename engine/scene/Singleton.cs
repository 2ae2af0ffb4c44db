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

    protected internal sealed override void Created()
    {
        if (Instance is not null)
        {
            Enabled = false;
            Owner.Destroy();
            return;
        }
        World.Shared<Seat>().Holder = (TSelf)this;
        Owner.KeepAcrossScenes();
        Established();
    }
}
