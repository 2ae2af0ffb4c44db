namespace Blueline.Engine;

/// <summary>The words in which interface clips are written. Each names a property of a box and its first value.</summary>
/// <example><code>
/// var graph = new StateGraph(MachineRole.Interface).Triggers("Open");
/// graph.Base.State("Shut").Animates(lid.Turns(0).To(3, 0.4f).To(0, 0.4f)).Loops().To("Opening", "Open").Blend(0.1f);
/// graph.Base.State("Opening")
///     .Animates(lid.Turns(0).To(100, 0.5f, Ease.Overshoot), prize.Fades(0).Hold(0.3f).To(1, 0.2f))
///     .Raises(0.5f, page.Reveal);
/// chest.Animated(graph);
/// </code></example>
public static class Tweens
{
    extension(SceneObject box)
    {
        /// <summary>Runs a graph on real time, which goes on in a pause, unless told otherwise.</summary>
        public SceneObject Animated(StateGraph graph, AnimatorUpdateMode clock = AnimatorUpdateMode.Unscaled) =>
            box.With(new Animator { Graph = graph, UpdateMode = clock });

        /// <summary>Plays one clip whenever the box is shown.</summary>
        public SceneObject Playing(params Tween[] clip)
        {
            var graph = new StateGraph(MachineRole.Interface);
            graph.Base.State("Once").Animates(clip);
            return box.Animated(graph);
        }

        /// <summary>Plays one clip again and again while the box is shown.</summary>
        public SceneObject Looping(params Tween[] clip)
        {
            var graph = new StateGraph(MachineRole.Interface);
            graph.Base.State("Loop").Animates(clip).Loops();
            return box.Animated(graph);
        }

        /// <summary>Away from the place that the layout gives it.</summary>
        public Tween<Vector2> Moves(Vector2 from)
        {
            var rect = box.Rect;
            return Pair(rect, nameof(Moves), from, () => rect.Shift, shift => rect.Shift = shift);
        }

        public Tween<float> Scales(float from) => new(ScaleOf(box.Rect), from, static scale => new(scale, scale, 0, 0));

        /// <summary>Width and height each by a factor of its own.</summary>
        public Tween<Vector2> Stretches(Vector2 from) => new(ScaleOf(box.Rect), from, static scale => scale.AsVector4());

        /// <summary>Degrees, anticlockwise.</summary>
        public Tween<float> Turns(float from)
        {
            var rect = box.Rect;
            return Number(rect, nameof(Turns), from, () => rect.Rotation, degrees => rect.Rotation = degrees);
        }

        /// <summary>The box and all in it.</summary>
        public Tween<float> Fades(float from)
        {
            var group = GroupOf(box);
            return Number(group, nameof(Fades), from, () => group.Alpha, alpha => group.Alpha = Maths.Clamp01(alpha));
        }

        /// <summary>The colour of the first graphic at or below the box.</summary>
        public Tween<Color> Tints(Color from)
        {
            box.Take(out Graphic graphic);
            var channel = new Channel(graphic, nameof(Tints), () => graphic.Color.ToVector(),
                numbers => graphic.Color = Color.From(numbers));
            return new(channel, from, static color => color.ToVector());
        }

        /// <summary>Whether it is active. This is for what lies below the animator, which stops with its own box.</summary>
        public Tween<bool> Shows(bool from) => Flag(box, nameof(Shows), from, () => box.ActiveSelf, box.SetActive);

        /// <summary>Whether the widgets in it are out of use.</summary>
        public Tween<bool> Locks(bool from)
        {
            var group = GroupOf(box);
            return Flag(group, nameof(Locks), from, () => !group.Interactable, locked => group.Interactable = !locked);
        }
    }

    public static Tween<float> Fills(this Image image, float from) =>
        Number(image, nameof(Fills), from, () => image.FillAmount, amount => image.FillAmount = amount);

    public static Tween<bool> Switches(this Toggle toggle, bool from) =>
        Flag(toggle, nameof(Switches), from, () => toggle.IsOn, toggle.SetByAnimation);

    /// <summary>Any other number. Tweens with the same target and name are about the same one.</summary>
    public static Tween<float> Number(object target, string name, float from, Func<float> read, Action<float> write) =>
        new(new(target, name, () => new(read()), numbers => write(numbers.X)), from, static number => new(number));

    static Tween<Vector2> Pair(object target, string name, Vector2 from, Func<Vector2> read, Action<Vector2> write) =>
        new(new(target, name, () => read().AsVector4(), numbers => write(numbers.AsVector2())), from,
            static pair => pair.AsVector4());

    static Tween<bool> Flag(object target, string name, bool from, Func<bool> read, Action<bool> write) =>
        new(new(target, name, () => NumbersOf(read()), numbers => write(numbers.X > 0.5f)), from, NumbersOf);

    static Vector4 NumbersOf(bool flag) => flag ? Vector4.One : Vector4.Zero;

    static Channel ScaleOf(UiRect rect) =>
        new(rect, nameof(UiRect.Scale), () => rect.Scale.AsVector4(), numbers => rect.Scale = numbers.AsVector2());

    // Clips have a group of their own, so that they never undo what code has set in another.
    static CanvasGroup GroupOf(SceneObject box) =>
        box.Components.OfType<CanvasGroup>().FirstOrDefault(group => group.IsAnimated)
            ?? box.Add(new CanvasGroup { IsAnimated = true });
}
