/*
 * Fills a block's seats with copies of the person templates and hands the caller an animator for
 * each. GenerateCrowd empties the block, picks seat numbers, places a person at each and sets him
 * up as instanced or skinned before his animator starts. Seats are numbered along a step and then
 * upwards, and PlaceOf turns a number back into step and column.
 */
namespace ZazovaZido;

/// <summary>Steps that rise along its z axis, on which spectators are seated as its children.</summary>
public sealed class CrowdBlock : Component
{
    /// <summary>How far a spectator may sit from the middle of his seat, in seats: neighbouring steps lean apart.</summary>
    const float SmallShift = 0.1f, LargeShift = 0.4f;

    public float BlockWidth = 1, StepDepth = 1, StepHeight = 1;
    public int StepCount = 1;

    /// <summary>
    /// Animators are added to the caller's list, which must be cleared beforehand, or it would
    /// still hold those of the destroyed spectators.
    /// </summary>
    public void GenerateCrowd(
        CrowdBlockManager manager, CrowdConfig config, bool instancing, Material legacyMaterial, List<CrowdAnimator> animators)
    {
        DestroyCrowd();
        // Part seats are cut off: a width of 10 with seats of 0.6 gives 16 to a step.
        int seatsPerStep = (int)(BlockWidth / manager.TemplateWidth), seats = seatsPerStep * StepCount;
        int templates = manager.PersonTemplates.Length;
        // With 5 templates, a variation of 0.5 gives round(0.5 × 4) + 1 = 3, and 0 gives the first
        // alone; without templates Math.Clamp throws.
        int used = Math.Clamp(Maths.RoundToInt(config.PersonVariation * (templates - 1)) + 1, 1, templates);
        foreach (int seat in ChooseSeats(seats, (int)(Maths.Clamp01(config.Density) * seats)))
        {
            var person = manager.PersonTemplates[Rng.Cosmetic.Range(0, used)].Copy(Owner);
            person.LocalPosition = PlaceOf(seat, seatsPerStep, manager.TemplateWidth);
            var animator = instancing && person.Get<InstancedAnimation>() is { } animation
                ? SetUpInstanced(animation, manager, config)
                : SetUpSkinned(person, manager, config, legacyMaterial);
            animator.Start();
            animators.Add(animator);
        }
    }

    /// <summary>
    /// Takes every child of the owner, spectator or not; the loop relies on DestroyNow shortening
    /// the list at once.
    /// </summary>
    public void DestroyCrowd()
    {
        while (Owner.Children.Count > 0) Owner.Children[^1].DestroyNow();
    }

    /// <summary>A few are drawn; many are what is left after thinning.</summary>
    static IEnumerable<int> ChooseSeats(int seats, int people)
    {
        // Of 20 seats, 5 are drawn into a set that ignores repeats, while 15 are reached by
        // removing 5; drawing a nearly full block would mostly hit taken seats.
        if (people < seats / 2)
        {
            HashSet<int> drawn = [];
            while (drawn.Count < people) drawn.Add(Rng.Cosmetic.Range(0, seats));
            return drawn;
        }
        List<int> left = [.. Enumerable.Range(0, seats)];
        while (left.Count > people) left.RemoveAt(Rng.Cosmetic.Range(0, left.Count));
        return left;
    }

    static CrowdAnimator SetUpInstanced(InstancedAnimation animation, CrowdBlockManager manager, CrowdConfig config)
    {
        animation.BonesPerVertex = config.BoneQuality;
        animation.TextureVOffset = manager.TextureVOffsetStep * Rng.Cosmetic.Range(0, manager.TextureVOffsetStepCount);
        animation.Enabled = true;
        animation.Setup(manager.Colours);
        return new CrowdInstancedAnimator(manager, animation);
    }

    static CrowdAnimator SetUpSkinned(SceneObject person, CrowdBlockManager manager, CrowdConfig config, Material material)
    {
        foreach (var renderer in person.AllBelow<Renderer>(includeInactive: true))
        {
            // The skinned spectators share one material, and their colours come from the
            // overrides.
            renderer.SharedMaterial = material;
            renderer.SetOverrides(manager.Colours);
            if (renderer is SkinnedMeshRenderer skin) skin.Mesh = skin.Mesh?.WithBonesPerVertex(config.BoneQuality);
            renderer.Enabled = true;
        }
        var machine = person.Get<Animator>() ?? throw new ContentException($"The spectator {person} has no animator.");
        machine.Enabled = true;
        return new CrowdLegacyAnimator(manager, machine);
    }

    Vector3 PlaceOf(int seat, int seatsPerStep, float seatWidth)
    {
        var (step, column) = Math.DivRem(seat, seatsPerStep);
        float shift = step % 2 == 0 ? Rng.Cosmetic.Range(-LargeShift, SmallShift) : Rng.Cosmetic.Range(-SmallShift, LargeShift);
        // The seats share the whole width, centred on x = 0: with a width of 10 and 10 seats,
        // column 3 lies at 10 × 3.5 / 10 − 5 = −1.5.
        float middle = BlockWidth * (column + 0.5f) / seatsPerStep - BlockWidth / 2;
        return new(middle + shift * seatWidth, StepHeight * step, StepDepth * step);
    }
}
