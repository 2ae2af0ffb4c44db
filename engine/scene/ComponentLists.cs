/*
 * Keeps running components by type and calls their step methods in order. Component.SetRunning
 * reports each change to Track, which updates the type lists at once and queues those not yet
 * started. StartNewcomers empties that queue, calls Started and admits each component to the
 * passes whose method it overrides. A pass keeps its members while they are disabled and drops
 * them only once they are destroyed.
 */
using System.Collections;
using System.Reflection;

namespace Blueline.Engine;

/// <summary>Knows which components are running, which wait for their start, and who takes part in which step.</summary>
sealed class ComponentLists
{
    readonly Dictionary<Type, IList> runningByType = [];
    List<Component> unstarted = [], starting = [];

    public readonly Pass PhysicsSteps = new(nameof(Component.PhysicsStep), c => (int)c.Order, c => c.PhysicsStep());
    public readonly Pass Steps = new(nameof(Component.Step), c => (int)c.Order, c => c.Step());
    public readonly Pass LateSteps = new(nameof(Component.LateStep), c => (int)c.LateOrder, c => c.LateStep());

    /// <summary>
    /// The live list, not a copy: enabling or disabling a T inside a foreach over it makes the loop
    /// throw.
    /// </summary>
    public List<T> Running<T>() where T : Component => (List<T>)ListOf(typeof(T));

    public void Track(Component component, bool running)
    {
        if (running && !component.HasStarted) unstarted.Add(component);
        // Listed under its own type and each base below Component, so Running finds subclasses
        // too.
        for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
        {
            if (running) ListOf(type).Add(component);
            else ListOf(type).Remove(component);
        }
    }

    /// <summary>Lists components that are not running and takes them off again, which leaves the lists their room.</summary>
    public void MakeRoomFor(List<Component> idle)
    {
        foreach (var component in idle)
        {
            Track(component, running: true);
            foreach (var pass in (ReadOnlySpan<Pass>)[PhysicsSteps, Steps, LateSteps]) pass.Overrides(component.GetType());
        }
        foreach (var component in idle) Track(component, running: false);
        unstarted.RemoveAll(idle.ToHashSet().Contains);
    }

    /// <summary>
    /// The lists are swapped first, so what Started enables joins the other list and waits for the
    /// next call.
    /// </summary>
    public void StartNewcomers()
    {
        (starting, unstarted) = (unstarted, starting);
        foreach (var component in starting)
        {
            // One switched off and on before its start is queued twice, and one that is off now is
            // queued again by Track when it next runs.
            if (component.HasStarted || !component.ActiveAndEnabled) continue;
            component.HasStarted = true;
            component.Call(static c => c.Started());
            PhysicsSteps.Admit(component);
            Steps.Admit(component);
            LateSteps.Admit(component);
        }
        starting.Clear();
    }

    IList ListOf(Type type)
    {
        if (!runningByType.TryGetValue(type, out var list))
            runningByType[type] = list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type))!;
        return list;
    }

    /// <summary>The started components that override one of the step methods, by order number and then by age.</summary>
    public sealed class Pass(string method, Func<Component, int> order, Action<Component> step)
    {
        readonly List<Component> members = new(1024);
        readonly Dictionary<Type, bool> overrides = [];

        public void Admit(Component component)
        {
            if (!Overrides(component.GetType())) return;
            // With orders -400, 0 and 100 listed, a younger newcomer of order 0 passes only the
            // 100 and goes in at index 2.
            var rank = (order(component), component.Serial);
            int place = members.Count;
            while (place > 0 && (order(members[place - 1]), members[place - 1].Serial).CompareTo(rank) > 0) place--;
            members.Insert(place, component);
        }

        /// <summary>
        /// Removal waits for the end of the loop, since changing the list inside the foreach would
        /// throw; for the same reason no step may call StartNewcomers.
        /// </summary>
        public void Run()
        {
            bool anyGone = false;
            foreach (var component in members)
            {
                if (component.ActiveAndEnabled) component.Call(step);
                else anyGone |= component.IsDestroyed;
            }
            if (anyGone) members.RemoveAll(static component => component.IsDestroyed);
        }

        public bool Overrides(Type type)
        {
            // The step methods are protected internal, which reflection counts as non-public.
            const BindingFlags Callbacks = BindingFlags.Instance | BindingFlags.NonPublic;
            if (!overrides.TryGetValue(type, out bool does))
                overrides[type] = does = type.GetMethod(method, Callbacks, [])!.DeclaringType != typeof(Component);
            return does;
        }
    }
}
