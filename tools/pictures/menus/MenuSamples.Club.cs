namespace Blueline.Pictures;

// Where the club and its players are named.
public static partial class MenuSamples
{
    public static void ClubFounding(ScreenStage stage) => stage.Start(newcomer: true);
    public static void ClubEditor(ScreenStage stage) => stage.Open(MenuNames.ClubEditor);
    public static void ClubUnnamed(ScreenStage stage) => stage.Open<EditTeamInfo>().TeamName.Value = "";

    public static void ClubNamedByPad(ScreenStage stage)
    {
        stage.Open<EditTeamInfo>().TeamName.BeginEditing();
        Input.Feed.Press(Key.PadUp);
        stage.Studio.Frames(1);
        Input.Feed.Release(Key.PadUp);
    }

    public static void RenamePlayer(ScreenStage stage) =>
        stage.Open<RenamePlayerPopup>().SetPlayer(FranchiseTeamManager.Instance!.GetFranchise().Squad.Last());
}
