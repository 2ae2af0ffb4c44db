namespace Blueline.Pictures;

/// <summary>
/// Every screen and popup with sample data. Each public method is one, offered under its name: <c>LostGames</c> as
/// "lost-games". There is a file for each subject.
/// </summary>
public static partial class Samples
{
    public static void Notch(ScreenStage stage)
    {
        MenuSamples.Hub(stage);
        World.Spawn(NotchOverlay.Build());
    }

    public static void LostGames(ScreenStage stage)
    {
        stage.Put(LostGamesScreen.Build()).Take(out LostGamesDialog dialog);
        dialog.Show(Nimbar.Cloud.SavesFile.FileFault.Damaged);
    }

    public static void MissingGames(ScreenStage stage)
    {
        stage.Put(LostGamesScreen.Build()).Take(out LostGamesDialog dialog);
        dialog.Show(Nimbar.Cloud.SavesFile.FileSetback.Missing, new TimeSpan(6, 23, 0, 0));
    }

    public static void LostPart(ScreenStage stage)
    {
        stage.Put(LostGamesScreen.Build()).Take(out LostGamesDialog dialog);
        dialog.Tell("franchise");
        dialog.Tell("PondCup");
    }
}
