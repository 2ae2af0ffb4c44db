/*
 * Drops coin heaps at the skater's position while the effect is active, out of a pool filled in
 * Started. Each active step asks whether enough time has passed, his animation allows it and no
 * shown heap lies too near. A heap's active flag marks it as taken; a heap that has shrunk to
 * nothing switches itself off and so becomes spare again. A face-off shrinks the heaps near its
 * spot, and the goal celebration hides them all.
 */
namespace ZazovaZido;

/// <summary>Drops heaps of coins where its skater goes.</summary>
public sealed class SpecialAbilityEffectRichesBeyondCompare : SpecialAbilityEffect
{
    public const int kCoinHeapPoolSize = 16;
    const float LeastDistanceBetweenHeaps = 3, FaceoffClearance = 2.5f;

    readonly List<HeapOfCoins> coinHeapPool = [];
    float lastCoinHeapDropTime;

    public ArcadeSpecialAbilityRichesBeyondCompare ArcadeSpecialAbility => (ArcadeSpecialAbilityRichesBeyondCompare)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnRichesBeyondCompareActiveStateChange;

    ArcadeSpecialAbilityLevelRichesBeyondCompare Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    /// <summary>He skates, passes or shoots.</summary>
    bool HasAHandFree => Player.Motion.CurrentAnimationState <= AnimationState.Clearance;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => SetStickEnabled(!busy);

    protected override void Started()
    {
        base.Started();
        var settings = ArcadeSpecialAbility;
        var container = World.Spawn(new("CoinHeapPool"), Match.Owner);
        var worn = Player.team.teamData.ActiveKit?.BaseColour ?? Color.White;
        while (coinHeapPool.Count < kCoinHeapPoolSize)
        {
            var heap = CreateProp<HeapOfCoins>(settings.CoinHeapPrefab);
            heap.Owner.SetParent(container);
            // The ring's alpha is set once here, the coins' own in each Setup; both follow the
            // same setting, so they fade alike.
            heap.ObjectHighlighter.tint = worn with { A = Player.team.humanControl ? settings.AlphaLevelForHumanCoinPiles : 1 };
            coinHeapPool.Add(heap);
        }
        ReusedEffects.Prepare(Match, settings.CoinHeapCollisionParticlesPrefab.GetValue());
        if (Player.Owner.Child(PlayerBones.RightHand) is { } hand) CastingParticles?.SetParent(hand);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.StateManager.State(StatePaths.Faceoff).OnEnterState, ClearFaceoffSpot);
        Listen(Match.StateManager.State(StatePaths.PostGoalTimelineCelebration).OnEnterState, ClearStage);
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        // Makes the first heap due without regard to the last drop of an earlier use.
        lastCoinHeapDropTime = 0;
    }

    protected override void EnableCastingParticles()
    {
        base.EnableCastingParticles();
        // Comes after the base call so that this pose is the one that stays: exactly on the
        // parent, which is the right hand if Started found one.
        CastingParticles?.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    protected override void StepWhileActive()
    {
        bool isDue = lastCoinHeapDropTime + ArcadeSpecialAbility.MinimumTimeBetweenDrops < Time.Now;
        // HasAHandFree compares enum values, so it depends on the order in which AnimationState is
        // declared.
        if (isDue && HasAHandFree && HasRoom()) DropHeap();
        if (Elapsed >= Level.TotalDuration) EndEffect();
    }

    /// <summary>The puck would be dropped on to the coins, and bounce off.</summary>
    void ClearFaceoffSpot()
    {
        var faceoff = (MatchStateFaceoff)Match.StateManager.State(StatePaths.Faceoff);
        var spot = RinkConstants.GetPosition(faceoff.FaceoffLocation, forwardValue: 1);
        // Spare heaps may be told to shrink too; it does no harm, as WhenEnabled clears the flag
        // when they are next shown.
        foreach (var heap in coinHeapPool)
            if (Vector2.Distance(heap.Owner.Position.WorldToRinkVector(), spot) < FaceoffClearance) heap.ShrinkAndDisable();
    }

    /// <summary>Behind the wipe, before the cut-scene puts cheering players and its camera where heaps may lie.</summary>
    void ClearStage()
    {
        // Shrinking would leave them in sight too long: at 4 a second, a heap of size 1 needs a
        // quarter of a second.
        foreach (var heap in coinHeapPool) heap.Owner.SetActive(false);
    }

    /// <summary>
    /// Spare heaps keep their old positions and so must not count, while shrinking ones still do. A
    /// shown heap 2.9 away blocks the drop, one exactly 3 away does not.
    /// </summary>
    bool HasRoom()
    {
        foreach (var heap in coinHeapPool)
        {
            float distance = Vector2.Distance(heap.Owner.Position.WorldToRinkVector(), Player.RinkPosition);
            if (heap.Owner.ActiveSelf && distance < LeastDistanceBetweenHeaps) return false;
        }
        return true;
    }

    /// <summary>
    /// With all sixteen heaps in use nothing is dropped and the drop time stays as it was, so the
    /// next step tries again.
    /// </summary>
    void DropHeap()
    {
        if (coinHeapPool.Find(static spare => !spare.Owner.ActiveSelf) is not { } heap) return;
        heap.Setup(Player, Level.Damage, Level.CoinHeapDuration, ArcadeSpecialAbility.AlphaLevelForHumanCoinPiles);
        heap.Owner.Position = Player.RinkPosition.RinkToWorldVector(0);
        // Shown last, once alpha and position are set; being enabled starts the heap's lifetime
        // and its growth from 0.
        heap.Owner.SetActive(true);
        lastCoinHeapDropTime = Time.Now;
    }
}
