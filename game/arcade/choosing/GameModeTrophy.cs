namespace ZazovaZido;

/// <summary>The trophy for one level of a tier: an empty place until the level is won.</summary>
public sealed class GameModeTrophy : Component
{
    public const string UpState = "ArcadeTrophyUp", DownState = "ArcadeTrophyDown";

    public required SceneObject OnObject;
    public required Animator Animator;

    public bool AnimationComplete => Animator is { Enabled: true, IsFinished: true };

    public void SetWon(bool enable)
    {
        Animator.Enabled = false;
        OnObject.SetActive(enable);
    }

    public void SetTrophyChange(bool trophyUp)
    {
        Animator.Enabled = true;
        Animator.Play(trophyUp ? UpState : DownState);
    }

    protected override void WhenDisabled() => Animator.Enabled = false;
}
