namespace ZazovaZido;

/// <summary>
/// Holds the window open that the player closes while what he has done can't be saved, and asks. With the question before
/// him, he closes it for good.
/// </summary>
public sealed class ClosingQuestion : Component
{
    public required SceneObject Panel;
    public required Button Leave, Stay;

    // Behind the splash screen nothing has been done yet.
    static bool HasBegun => World.Current.Scenes.Named(SceneNames.PreFrontEnd) is null;

    protected override void Created()
    {
        World.Current.MayClose = MayClose;
        Listen(Leave.OnClick, World.Current.Quit);
        Listen(Stay.OnClick, () => Panel.SetActive(false));
    }

    protected override void Step()
    {
        if (Panel.ActiveSelf && BackKey.Take()) Stay.Click();
    }

    bool MayClose()
    {
        if (Panel.ActiveSelf || !HasBegun || Nimbar.Cloud.SavesFile.SaveNow()) return true;
        World.Find<MatchHUDGame>()?.Interrupt();
        Panel.SetActive(true);
        return false;
    }
}
