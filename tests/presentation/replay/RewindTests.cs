namespace Blueline.Tests;

public class RewindTests
{
    [Theory]
    [InlineData(11, 2)]
    [InlineData(3, 1)]
    [InlineData(0, 0)]
    public void TheTapeRunsBackAtDoubleSpeedAndTheWipeComesASecondBeforeAnEnd(float recorded, float wipeAfter)
    {
        var match = Replays.After(recorded);
        var recorder = match.RecorderManager;
        var tapeLook = match.Stadium.camera!.Owner.Get<RewindPostProcessEffect>()!;
        float start = Time.Now;

        match.StateManager.StopPlayRewind();
        match.Until(() => match.Presenter.TransitionCanvas.TransitionActive);

        Assert.True(tapeLook.Enabled);
        Assert.Equal(wipeAfter, Time.Now - start, tolerance: 0.05f);
        Assert.Equal(2 * wipeAfter, recorder.Duration - recorder.PlaybackTime, tolerance: 0.1f);
        match.UntilState(StatePaths.PrepareFaceoff, within: 1);
        Assert.False(tapeLook.Enabled);
    }

    [Fact]
    public void PlayGoesOnFromTheLastFaceoffWithItsClockSpotAndCooldowns()
    {
        const RinkConstants.RinkFaceoffLocation Spot = RinkConstants.RinkFaceoffLocation.NeutralDefensiveLeft;
        var match = Replays.After(1);
        var skaters = match.Players.FindAll(player => player.IsOutfield);
        var user = skaters[0];
        var bystander = skaters[1];
        foreach (var skater in skaters) skater.specialAbility!.CooldownTimeRemaining = 5;
        match.StateManager.SetNextFaceoffLocation(Spot);
        match.StateManager.StopPlayManual();
        float clock = match.UntilState(StatePaths.Faceoff).Clock.remainingTime;
        match.UntilState(StatePaths.InPlay).For(1.5f);
        match.StateManager.SetNextFaceoffLocation(RinkConstants.RinkFaceoffLocation.Center);
        foreach (var skater in skaters) skater.specialAbility!.CooldownTimeRemaining = 20;

        user.specialAbility!.BackToTheFaceOffActive = true;
        match.SpecialAbilityManager.OnBackToTheFaceOffActiveStateChange.Raise(user, true);
        match.UntilState(StatePaths.Faceoff);

        Assert.Equal(clock, match.Clock.remainingTime);
        Assert.Equal(Spot, match.StateManager.FaceoffLocation);
        Assert.Equal(20, user.specialAbility.CooldownTimeRemaining);
        Assert.Equal(5, bystander.specialAbility!.CooldownTimeRemaining);
        match.UntilState(StatePaths.InPlay);
    }

    [Fact]
    public void ASkaterWhoWasAtNoFaceoffKeepsHisCooldown()
    {
        var match = Play.Match().UntilState(StatePaths.Intro);
        var latecomer = match.HomeTeam.ActiveRinkPlayers.Find(player => player.IsOutfield)!;
        var rewind = (MatchStateRewind)match.StateManager.State(StatePaths.Rewind);
        match.StateManager.State(StatePaths.Faceoff).OnEnterState.Remove(match, rewind.OnFaceoff);
        match.UntilState(StatePaths.InPlay).HomeTeam.ActiveRinkPlayers.Remove(latecomer);
        rewind.OnFaceoff();
        match.HomeTeam.ActiveRinkPlayers.Add(latecomer);
        latecomer.specialAbility!.CooldownTimeRemaining = 7;

        match.StateManager.StopPlayRewind();
        match.UntilState(StatePaths.PrepareFaceoff);

        Assert.Equal(7, latecomer.specialAbility.CooldownTimeRemaining);
    }
}
