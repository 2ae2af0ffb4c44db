namespace Blueline.Tests;

public sealed class DebugPanelTests
{
    static DebugPanel Panel => DebugPanel.Instance!;
    static List<DebugOption> Options => DebugOption.ListOf([SROptions.Current]);

    static void Grant()
    {
        Composition.Platform.Cloud.HasDebugAccess = true;
        World.Current.Step();
    }

    static void Press(string name) => Options.Single(option => option.Name == name).Invoke();

    static DebugOptionRow Row(string category, string name)
    {
        Panel.Categories.Index = Panel.Categories.Options.ToList().IndexOf(category);
        Front.Settle(0.1f);
        return Panel.Rows.AllBelow<DebugOptionRow>().Single(row => row.Name.Value == name);
    }

    static void Write(string text)
    {
        Input.Feed.Type(text);
        World.Current.Step();
        Hands.Tap(Key.Enter);
    }

    [Fact]
    public void ThePanelNeedsTheGrantOfThePlatformAndTheEntryCode()
    {
        Front.Start();
        Hands.Tap(Key.F1);
        Assert.Equal((null, null), (DebugPanel.Instance, World.Find<DebugButton>()));

        Grant();
        Panel.EntryCode = "42";
        Hands.Tap(Key.F1);
        Write("41");
        Assert.False(Panel.Page.ActiveSelf);

        Hands.Tap(Key.Enter);
        Write("42");
        Assert.True(Panel.Page.ActiveSelf);

        Hands.Tap(Key.Escape);
        Assert.Equal((false, null, 1), (Panel.IsOpen, Front.PopupName, Time.Scale));
    }

    [Fact]
    public void TheRowsChangeTheirOptionsAndRefuseNonsense()
    {
        Front.Start();
        Grant();
        Hands.Tap(Key.F1);
        Hands.Click(Row("Match", "Disable saving?").Choice.Owner.Rect.ScreenCenter);
        var timescale = Row("Match", "Timescale").Number;
        timescale.OnEndEdit.Raise("0.5");
        timescale.OnEndEdit.Raise("NaN");
        Hands.Tap(Key.F1);
        Assert.Equal((true, "0.5", 0.5f), (SROptions.Current.DisableSaving, timescale.Value, Time.Scale));
    }

    [Fact]
    public void OptionsComeBySortAndAllCanBePressedOutsideAMatch()
    {
        Front.Start();
        Assert.Equal(
            ["Penalise Player Position", "Penalise Human Team?", "Offside", "Icing", "Check From Behind", "Tripping", "Charging"],
            Options.Where(option => option.Category == "Match - Penalties").Select(option => option.Name));

        Options.FindAll(option => option.IsAction).ForEach(option => option.Invoke());
        Assert.Equal([TutorialConstants.kMatchPlayed], FranchiseTeamManager.Instance!.GetFranchise().Tutorials.EventLog);
    }

    [Theory]
    [InlineData("+1 Human Goal", 1, 0)]
    [InlineData("+1 AI Goal", 0, 1)]
    public void AGrantedGoalCountsLikeOneInPlay(string option, int home, int away)
    {
        var match = Play.InPlay(options: Hands.HumanAtHome);
        Press(option);
        Press(option);
        Assert.Equal((home, away, StatePaths.StopPlayGoal), (match.HomeTeam.score, match.AwayTeam.score, match.Path));
        match.UntilState(StatePaths.InPlay);
    }

    [Theory]
    [InlineData("Offside", 0)]
    [InlineData("Icing", 0)]
    [InlineData("Check From Behind", 1)]
    [InlineData("Tripping", 1)]
    [InlineData("Charging", 1)]
    public void ACallStopsPlayAndAFoulSendsTheChosenPlayerOff(string option, int sentOff)
    {
        var match = Play.InPlay(options: Hands.HumanAtHome);
        match.PossessionPlayer = match.AITeam.GetFormationPlayer(PlayerPosition.LeftWing);
        Press(option);
        match.UntilState(StatePaths.Faceoff);
        Assert.Equal(sentOff, match.AITeam.SinBinnedPlayers.Count(player => player.playerData.position == PlayerPosition.Center));
    }

    [Fact]
    public void TheKnockOutSparesTheCarrier()
    {
        var match = Play.InPlay(options: Hands.HumanAtHome);
        var carrier = match.HomeTeam.players[1];
        match.PossessionPlayer = carrier;
        Press("Knock-out");
        Assert.Equal([carrier], match.Players.Where(player => player.Energy > 0));
    }
}
