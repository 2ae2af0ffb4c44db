using Blueline.Platform;

namespace Blueline.Pictures;

// The developers' own scenes.
public static partial class Samples
{
    public static void GeneratorTest(ScreenStage stage) => stage.Studio.Load(SceneNames.GeneratorTest);

    public static void LeagueTest(ScreenStage stage)
    {
        MenuSamples.ClubStandings(stage);
        stage.Studio.Load(SceneNames.LeagueTest);
    }

    public static void SampleLeague(ScreenStage stage)
    {
        stage.Studio.Load(SceneNames.SampleLeague);
        var nextStep = (Button)World.Find<FocusScope>()!.Default!;
        for (int press = 0; press < 5; press++) nextStep.Click();
    }

    public static void TouchTest(ScreenStage stage)
    {
        stage.Studio.Load(SceneNames.TouchTest);
        var feed = Input.Feed;
        feed.Touch(PointerPhase.Down, new(300, 160));
        feed.Touch(PointerPhase.Down, new(820, 140), finger: 1);
        for (int step = 1; step < 9; step++)
        {
            stage.Studio.Frames(4);
            feed.Touch(PointerPhase.Move, new(300 + 50 * step, 160 + 30 * step));
            feed.Touch(PointerPhase.Move, new(820 + 30 * step, 140 + 20 * step), finger: 1);
        }
        feed.Touch(PointerPhase.Up, new(1090, 320), finger: 1);
    }

    public static void PuckTest(ScreenStage stage)
    {
        stage.Studio.Load(SceneNames.PuckTest);
        var feed = Input.Feed;
        feed.Touch(PointerPhase.Down, new(420, 160));
        stage.Studio.Frames(4);
        feed.Touch(PointerPhase.Move, new(640, 220));
    }

    public static void CrowdTest(ScreenStage stage) => stage.Studio.Load(SceneNames.CrowdTest);
    public static void PortraitTest(ScreenStage stage) => stage.Studio.Load(SceneNames.PortraitTest);

    public static void ButtonTest(ScreenStage stage) => stage.Studio.Load(SceneNames.ButtonTest);

    public static void SkaterTest(ScreenStage stage)
    {
        stage.Studio.Load(SceneNames.SkaterTest);
        stage.Studio.Until(() => World.Find<SkaterTest>()?.Instructor.Enabled == true);
        stage.Studio.Seconds(2);
        Input.Feed.Touch(PointerPhase.Down, new(500, 420));
        Input.Feed.Touch(PointerPhase.Up, new(560, 500));
    }

    /// <summary>Two others have pictures, and the player presses the third button.</summary>
    public static void PictureTest(ScreenStage stage)
    {
        var users = LocalPlatform.Current.Machine.Users;
        foreach (string name in new[] { "Astronaut", "Rabbit" })
        {
            LocalPlatform.Current.Cloud.Steering.SwitchTo(users.Add(name));
            stage.Studio.Frames(3);
            ProfilePictureCache.Instance!.SetCurrentUserProfilePicture(
                Assets.RequireFile<Texture>("Sprites/" + PlayerCollectionController.PortraitName(name)),
                ProfilePictureCache.ProfilePictureSource.kChosenGameImage);
            stage.Studio.Seconds(1);
        }
        LocalPlatform.Current.Cloud.Steering.SwitchTo(users.Add("Robin"));
        stage.Studio.Load(SceneNames.PictureTest);
        stage.Studio.Seconds(2);
        World.FindAll<Button>().Single(button => button.Owner.Name == "Caveman").OnClick.Raise();
    }
}
