using static Nimbar.Cloud.SavesFile;

namespace ZazovaZido;

/// <summary>
/// Says at the start that the saved games can't be played, and where they stay. Until the player begins anew nothing is saved,
/// so the next start asks again. Where older ones are played, it says why and from when; where only a part is damaged, which.
/// </summary>
public sealed class LostGamesDialog : Component
{
    public required SceneObject Panel;
    public required Text Message, Place;
    public required Button Leave, Begin, GoOn;

    static readonly TimeSpan ShortestAge = TimeSpan.FromSeconds(1);

    readonly List<string> lostParts = [];
    bool tellsOfSetback;

    /// <summary>The player has something to read before he plays.</summary>
    public bool HasNews
    {
        get
        {
            while (!tellsOfSetback && TakeLost() is { } part) Tell(part);
            return Panel.ActiveSelf;
        }
    }

    public void Show(FileFault fault)
    {
        Offer(goingOn: false);
        Message.Value = Localisation.Get($"LostGames/{fault}");
        Place.Value = Localisation.Format("LostGames/Place", NameToKeep, Folder);
        Panel.SetActive(true);
    }

    /// <param name="age">Of the games that are played. None if nobody knows.</param>
    public void Show(FileSetback setback, TimeSpan? age)
    {
        tellsOfSetback = true;
        Offer(goingOn: true);
        string message = Localisation.Get($"LostGames/File{setback}");
        if (age is { } known)
        {
            string span = (known < ShortestAge ? ShortestAge : known).GetDeliveryString();
            message += " " + Localisation.Format("LostGames/Older", span);
        }
        Message.Value = message;
        Place.Value = Localisation.Format($"LostGames/File{setback}Place", Folder);
        Panel.SetActive(true);
    }

    protected override void Created()
    {
        Listen(Leave.OnClick, World.Current.Quit);
        Listen(GoOn.OnClick, () =>
        {
            lostParts.Clear();
            tellsOfSetback = false;
            Panel.SetActive(false);
        });
        Listen(Begin.OnClick, () =>
        {
            BeginAnew();
            Panel.SetActive(false);
        });
    }

    protected override void Started()
    {
        if (Fault != FileFault.None) Show(Fault);
        else if (Setback != FileSetback.None) Show(Setback, SetbackAge);
    }

    protected override void Step()
    {
        if (HasNews && BackKey.Take()) (GoOn.Owner.ActiveSelf ? GoOn : Leave).Click();
    }

    /// <summary>What has no name in the texts is nothing that a player would miss.</summary>
    public void Tell(string lostPart)
    {
        string name = Localisation.Find($"LostGames/Parts/{lostPart}") ?? Localisation.Find($"GameModes/{lostPart}") ?? "";
        if (name is "") return;
        lostParts.Add(name);
        Message.Value = Localisation.Format("LostGames/Part", string.Join(", ", lostParts));
        Place.Value = Localisation.Format("LostGames/PartPlace", Folder);
        Offer(goingOn: true);
        Panel.SetActive(true);
    }

    void Offer(bool goingOn)
    {
        GoOn.Owner.SetActive(goingOn);
        Leave.Owner.SetActive(!goingOn);
        Begin.Owner.SetActive(!goingOn);
    }
}
