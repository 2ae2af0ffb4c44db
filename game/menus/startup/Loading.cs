namespace ZazovaZido;

/// <summary>The screen that covers every change of scene. There is one, and it is hidden until it is asked for.</summary>
public sealed class Loading : Singleton<Loading>
{
    sealed class Events
    {
        public readonly Event OnShow = new(), OnHide = new();
    }

    public required SceneObject LoadingText;

    /// <summary>The first frames of a match, in which it falls into place, are not to be seen.</summary>
    public int DelayFramesToHideMatchInitialisation;

    public static Event OnLoadingScreenShow => World.Shared<Events>().OnShow;
    public static Event OnLoadingScreenHide => World.Shared<Events>().OnHide;

    public void Show(bool showText)
    {
        StopRoutines();
        LoadingText.SetActive(showText);
        Owner.SetActive(true);
        OnLoadingScreenShow.Raise();
    }

    public void Hide(bool delay)
    {
        if (delay && Owner.ActiveInHierarchy) Run(HideLater());
        else HideNow();
    }

    protected override void Established() => Owner.SetActive(false);

    IEnumerator<Wait> HideLater()
    {
        for (int frame = 0; frame < DelayFramesToHideMatchInitialisation; frame++) yield return Wait.NextFrame;
        HideNow();
    }

    void HideNow()
    {
        Owner.SetActive(false);
        OnLoadingScreenHide.Raise();
    }
}
