/*
 * Lets a Newcomer play from an empty temporary folder until the hub is free, then relaunches on
 * the same folder and compares the profile with the one before. Menus are photographed through the
 * newcomer's BeforePress callback and lessons after each of his steps. Both go through Photograph,
 * which keeps one picture for each moment and remembers its name in seen. Check later reads seen
 * to find lessons that never came up, so the pictures and the checks depend on the same names.
 */
using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>A new player's way from an empty data folder to the free hub, by real keys or mouse, and a restart.</summary>
public sealed class FirstHourScenario : Scenario
{
    const int Columns = 4, FramesToAppear = 55;
    const float MostMinutes = 40, NewsSeconds = 1.5f;

    readonly List<Picture> pictures = [];
    readonly HashSet<string> seen = [];
    Studio studio = null!;
    string? lesson;
    int lessonSince;

    public override string Name => "first-hour";
    public override string About => "[keys|mouse] [each]: the lessons, the club, two wins, unlock and upgrade, and a restart";

    public override void Play(Studio studio, string[] arguments)
    {
        this.studio = studio;
        bool byMouse = arguments.Contains("mouse");
        var folder = Directory.CreateTempSubdirectory("blueline-first-hour");
        try
        {
            Launch(folder);
            // Only the mouse run is given a way to point.
            var newcomer = new Newcomer(() => studio.Frames(1), studio.Hold)
            {
                Point = byMouse ? studio.Point : null, HoldMouse = studio.HoldMouse, BeforePress = PhotographMenu,
            };
            while (!Newcomer.IsFree)
            {
                // Gives up after 2400 seconds. The exception still passes the finally block, so
                // the temporary folder is deleted, but no sheet is saved.
                if (Time.RealNow > MostMinutes * 60) throw new TimeoutException("The newcomer did not get to the free hub.");
                newcomer.Step();
                PhotographLesson();
            }
            CloseNews(newcomer);
            Photograph("free");
            // Must be read before the relaunch, since Profile asks the running game and not the
            // folder.
            string before = Profile();

            Launch(folder);
            studio.Until(() => FrontEndScripts.IsSettled);
            studio.Seconds(1);
            Photograph("restarted");
            Check(before);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
        string name = byMouse ? "first-hour-mouse" : "first-hour";
        studio.Save(name, Picture.Sheet([.. pictures.Select(picture => picture.Halved())], Columns));
        if (!arguments.Contains("each")) return;
        foreach (var (index, picture) in pictures.Index()) studio.Save($"{name}-{index:00}", picture);
    }

    /// <summary>
    /// Writes what a restart must preserve as one line of text, so that two states can be compared
    /// as strings and a difference can be read in the log. Players at level 0 are left out.
    /// </summary>
    static string Profile()
    {
        var collection = PlayerCollectionController.Instance!;
        var levels = collection.CollectionPlayers.Where(player => player.ArcadeAttributes.Level > 0)
            .Select(player => $"{player.UniqueName} {player.ArcadeAttributes.Level}");
        return $"{FranchiseTeamManager.Instance!.GetFranchise().TeamInfo.TeamName}, {UserStatsAccessor.MatchesWon} wins, "
            + $"squad {string.Join(' ', collection.ActiveGameMode!.Data.SquadPlayerIDs)}, {string.Join(", ", levels)}";
    }

    void Launch(DirectoryInfo folder)
    {
        studio.Relaunch(folder.FullName);
        studio.Load(SceneNames.PreFrontEnd);
    }

    /// <summary>The season and its like greet a player as soon as he is free.</summary>
    void CloseNews(Newcomer newcomer) => studio.Until(() =>
    {
        // News may follow news, so each round waits for the front end to settle and then 1.5
        // seconds more. The loop ends with the first round in which there was no popup to close.
        studio.Until(() => FrontEndScripts.IsSettled);
        studio.Seconds(NewsSeconds);
        return !newcomer.ClosePopup();
    });

    /// <summary>
    /// Logs each problem and goes on instead of throwing, so that the others are still checked and
    /// the sheet is saved.
    /// </summary>
    void Check(string profileBefore)
    {
        string[] lessons =
        [
            LessonPrompts.Movement, LessonPrompts.Passing, LessonPrompts.MoveUp, LessonPrompts.Shooting, LessonPrompts.ChargeShot,
            LessonPrompts.SpecialCharging, LessonPrompts.Special, LessonPrompts.PokeCheck.Ask, LessonPrompts.BodyCheck.Ask,
            LessonPrompts.MatchComplete, LessonPrompts.Faceoff,
        ];
        // A lesson counts as seen only if it was photographed, so one that stayed for less than 55
        // frames is reported too.
        foreach (string missing in lessons.Except(seen)) Log.Error($"The newcomer never saw \"{missing}\".");
        Console.WriteLine($"After the restart: {Profile()}");
        if (Profile() != profileBefore) Log.Error($"Before the restart it was: {profileBefore}");
        if (!Newcomer.IsFree || Lessons.Pointer is not null) Log.Error("The hub is not free after the restart.");

        int signing = FrontEndScripts.Find<ArcadeRewardSelect>().TutorialPlayerUnlockIDs[0];
        if (PlayerCollectionController.Instance!.GetCollectionPlayerFromID(signing)!.ArcadeAttributes.Level < 2)
            Log.Error("The new character was not unlocked and upgraded.");
    }

    /// <summary>
    /// Photographs a lesson once it has stayed unchanged for 55 frames, as any change starts the
    /// count again. The welcome screen takes precedence over a lesson. Single demands that a
    /// running match has exactly one HumanGameControls and throws otherwise.
    /// </summary>
    void PhotographLesson()
    {
        var controls = Newcomer.RunningMatch?.Observers.OfType<HumanGameControls>().Single();
        string? shown = controls is null ? null : Lessons.Shown(controls);
        if (World.Find<VersusTutorialWelcome>() is { ActiveAndEnabled: true }) shown = "Welcome";
        if (shown != lesson) lessonSince = Time.Frame;
        lesson = shown;
        if (lesson is not null && Time.Frame - lessonSince >= FramesToAppear) Photograph(lesson);
    }

    void PhotographMenu()
    {
        var navigation = MenuNavigation.Instance;
        // The name joins menu, popup and pointer, so the same menu is photographed again when a
        // popup opens or the coach points elsewhere.
        Photograph($"{navigation?.GetCurrentMenu()?.Name} {navigation?.ShownPopup?.Name} {Lessons.Pointer?.Owner.Name}");
    }

    void Photograph(string moment)
    {
        // Add returns false for a name already there, which lets the callers ask on every step
        // without repeating a picture.
        if (!seen.Add(moment)) return;
        Console.WriteLine($"{Time.RealNow,5:0} s: {moment.Trim()}");
        pictures.Add(studio.Photograph());
    }
}
