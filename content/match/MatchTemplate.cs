namespace Blueline.Content;

/// <summary>The root of a match. It is inactive until the generator has given it teams and puck.</summary>
static class MatchTemplate
{
    public static SceneObject Build()
    {
        var flow = Flow();
        var presenter = CameraRig.Build(WipeScreen.Build());
        var match = new Match
        {
            StateManager = flow,
            Presenter = presenter,
            RecorderManager = new() { PermanentRecorderName = Puck.ObjectName },
            SpecialAbilityManager = new(),
            ExplosionManager = new(),
        };

        // While the match is disabled, the follow cameras go after the puck and not after whoever had it last.
        match.RecorderManager.AdditionalBehaviours.Add(match);

        return New("Match", match, flow).With(flow.Keepers)
            .With(new MatchStats(), match.RecorderManager, new SoundRecorder(), new PropRecorder(), new SpawnRecorder())
            .With(match.SpecialAbilityManager, match.ExplosionManager, presenter.Owner)
            .Inactive();
    }

    static MatchStateManager Flow()
    {
        var clock = new TimeKeeping();
        var sinBin = new SinBinKeeping();
        var possession = new PossessionKeeping();
        clock.onTimeElapsed.Add(sinBin, sinBin.OnTimeElapsed);
        clock.onTimeElapsed.Add(possession, possession.OnTimeElapsed);
        clock.onRealtimeElapsed.Add(possession, possession.OnRealtimeElapsed);
        return new()
        {
            timeKeeping = clock,
            sinBinKeeping = sinBin,
            possessionKeeping = possession,
            icingKeeping = new(),
            frozenPuckKeeping = new() { MaximumSmotherDuration = 1 },
            offsideKeeping = new(),
            bodyCheckKeeping = new(),
            pokeCheckKeeping = new(),
            goalKeeping = new(),
        };
    }
}
