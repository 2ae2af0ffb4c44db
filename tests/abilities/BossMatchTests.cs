using Blueline.Tools;

namespace Blueline.Tests;

public sealed class BossMatchTests
{
    readonly GameMode.Reward[] prizes = [.. Enumerable.Range(1, 4).Select(amount => new GameMode.Reward { Amount = amount })];
    readonly BossMatch boss;
    readonly SceneObject zones;

    public BossMatchTests()
    {
        Front.Start();
        BossScripts.ChooseFirst().Rewards = prizes;
        boss = BossScripts.Start(condition => Play.Until(condition, within: 10));
        boss.Match.UntilState(StatePaths.InPlay).For(0.1f);
        zones = World.Find<DamageZoneSequencer>()!.Owner;
        zones.SetActive(false);

        // The game waits until he has read what it is about, and the key that then starts it is no shot.
        Match.Until(() => Time.Scale == 0, within: 1).For(1.6f);
        Hands.Tap(Key.K);
        Match.For(0.5f);
    }

    Match Match => boss.Match;
    Player Skater => boss.Player!;
    Player Goalie => boss.Goalie!;
    static BossMatchHUD Hud => World.Find<BossMatchHUD>()!;

    void WearBossDownTo(float share) => Goalie.energy.SetEnergy(share * Goalie.energy.ScaledHP, source: null, fromRegen: true);

    void GoTo(Vector2 place)
    {
        Skater.movementAI.WarpToTarget(place, 0);
        Match.For(0.2f);
    }

    void UntilResult() => Match.Until(() => Match.StateManager.State(StatePaths.MatchResults).Active, within: 10);

    [Fact]
    public void RewardsFallAtTheirMarksAndOnlyThoseSkatedOverAndTheGoalsAreWon()
    {
        Assert.Equal([Skater, Goalie], Match.Players.Where(player => player.Owner.ActiveSelf));
        Assert.Equal((Skater, BossTemplates.Look), (Match.PossessionPlayer, Goalie.playerData.Appearance.PlayerType));
        Assert.Equal([0.75f, 0.5f, 0.25f], boss.Rewards.Select(mark => mark.NormalisedEnergyRemaining));

        GoTo(new(11, 10));
        WearBossDownTo(0.45f);
        Match.For(1);
        Assert.Equal([(prizes[0], false), (prizes[1], false)], boss.RewardPickups.Select(one => (one.Reward, one.CanPickup)));

        Match.For(1.5f);
        var pickup = boss.RewardPickups[1];
        Assert.True(Vector2.Distance(pickup.AimedTarget, pickup.RinkPosition) < 0.3f);
        Assert.True(Hud.RewardPickupMarker.Owner.ActiveSelf);
        Assert.Equal([Hud.ClaimedReward, Hud.ClaimedReward, Hud.UnclaimedRewardNext], Hud.RewardMarkers.Select(one => one.Color));

        boss.RewardPickups[0].Owner.Position = new(0, 0, -20);
        GoTo(pickup.RinkPosition);
        Match.PutInNet(Match.AwayTeam);
        UntilResult();
        GoTo(boss.RewardPickups[0].RinkPosition);
        Assert.Equal([prizes[1].Amount, prizes[3].Amount], boss.CollectedRewards.Select(reward => reward.Amount));
    }

    [Fact]
    public void ASavedPuckVanishesAndAHeapGivesOneNewPuck()
    {
        GoTo(new(0, 18));
        Hands.Tap(Key.K);
        Match.Until(() => !Match.Puck.Owner.ActiveSelf, within: 3).For(0.5f);
        Assert.InRange(Goalie.EnergyNormalisedToScaledHP, 0.5f, 0.99f);
        Assert.True(Hud.PuckMarker.Owner.ActiveSelf);
        Assert.True(Match.Stadium.bigScreenCamera!.Owner.Forward.Y < 0, "The big screen shows the roof.");

        GoTo(boss.PucksLocations[0]);
        GoTo(boss.PucksLocations[1]);
        Assert.Equal(Skater, Match.PossessionPlayer);
        Assert.Equal([boss.PucksPerHeap - 1, boss.PucksPerHeap], boss.PuckHeaps.Take(2).Select(heap => heap.RemainingPucks));
        Assert.False(Hud.PuckMarker.Owner.ActiveSelf);
    }

