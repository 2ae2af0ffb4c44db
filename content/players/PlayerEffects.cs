/*
 * Builds the ice spray, ground ring and dazed stars of a player, and sets the effects of his body
 * checks. PlayerTemplates uses most of it while a template is put together, but AddStars only once
 * the character has a head bone. Each star is a quad with its own small state graph, whose
 * StarOrbit behaviour moves, turns and scales it on every update.
 */
namespace Blueline.Content;

/// <summary>What is seen on and around a player.</summary>
static class PlayerEffects
{
    const int Stars = 5;

    public static IceParticles IceSpray() => new()
    {
        ParticlesPrefab = Effects.Named("IceSpray"),
        MinimumDecelerationValue = 3.5f,
        DecelerationParticleRateScale = 14,
        MinimumTurnValue = 13,
        TurnParticleRateScale = 7,
        MinimumAccelerationValue = 12,
        AccelerationParticleRateScale = 6,
        WarpVelocityThreshold = 18,
    };

    /// <summary>
    /// Changes the check in place. A PlayerStateTheBigHitBodyCheck gets "Haymaker" as its success
    /// effect and any other check "CheckSuccess"; the remaining settings are the same for both.
    /// </summary>
    public static void Equip(PlayerStateBodyCheck check)
    {
        check.SuccessParticleEffect = Effects.ByQuality(check is PlayerStateTheBigHitBodyCheck ? "Haymaker" : "CheckSuccess");
        check.BigHitParticleEffect = Effects.ByQuality("CheckSuccess");
        check.BounceParticleEffect = Effects.Named("CheckBounce");

        // A check within a metre of the boards is what breaks the glass; from further off it only cracks it.
        check.ShockwaveRadius = 3;
        check.BounceShockwaveImpulse = 45;
        check.SuccessShockwaveImpulse = 60;
    }

    public static SceneObject Highlight() =>
        New("Highlight", new ObjectHighlighter(),
            new MeshRenderer(Mesh.GroundQuad, Material.Decal(Sprite("ring_player"), Color.White)))
            .Scaled(2).Inactive();

    /// <summary>
    /// Hangs an inactive ring on the head bone, so the stars move with it, and returns the
    /// behaviour that holds their animators.
    /// </summary>
    public static DazedStars AddStars(SceneObject head)
    {
        var ring = head.Add(New("Dazed Stars").Inactive());
        var gold = Particles.Look("star");
        return ring.Add(new DazedStars
        {
            IdleAnimationStateName = "Circling",
            RemoveAnimationStateName = "Vanishing",
            StarAnimators = [.. Enumerable.Range(0, Stars).Select(i => AddStar(ring, gold, 360f * i / Stars))],
        });
    }

    /// <summary>
    /// The two state names must match those given to DazedStars in AddStars. Five stars start at 0,
    /// 72, 144, 216 and 288 degrees.
    /// </summary>
    static Animator AddStar(SceneObject ring, Material gold, float degrees)
    {
        var graph = new StateGraph();
        graph.Base.State("Circling", new StarOrbit(degrees, vanishes: false)).Loops();
        graph.Base.State("Vanishing", new StarOrbit(degrees, vanishes: true)).Lasts(0.3f);
        return ring.Add(New("Star", new MeshRenderer(Mesh.Quad, gold))).Add(new Animator { Graph = graph });
    }

    static Texture Sprite(string name) => Assets.RequireFile<Texture>("Sprites/" + name);

    /// <summary>Swings a star round the head, always showing its face to the camera.</summary>
    sealed class StarOrbit(float startDegrees, bool vanishes) : StateBehaviour
    {
        const float Radius = 0.55f, Above = 0.55f, Size = 0.42f, DegreesASecond = 220;

        /// <summary>
        /// Poses the star on entry, without waiting for the first update.
        /// </summary>
        public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
            OnStateUpdate(animator, state, layer);

        public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
        {
            var star = animator.Owner;
            // All stars read the same clock, so they stay 72 degrees apart; a full round takes
            // about 1.6 seconds.
            float angle = startDegrees + Time.Now * DegreesASecond;
            star.LocalPosition = (angle.RinkHeadingVector() * Radius).RinkToWorldVector(Above + 0.06f * Maths.Sin(2 * angle));
            star.LocalRotation = (Camera.Main?.Owner.Rotation ?? Quaternion.Identity) * Rotations.Euler(0, 0, angle);
            // A vanishing star jumps from 0.42 to 0.63, then shrinks to nothing over its state's
            // 0.3 seconds.
            star.Scaled(vanishes ? Maths.SmoothStep(1.5f * Size, 0, state.NormalizedTime) : Size);
        }
    }
}
