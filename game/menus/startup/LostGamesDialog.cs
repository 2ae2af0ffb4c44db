using static Nimbar.Cloud.SavesFile;

namespace ZazovaZido;

/// <summary>
/// Says at the start that the saved games can't be played, and where they stay. Until the player begins anew nothing is saved,
/// so the next start asks again.
/// </summary>
public sealed class LostGamesDialog : Component
{
    public required SceneObject Panel;
    public required Text Message, Place;
    public required Button Leave, Begin;

    public void Show(FileFault fault)
    {
        Panel.SetActive(fault != FileFault.None);
        if (fault == FileFault.None) return;
        Message.Value = Localisation.Get($"LostGames/{fault}");
        Place.Value = Localisation.Format("LostGames/Place", NameToKeep, Folder);
    }

    protected override void Created()
    {
        Listen(Leave.OnClick, World.Current.Quit);
        Listen(Begin.OnClick, () =>
        {
            BeginAnew();
            Show(Fault);
        });
    }

    protected override void Started() => Show(Fault);

    protected override void Step()
    {
        if (Panel.ActiveSelf && BackKey.Take()) Leave.Click();
    }
}
