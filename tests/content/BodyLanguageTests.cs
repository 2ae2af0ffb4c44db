namespace Blueline.Tests;

/// <summary>Left and right pass from the play through the graphs to mirrored files: where do the bones end up?</summary>
public class BodyLanguageTests : WorldTest
{
    [Theory, InlineData(0), InlineData(70), InlineData(-70), InlineData(180)]
    public void ASkaterWhoIsKnockedOutFallsAwayFromTheHit(float from)
    {
        var duel = new Duel();
        var victim = duel.Carrier;
        var towards = from.RinkHeadingVector();
        victim.energy.SetEnergy(1, null, fromRegen: true);
        Duel.Put(duel.Checker, victim.RinkPosition + towards * 1.1f, from + 180);
        duel.Checker.stateManager.StartBodyCheck();
        duel.Match.Until(() => victim.Motion.CurrentAnimationState == AnimationState.SmashChecked, within: 1);
        float struck = Time.Now;
        duel.Match.Until(() => Time.Now > struck + 0.28f);

        var trunk = Bone(victim, "Head").Position - Bone(victim, "Pelvis").Position;
        Assert.InRange(Vector3.Dot(trunk, towards.RinkToWorldVector()), -1, -0.35f);
    }

    [Theory, InlineData(-0.85f, 0.2f), InlineData(-0.85f, 1.1f), InlineData(0.85f, 0.2f), InlineData(0.85f, 1.1f)]
    public void TheGoalieIsAtFullStretchBeforeAWideShotArrives(float across, float height)
    {
        var duel = new Duel();
        var goalie = duel.Goalie;
        Duel.Put(goalie, goalie.RinkPosition with { X = 0 }, goalie.team.forwardZValue > 0 ? 0 : 180);
        var start = goalie.Owner.TransformPoint(new(across, height, 10));
        var velocity = goalie.Forward * -25 + Vector3.UnitY * 1.8f;
        duel.Match.Launch(start, velocity);
        ((GoalieStateManager)goalie.stateManager).StartSave(start, velocity);
        duel.Match.Until(() => goalie.Owner.InverseTransformPoint(duel.Match.Puck.Position).Z < 2, within: 1);

        var hand = goalie.Owner.InverseTransformPoint(Bone(goalie, across < 0 ? "L Hand" : "R Hand").Position);
        Assert.InRange(Vector2.Distance(new(hand.X, hand.Y), new(across, height)), 0, 0.3f);
        Assert.InRange(goalie.Owner.InverseTransformPoint(Bone(goalie, "Head").Position).X * across, 0.2f, 1);
    }

    [Theory, InlineData(-90), InlineData(90)]
    public void TheStickFollowsAPassThrough(float heading)
    {
        var duel = new Duel();
        var passer = duel.Carrier;
        var way = heading.RinkHeadingVector().RinkToWorldVector();
        passer.stateManager.StartPass(way.WorldToRinkVector() * 15, correctVelocity: false);
        duel.Match.Until(() => duel.Match.PossessionPlayer is null, within: 1);
        var released = Blade();
        duel.Match.For(0.1f);
        Assert.InRange(Vector3.Dot(Blade() - released, way), 0.15f, 2);

        Vector3 Blade() => Bone(passer, "Prop2").TransformPoint(passer.Motion.Model.Graph.IkBones!.Tool!.Heel);
    }

    [Theory, InlineData(1), InlineData(-1)]
    public void InAFastDriftTheSkatesAreInLineWithHisWay(int forwards)
    {
        var match = Play.InPlay();
        var sliding = new List<float>();
        var frames = new Dictionary<Player, int>();
        match.Until(() =>
        {
            // The legs take a quarter of a second to swing round.
            foreach (var player in match.Players) frames[player] = DriftsFast(player) ? frames.GetValueOrDefault(player) + 1 : 0;
            foreach (var player in match.Players.Where(player => frames[player] > 15))
                sliding.Add(Vector3.Dot(player.Motion.CurrentVelocityVector.RinkToWorldVector().Normalized(),
                    (Bone(player, "L Foot").Right + Bone(player, "R Foot").Right).Normalized()));
            return sliding.Count > 60;
        }, within: 600);
        Assert.InRange(sliding.Average(MathF.Abs), 0, 0.5f);

        bool DriftsFast(Player player) =>
            player is { IsOutfield: true, Motion: { CurrentAnimationState: AnimationState.Skate } motion }
            && MathF.Abs(motion.CurrentRightVelocity) > 4 && motion.CurrentForwardVelocity * forwards is > 2.5f and < 8;
    }

    static SceneObject Bone(Player player, string name) => player.Owner.Named("Bip001 " + name)!;
}
