namespace ZazovaZido;

/// <summary>Launches a skater at full sprint and keeps him fast, with his visor down and flames at his feet.</summary>
public sealed class SpecialAbilityEffectRocketSkates : SpecialAbilityEffect
{
    readonly List<ParticleSystem> flames = [];
    readonly List<Trail> trails = [];

    public ArcadeSpecialAbilityRocketSkates ArcadeSpecialAbility => (ArcadeSpecialAbilityRocketSkates)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnRocketSkateEffectActiveStateChange;
    protected override string VisorTransformName => PlayerBones.Head + "/trickster_racingdriver_male_visor_bone";

    ArcadeSpecialAbilityLevelRocketSkates Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();
        foreach (string foot in (string[])[PlayerBones.LeftFoot, PlayerBones.RightFoot])
        {
            if (ArcadeSpecialAbility.ParticlesPrefab.GetValue()?.Copy(Player.Owner.Child(foot)) is not { } rocket) continue;
            flames.AddRange(rocket.AllBelow<ParticleSystem>());
            trails.AddRange(rocket.AllBelow<Trail>());
            PropRecorder.Follow(rocket, Match);
        }
        SetBurning(false);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        SetBurning(true);
        Player.Motion.CurrentVelocityVector = Player.RinkForward * Player.GetSprintSpeed(1);
        Player.movementAI.GoToVelocity1D(0, Player.Motion.RinkForwardHeadingAngle, 0, AvoidanceOption.None, 1);
        Match.OnRocketSkatesStarted.Raise();
        Player.speedModifiers.AddWhileSourcePlayerEffectActive(Level.BuffAmount, null, Player);
    }

    protected override void StepWhileActive()
    {
        if (Elapsed >= Level.BuffDuration) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        SetBurning(false);
    }

    void SetBurning(bool burning)
    {
        foreach (var trail in trails) trail.Emitting = burning;
        foreach (var flame in flames)
        {
            if (burning) flame.Play();
            else flame.Stop();
        }
    }
}
