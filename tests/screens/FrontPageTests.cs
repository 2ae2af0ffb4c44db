/*
 * Drives the title screen as a player would, with keys, pad and pointer, and follows the way into
 * a match and back again. Most tests open the title screen, make their choices, wait for the match
 * and then look at its teams, clock or state. The last one feeds random input for a long time and
 * checks that the game never stands still without a menu.
 */
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

public class FrontPageTests
{
    [Theory, InlineData(Key.Enter), InlineData(Key.Escape)]
    public void EnterStartsTheGentlestMatchAndItsResultLeadsBack(Key leaving)
    {
        OpenTitleScreen();
        Tap(Key.Enter);
        var match = WaitForMatch();
        Assert.Same(match.HomeTeam, match.HumanTeam);
        Assert.Equal(["Assisted", "Rookie"], match.Teams.Select(team => team.teamDifficultySettings.Name));

        match.HomeTeam.score = 9;
        // With nine goals for the home side, the third horn ends the match without overtime.
        for (int period = 0; period < 3; period++) match.SoundHorn();
        match.UntilState(StatePaths.MatchResults);
        Tap(leaving);
        Assert.Contains("YOU WIN!", Shown);
        Assert.Contains("9", Shown);
        // The first tap leaves the result on the screen; only a second one, after this wait, leads
        // back to the title.
        match.For(2.1f);
        Tap(leaving);
        WaitForTitleScreen();
    }

    [Fact]
    public void WhatIsChosenWithThePadIsPlayedAndStillThereAfterwards()
    {
        OpenTitleScreen();
        // The home team leafs past the away team; then two computers, of which the away side is one level better.
        Tap(Key.PadLeft, Key.PadRight, Key.PadDown, Key.PadDown, Key.PadDown, Key.PadRight, Key.PadDown, Key.PadLeft);
        // Sorted on both sides, so the comparison covers which texts are shown and how often, but
        // not their order.
        var form = Shown.Order().ToList();
        Tap(Key.PadSouth);
        var match = WaitForMatch();
        Assert.Null(match.HumanTeam);
        Assert.Equal(["TUM Rookie", "PBN Amateur"],
            match.Teams.Select(team => $"{team.teamData.Abbreviation} {team.teamDifficultySettings.Name}"));

        // Opens the pause, goes up to the way out and answers the question with the choice on its
        // left.
        Tap(Key.PadStart, Key.PadUp, Key.PadSouth, Key.PadLeft, Key.PadSouth);
        WaitForTitleScreen();
        Assert.Equal(form, Shown.Order());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void ALevelMatchOfAnyLengthGoesThroughOneOvertimeToTheShootout(int choice)
    {
        OpenTitleScreen();
        var page = World.Find<FrontPage>()!;
        // One index sets all three selectors, so the rows cover three values of each but not their
        // combinations.
        page.Length.Index = page.Players.Index = page.Stadium.Index = choice;
        page.Play();
        var match = WaitForMatch();
        Assert.Same(MatchContent.TimeProfiles[choice], match.Clock.timeProfile);

        // Three horns end regulation with the score level, and the fourth ends an overtime without
        // a goal.
        for (int period = 0; period < 3 + 1; period++) match.SoundHorn();
        match.UntilState(StatePaths.ShootoutInPlay);
        Assert.Equal(Rulebooks.League, match.Rulebook);
    }

    [Fact]
    public void EveryPictureThatAScreenMayShowIsThere()
    {
        OpenTitleScreen();
        Tap(Key.Left);
        foreach (var team in TeamContent.Teams.teams)
        {
            Tap(Key.Right);
            ReadAllPictures();
            // A throwaway TeamData carries the kit, so the team's own ActiveKit is left alone.
            foreach (var kit in team.Kits) Assert.NotNull(new TeamData { ActiveKit = kit }.GetKit2DSprite().Texture);
        }
        Tap(Key.Enter);
        WaitForMatch();
        ReadAllPictures();

        // Nothing is asserted here: reading the texture is the check, and only an exception can
        // fail it. Images without a sprite are passed over.
        static void ReadAllPictures() => World.FindAll<Image>(includeInactive: true).ForEach(image => _ = image.Sprite?.Texture);
    }

    [Fact]
    public void TenMinutesOfMashingNeitherBreakNorLockTheScreens()
    {
        const int Seed = 5;
        OpenTitleScreen(Seed);
        var dice = new Random(Seed);
        Key[] keys = [Key.Enter, Key.Escape, Key.Space, Key.Up, Key.Down, Key.Left, Key.Right, Key.PadSouth, Key.PadEast,
            Key.PadStart];
        var seen = new HashSet<Match>();
        // 36,000 frames are ten minutes at sixty frames a second.
        for (int frame = 0; frame < 10 * 60 * 60; frame++)
        {
            var key = keys[dice.Next(keys.Length)];
            // A pressed key stays down until the same key is drawn again and released, which takes
            // about eleven frames on average, so keys overlap and are held.
            if (dice.Next(12) == 0) Input.Feed.Press(key);
            else Input.Feed.Release(key);
            Input.Feed.MousePosition = dice.Next(30) == 0 ? new(dice.Next(1280), dice.Next(720)) : Input.Feed.MousePosition;
            if (dice.Next(10) == 0)
                Input.Feed.Touch(dice.Next(2) == 0 ? PointerPhase.Down : PointerPhase.Up, Input.Feed.MousePosition);
            World.Current.Step();
            seen.UnionWith(World.Running<Match>());
            bool menuIsOpen = World.Running<FocusScope>().Count > 0;
            Assert.True(Time.Scale > 0 || menuIsOpen, $"Seed {Seed}: time stands still without a menu in frame {frame}.");
        }
        // Without this, a run stuck in its first match or on the title screen would pass.
        Assert.True(seen.Count > 1, $"Seed {Seed}: only {seen.Count} matches were started.");
    }
}
