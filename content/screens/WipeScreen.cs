using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The band with the logo that sweeps across the screen in a second.</summary>
public static class WipeScreen
{
    public static SceneObject Build()
    {
        var band = Box("Band", new Image { Sprite = new("Sprites/wipe") }, Picture("logo").Sized(640, 220)).Inactive();
        var graph = new StateGraph().Triggers("Clear");
        graph.Base.State("Idle");
        graph.Base.State("Wipe", new Sweep(band)).Lasts(1).Calls(0.45f, nameof(TransitionCanvas.TransitionReady))
            .FromAny("Clear").Again().To("Idle", Condition.Ended);
        return Screen("Wipe", ScreenOrder.Wipe, new Animator { Graph = graph },
            new AudioSource { Clip = Sounds.One("wipe") }, new TransitionCanvas(), band);
    }

    sealed class Sweep(SceneObject band) : StateBehaviour
    {
        const float Covered = 0.36f, Uncovering = 0.58f;

        /// <summary>In screen widths: so wide that the picture's solid middle covers the screen.</summary>
        const float HalfWidth = 0.8f;

        public override void OnStateEnter(Animator animator, in StateInfo state, int layer) => Show(0);
        public override void OnStateUpdate(Animator animator, in StateInfo state, int layer) => Show(state.NormalizedTime);
        public override void OnStateExit(Animator animator, in StateInfo state, int layer) => band.SetActive(false);

        void Show(float time)
        {
            float coming = Maths.InverseLerp(Covered, 0, time), going = Maths.InverseLerp(Uncovering, 1, time);
            float middle = 0.5f + (going * going - coming * coming) * (HalfWidth + 0.5f);
            band.Rect.AnchorMin.X = middle - HalfWidth;
            band.Rect.AnchorMax.X = middle + HalfWidth;
            band.SetActive(true);
        }
    }
}