    [Fact]
    public void TheMarkerLeadsToTheLoosePuckSinceNoHeapGivesAnother()
    {
        Match.Launch(new(3, 0, 29), Vector3.Zero);
        Match.For(0.1f);
        Assert.True(Hud.PuckMarker.Owner.ActiveSelf);
        Assert.Equal(Match.Puck.RinkPosition, boss.NextPuckLocation(Skater.RinkPosition));
        Match.Puck.Shot.InProgress = true;
        Match.For(0.1f);
        Assert.False(Hud.PuckMarker.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData(-10)]
    [InlineData(5)]
    public void WhoHoldsShootOnTheWayToALoosePuckFetchesAndShootsIt(float upIce)
    {
        Match.PuckGoesLoose();
        GoTo(new(0, upIce));
        Match.Puck.ResetPuck(new(0, 0.03f, upIce + 6));
        Input.Feed.Press(Key.Up);
        Input.Feed.Press(Key.K);
        Match.Until(() => Match.PossessionPlayer == Skater, within: 2);
        Match.Until(() => Skater.Motion.CurrentAnimationState == AnimationState.SlapShot, within: 2);
    }

    [Fact]
    public void WhoStaysInAHeapFindsHisNextPuckThere()
    {
        GoTo(boss.PucksLocations[0]);
        Match.PuckGoesLoose();
        Match.OnShotSaved.Raise(Goalie, Vector2.Zero);
        Match.For(0.9f);
        Assert.Null(Match.PossessionPlayer);
        Match.For(0.2f);
        Assert.Equal((Skater, boss.PucksPerHeap - 1), (Match.PossessionPlayer, boss.PuckHeaps[0].RemainingPucks));
    }

    [Fact]
    public void APuckThatTheBossHoldsIsLoosenedBeforeItVanishes()
    {
        Match.PossessionPlayer = Goalie;
        Match.OnShotSaved.Raise(Goalie, Vector2.Zero);
        Assert.Equal((null, false), (Match.PossessionPlayer, Match.Puck.Owner.ActiveSelf));
    }

    [Fact]
    public void TheEndOfASaveLeavesHimThePuckThatHeHasFetchedSince()
    {
        Match.OnGoalieFinishSave.Raise(Goalie);
        Assert.Equal((Skater, true), (Match.PossessionPlayer, Match.Puck.Owner.ActiveSelf));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatPassesTheBossStaysOnTheIceUnlessItWasAShotThatHasMetTheBoards(bool isShot)
    {
        Match.PuckGoesLoose();
        Match.Launch(new(4, 0.1f, 12), new(0, 0, 20)).Puck.Shot.InProgress = isShot;
        Match.OnGoalieFinishSave.Raise(Goalie);
        Match.For(0.6f);
        Assert.True(Match.Puck.Owner.ActiveSelf);
        Match.For(0.6f);
        Assert.Equal(!isShot, Match.Puck.Owner.ActiveSelf);
    }

    [Fact]
    public void WhoRunsAgainstTheBackOfTheNetIsLedOutFromBehindTheBoss()
    {
        Skater.movementAI.WarpToTarget(new(0.2f, 29), 180);
        Input.Feed.Press(Key.Down);
        Match.For(1.5f);
        Assert.True(Skater.RinkPosition.Y < RinkConstants.kGoalLineOffset);
    }

    [Fact]
    public void SlowMotionEndsWhenTheFlyingPuckVanishes()
    {
        Match.Launch(new(0, 0.1f, 0), new(0, 0, 30));
        Match.Puck.Shot.InProgress = true;
        Match.Puck.Shot.SetUnstoppable(true, Skater, false);
        Match.Presenter.SetSlowMotionActive(true);
        Match.OnShotSaved.Raise(Goalie, Vector2.Zero);
        Assert.False(Match.Puck.Owner.ActiveSelf);
        Match.Until(() => Time.Scale == 1, within: 1);
    }

    [Fact]
    public void AfterAPuckHasLeftTheRinkTheDuelGoesOnFromAHeap()
    {
        Match.PuckGoesLoose();
        Match.Launch(new(10, 4, 10), new(30, 3, 0)).UntilState(StatePaths.StopPlayNormal, within: 3);
        Match.UntilState(StatePaths.InPlay, within: 3).For(0.5f);
        var start = Skater.RinkPosition;
        Input.Feed.Press(Key.Down);
        Match.For(1);
        Input.Feed.Release(Key.Down);
        Assert.True(Skater.RinkPosition.Y < start.Y - 1);

        zones.SetActive(false);
        GoTo(boss.PucksLocations[0]);
        GoTo(new(0, 18));
        Hands.Tap(Key.K);
        Match.Until(() => Goalie.EnergyNormalisedToScaledHP < 1, within: 3);
    }

    [Fact]
    public void ZonesWarnBeforeTheyStrikeAndAnExhaustedSkaterEndsTheMatch()
    {
        var zone = zones.AllBelow<DamageZone>(includeInactive: true)[0];
        float warnedAt = 0;
        zones.SetActive(true);
        Match.Until(() =>
        {
            zone.Owner.Position = Skater.Position - zone.MeshHolder!.Mesh!.Vertices[0].Position * 0.99f;
            zone.DamageAmount = float.MaxValue;
            warnedAt += zone.CurrentState == DamageZone.State.Activate ? 0 : Time.Delta;
            return Skater.Energy <= 0;
        }, within: 4);
        Assert.InRange(warnedAt, 2, 2.3f);
        UntilResult();
        Assert.Empty(boss.CollectedRewards);
    }
}
