using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The band with the logo that sweeps across the screen in three quarters of a second.</summary>
public static class WipeScreen
{
    public static SceneObject Build()
    {
        var band = Box("Band", new Image { Sprite = new("Sprites/wipe") }, Picture("logo").Sized(640, 220)).Inactive();
        var graph = new StateGraph(MachineRole.Interface).Triggers(TransitionCanvas.ClearTrigger);
        graph.Base.State("Idle");
        graph.Base.State("Wipe").Animates(band.Shows(true), Sweep(band.Rect))
            .Calls(0.47f, nameof(TransitionCanvas.TransitionReady))
            .FromAny(TransitionCanvas.ClearTrigger).Again().To("Idle", Condition.Ended);
        return Screen("Wipe", ScreenOrder.Wipe, new Animator { Graph = graph },
            new AudioSource { Clip = Sounds.One("wipe") }, new TransitionCanvas(), band);
    }

    /// <summary>It moves the middle of the band, in screen widths.</summary>
    static Tween Sweep(UiRect band)
    {
        // So wide that the picture's solid middle covers the screen.
        const float HalfWidth = 0.8f;

        return Tweens.Number(band, nameof(Sweep), from: -HalfWidth, () => band.AnchorMin.X + HalfWidth, Put)
            .To(0.5f, 0.3f, Ease.Out).Hold(0.12f).To(1 + HalfWidth, 0.34f, Ease.In);

        void Put(float middle)
        {
            band.AnchorMin.X = middle - HalfWidth;
            band.AnchorMax.X = middle + HalfWidth;
        }
    }
}
