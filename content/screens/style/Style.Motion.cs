namespace Blueline.Content;

// The few ways in which things come, go and draw the eye. They run on real time, and so in a pause too.
public static partial class Style
{
    const float EntranceSeconds = 0.3f, ExitSeconds = 0.15f, PopupScale = 0.85f;

    extension(SceneObject thing)
    {
        /// <summary>Slides in from x and y away whenever it is shown.</summary>
        public SceneObject Entering(float x, float y, float delay = 0) => thing.Playing(
            thing.Moves(new(x, y)).Hold(delay).To(Vector2.Zero, EntranceSeconds, Ease.Overshoot),
            Appearance(thing, delay, EntranceSeconds));

        /// <summary>Grows or shrinks into its place whenever it is shown.</summary>
        public SceneObject Popping(float fromScale = 0.7f, float delay = 0, float seconds = EntranceSeconds) =>
            thing.Playing(Pop(thing, fromScale, delay, seconds), Appearance(thing, delay, seconds));

        public SceneObject FadingIn() => thing.Playing(Appearance(thing, delay: 0, EntranceSeconds));

        /// <summary>Breathes while it is shown.</summary>
        public SceneObject Pulsing(float amount = 0.04f, float seconds = 1.2f) => thing.Looping(Breath(thing, amount, seconds));
    }

    /// <summary>One breath, in and out, for a state that loops.</summary>
    public static Tween Breath(SceneObject thing, float amount, float seconds) => thing.Scales(1)
        .To(1 + amount, seconds / 4, Ease.Out).To(1 - amount, seconds / 2).To(1, seconds / 4, Ease.In);

    /// <summary>Gives a popup the <see cref="PopupStates"/>, in which it fades while its panel grows or shrinks.</summary>
    public static SceneObject OpeningAndClosing(SceneObject popup, SceneObject panel)
    {
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(PopupStates.In)
            .Animates(Pop(panel, PopupScale, delay: 0, EntranceSeconds), Appearance(popup, delay: 0, EntranceSeconds));
        graph.Base.State(PopupStates.Out, new DisableAnimatorParent()).Tagged(DisableAnimatorParent.ClosingTag)
            .Animates(panel.Scales(1).To(PopupScale, ExitSeconds, Ease.In), popup.Fades(1).To(0, ExitSeconds), panel.Locks(true))
            .To(PopupStates.In, Condition.Ended);
        return popup.Animated(graph);
    }

    static Tween Pop(SceneObject thing, float fromScale, float delay, float seconds) =>
        thing.Scales(fromScale).Hold(delay).To(1, seconds, Ease.Overshoot);

    /// <summary>It is solid after the first third of its entrance.</summary>
    static Tween Appearance(SceneObject thing, float delay, float seconds) =>
        thing.Fades(0).Hold(delay).To(1, seconds / 3, Ease.Linear);
}
