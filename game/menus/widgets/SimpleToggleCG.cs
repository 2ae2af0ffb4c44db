/*
 * Ties a group's alpha and its object's active state to the toggle, at once or by a short fade.
 * PlayEffect chooses between the two, and an animated change of the state is replayed through Set.
 */
namespace ZazovaZido;

/// <summary>A toggle that fades a whole group in while it is on.</summary>
public sealed class SimpleToggleCG : Toggle
{
    const float FadeSeconds = 0.1f;

    public CanvasGroup? canvasGroup;

    public override void OnDidApplyAnimationProperties()
    {
        if (canvasGroup is not null)
        {
            bool visible = !Maths.Approximately(canvasGroup.Alpha, 0);
            if (State != visible)
            {
                // State goes back to what the alpha shows, so that Set receives a real change: on
                // with alpha 0 becomes off, then Set(true).
                State = visible;
                Set(!visible);
            }
        }
        base.OnDidApplyAnimationProperties();
    }

    protected override void PlayEffect(bool instant)
    {
        if (canvasGroup is null) return;
        float alpha = IsOn ? 1 : 0;

        // A fade that went on would pull against this change.
        StopRoutines();
        if (instant)
        {
            canvasGroup.Alpha = alpha;
            canvasGroup.Owner.SetActive(IsOn);
        }
        else if (Owner.ActiveInHierarchy) Run(CrossFade(canvasGroup, alpha));
    }

    static IEnumerator<Wait> CrossFade(CanvasGroup group, float target)
    {
        float rate = (target - group.Alpha) / FadeSeconds;
        for (float elapsed = 0; elapsed < FadeSeconds;)
        {
            elapsed += Time.Delta;
            group.Alpha = Maths.Clamp01(group.Alpha + Time.Delta * rate);
            group.Owner.SetActive(group.Alpha > 0);
            yield return Wait.EndOfFrame;
        }
        // Frame times rarely add up to exactly FadeSeconds, so the end value is set outright.
        group.Alpha = target;
    }
}
