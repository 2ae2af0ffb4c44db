namespace Nimbar.Helpers;

/// <summary>Pumps the library in every frame of every scene, and ends it when the program quits.</summary>
public sealed class ThreadObject : Component
{
    const string ObjectName = "[Nimbar Thread Helper]";

    sealed class Seat
    {
        public ThreadObject? Holder;
    }

    public static ThreadObject Instance
    {
        get
        {
            EnsureInstance();
            return World.Shared<Seat>().Holder!;
        }
    }

    protected override StepOrder Order => StepOrder.Services;

    public static void EnsureInstance()
    {
        if (World.Shared<Seat>().Holder is null) World.Spawn(Building.New(ObjectName, new ThreadObject()));
    }

    protected override void Created()
    {
        var seat = World.Shared<Seat>();
        if (seat.Holder is not null)
        {
            Remove();
            return;
        }
        seat.Holder = this;
        Owner.Name = ObjectName;
        Owner.KeepAcrossScenes();
        // The last frame runs to its end first, so that what is saved on quitting still arrives.
        Listen(World.Current.OnQuitting, () => Listen(World.Current.OnRendered, PluginInterface.EnsureDestroy));
        PluginInterface.EnsureSetup();
    }

    protected override void Step() => PluginInterface.Update();

    protected override void Destroyed()
    {
        var seat = World.Shared<Seat>();
        if (seat.Holder == this) seat.Holder = null;
    }
}
