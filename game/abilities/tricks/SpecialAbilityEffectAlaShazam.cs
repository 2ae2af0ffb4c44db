using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

/// <summary>Hides an opponent in smoke, and moves him towards the end of the rink where he is not needed.</summary>
public sealed class SpecialAbilityEffectAlaShazam : SpecialAbilityEffectTargetPlayer
{
    const float SmokeSeconds = 8;
    const float EndOfRink = 30.195f;

    /// <summary>The goal's mouth in shares of the goal line's distance, and then in widths of the goal.</summary>
    const float MouthFront = 0.97f, MouthBack = 1.02f, MouthReach = 1.1f, BesideGoal = 1.3f;

    SceneObject? smoke, arrival;
    Player? originalPuckPossessionPlayer;

    public ArcadeSpecialAbilityAlaShazam ArcadeSpecialAbility => (ArcadeSpecialAbilityAlaShazam)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnAlaShazamActiveStateChange;

    /// <summary>On the way to the end of the rink with this sign, but never in a goal or on its goalie.</summary>
    public static Vector2 TeleportPoint(Vector2 from, float end, float distance)
    {
        var point = Maths.MoveTowards(from, new(0, end * EndOfRink), distance);
        bool inMouth = MathF.Abs(point.Y) / kGoalLineOffset is > MouthFront and < MouthBack
            && MathF.Abs(point.X) < MouthReach * kGoalSize.X;
        return inMouth ? point with { X = BesideGoal * kGoalSize.X * Maths.Sign(point.X) } : point;
    }

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        smoke = CreateHidden(ArcadeSpecialAbility.TargetPlayerOscuringParticlesPrefab, Match.Owner);
        arrival = CreateHidden(ArcadeSpecialAbility.ArrivalParticlesPrefab, Match.Owner);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        originalPuckPossessionPlayer = Match.Puck.PossessionPlayer;
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        if (TargetPlayer is not { } target) return;
        ShowAt(smoke, target);
        Run(Teleport(target));
    }

    protected override void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        base.OnSpecialAbilityFinish(info);
        EndEffect();
    }

    // The match holds the routine, since the magician may leave the ice before the smoke has gone.
    void ShowAt(SceneObject? cloud, Player player)
    {
        if (cloud is null) return;
        cloud.Position = player.Position;
        Match.Run(SetTemporarilyActive(cloud, SmokeSeconds));
    }

    IEnumerator<Wait> Teleport(Player target)
    {
        yield return Wait.Seconds(ArcadeSpecialAbility.ActivateTeleportDelay);
        if (Match.Puck.PossessionPlayer == target)
        {
            Match.PuckGoesLoose();
            Match.Puck.SetVelocity(target.Motion.CurrentVelocityVector.RinkToWorldVector());
        }
        target.stateManager.ResetActions();
        float distance = ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].TeleportDistance;
        target.RinkPosition = TeleportPoint(target.RinkPosition, UselessEnd(target), distance);
        target.SettleSpringBones();
        ShowAt(arrival, target);
    }

    /// <summary>An attacker is sent home, a defender to the end that he attacks.</summary>
    float UselessEnd(Player target)
    {
        float attackedEnd = Maths.Sign(target.team.teamAI.TeamHeading.Y);
        bool attacks = originalPuckPossessionPlayer is { } carrier
            ? carrier.team == target.team
            : Maths.Sign(Match.Puck.RinkPosition.Y) == attackedEnd;
        return attacks ? -attackedEnd : attackedEnd;
    }
}
