namespace Blueline.Tests;

public class ClubNamingTests
{
    [Fact]
    public void TheShortNameFollowsTheNameUntilThePlayerWritesHisOwn()
    {
        Front.Start();
        var editor = Front.Open<EditTeamInfo>();
        editor.ShortName.Value = "OWN";
        Assert.Equal(["OWN", "OWN", "OX", ""], ((string[])["Ice Wolves", "Owners", "Ox", ""]).Select(name =>
        {
            editor.TeamName.Value = name;
            return editor.ShortName.Value;
        }));

        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal(MenuNames.ClubEditor, Front.MenuName);
        Assert.False(editor.ConfirmButton.Interactable);
        Assert.Contains("Your club needs a name and a short name.", Hands.Shown);
    }

    [Fact]
    public void ANameIsWrittenAtOnceAndASecondEnterKeepsIt()
    {
        Front.Start();
        Front.Open<EditTeamInfo>().TeamName.Select();
        Input.Feed.Type("Dash");
        Hands.Tap(Key.Enter, Key.Enter);
        Front.Settle();
        Assert.Equal((MenuNames.Hub, "DASH"), (Front.MenuName, FranchiseTeamManager.Instance!.GetFranchise().TeamInfo.TeamName));
    }

    [Theory]
    [InlineData(Key.Up), InlineData(Key.Down)]
    public void WhoTurnsTheCharacterByKeysFindsBackToTheForm(Key key)
    {
        Front.Start();
        var editor = Front.Open<EditTeamInfo>();
        editor.Owner.Below<CarouselKeys>()!.Select();
        Hands.Tap(Key.Right, key);
        Assert.True(key == Key.Up ? editor.TeamName.IsSelected : editor.ConfirmButton.IsSelected);
    }

    [Fact]
    public void RenamingComparesBothFieldsAndAddsAFullStopToAnInitialAlone()
    {
        Front.Start();
        var player = FranchiseTeamManager.Instance!.GetFranchise().Squad.Last();
        var pucks = EconomyController.Instance!.GetPucksCurrency()!;
        long expected = pucks.Balance - 2 * player.GetRenameInfo().Cost;

        string firstName = player.FirstName!;

        var popup = Front.Open<RenamePlayerPopup>();
        popup.SetPlayer(player);
        popup.Surname.Value = "Smith";
        popup.RenameButton.Click();
        popup.OnRenameClicked();
        Assert.Equal((firstName, "Smith"), (player.FirstName, player.LastName));

        Front.Settle();
        Front.Open<RenamePlayerPopup>().SetPlayer(player);
        popup.Initial.Value = "K";
        popup.Surname.Value = "";
        popup.Surname.Value = "Smith";
        popup.RenameButton.Click();
        Assert.Equal(("K.", "Smith", expected), (player.FirstName, player.LastName, pucks.Balance));
    }
}
