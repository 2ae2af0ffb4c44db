namespace Blueline.Pictures;

/// <summary>Works the gallery by the arrow keys and Enter.</summary>
sealed class KeyVisit(Studio studio, Gallery gallery) : GalleryVisit(studio, gallery, "keys")
{
    const int MostSteps = 8;

    static Widget Selected => Ui.Current.TopScope!.Selected!;

    public override void Play()
    {
        Studio.Tap("Right");
        Check(Selected == Gallery.Scout, "the spotlight keeps the keys at its control");
        Studio.Tap("Return");
        CheckScouted();

        float start = Scrolled;
        for (int step = 0; step < MostSteps; step++) Studio.Tap("Down");
        Studio.Seconds(0.5f);
        Check(Scrolled > start && Gallery.List.Viewport.Contains(Selected.Owner.Rect.ScreenCenter), "the list follows the keys");
        for (int place = 0; place < Gallery.Line.Length; place++)
        {
            Studio.Tap("Up");
            Studio.Tap("Return");
            CheckPut(place, Selected.Owner);
        }

        Go("Right", () => Selected.Owner == Showcase.Owner);
        CheckTurning(() => Studio.Tap("Right"));
        Go("Up", () => Selected == Gallery.Name);
        Studio.Tap("Return");
        Studio.Write(LineName);
        Studio.Tap("Return");
        Studio.Tap("Up");
        Check(Selected == Gallery.Sign, "the keys go round from the top to the bottom of their own column");

        Go("Up", () => Selected is Toggle);
        Studio.Tap("Right");
        Studio.Tap("Return");
        Check(Selected is Toggle { IsOn: true } && Gallery.Team != Gallery.Teams[0], "a cell of the grid is chosen");
        Go("Down", () => Selected == Gallery.Sign);
        CheckSigning(sign: () => Studio.Tap("Return"), leave: () => Studio.Tap("Return"));
        Check(Selected == Gallery.Sign, "the keys return to where they were");
    }

    void Go(string key, Func<bool> arrived)
    {
        for (int step = 0; step < MostSteps && !arrived(); step++) Studio.Tap(key);
        Check(arrived(), $"{key} leads to the next control; it leads to {Selected}");
    }
}
