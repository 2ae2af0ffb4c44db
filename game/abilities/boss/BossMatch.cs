namespace ZazovaZido;

/// <summary>
/// Turns an ordinary match into a duel of one skater against the opposing goalie, whose energy holds rewards. The skater plays
/// at home.
/// </summary>
public sealed partial class BossMatch : MatchObserver
{
    public const string TutorialEvent = "BossTutorial";

    const float TutorialDelay = 0.5f, SecondsAMinute = 60;

    /// <summary>Metres to each side in which the boss hides who is behind his net, and those a second that lead out of there.</summary>
    const float BossHides = 2.5f, LeadsOut = 5;

    /// <summary>The share of the rink's width over which rewards are thrown.</summary>
    const float RewardSpread = 0.7f;
    static readonly Vector3 OutOfSight = new(0, 10000, 0);

    /// <summary>Of a <see cref="DamageZoneSequencer"/>; a match draws one.</summary>
    public required Template[] DamageZoneSequencePrefabs;
    public required Template PucksPrefab, RewardPickupPrefab;
    public required Vector2[] PucksLocations;
    public int PucksPerHeap = 5;

    /// <summary>The highest mark comes first. These and the goal's give way to the rewards of the ladder's boss.</summary>
    public required RewardMark[] Rewards;
    public required GameMode.Reward GoalReward;
    public required ArcadeRewardCardGenerator RewardCardGenerator;

    /// <summary>Above 1 the first rewards come sooner.</summary>
    public float AutoRewardDistributionPower = 1;
    public Vector2 StartPosition;
    public float GoalieScale = 1, GoalieEnergyScale = 1, GoalieEnergyBoost;

    /// <summary>In seconds.</summary>
    public float MatchDuration = 60;

    AudioSource? puckInvisibleSource;
    DamageZoneSequencer? damageZoneSequence;
    Vector3 lastPuckCollision;

    /// <summary>A reward that falls when the boss's energy is down to a fraction.</summary>
    public sealed record RewardMark(float NormalisedEnergyRemaining, GameMode.Reward Reward);

    public List<GameMode.Reward> CollectedRewards { get; } = [];

    /// <summary>In the order of their locations; an emptied one stays listed after it is destroyed.</summary>
    public List<HeapOfPucks> PuckHeaps { get; } = [];

    /// <summary>Those that are yet to be collected.</summary>
    public List<RewardPickup> RewardPickups { get; } = [];
    public Player? Player { get; private set; }
    public Player? Goalie { get; private set; }

    TimeKeeping Clock => Match.StateManager.timeKeeping;
    HumanGameControls? Controls => Match.Observers.OfType<HumanGameControls>().FirstOrDefault();

    public void EndMatch() => Clock.remainingTime = 0;

    /// <summary>Each stays in the list as it was paid, for the result: a full character's next tokens are something else.</summary>
    public void PayRewards()
    {
        for (int i = 0; i < CollectedRewards.Count; i++)
        {
            CollectedRewards[i] = CollectedRewards[i].Settled();
            MatchHUDPostMatchRewards.AwardReward(CollectedRewards[i]);
        }
    }

    /// <summary>
    /// Where the skater gets a puck: the one that lies loose, since no heap gives another meanwhile. A shot may still go in.
    /// </summary>
    public Vector2? NextPuckLocation(Vector2 from)
    {
        var puck = Match.Puck;
        if (!puck.Owner.ActiveSelf || puck.PossessionPlayer is not null) return NearestHeapLocation(from);
        return puck.Shot.InProgress ? null : puck.RinkPosition;
    }

    /// <summary>Of the heaps that have pucks left; the first wins a tie.</summary>
    public Vector2? NearestHeapLocation(Vector2 from)
    {
        Vector2? nearest = null;
        for (int i = 0; i < PuckHeaps.Count; i++)
        {
            if (!PuckHeaps[i].Exists() || PuckHeaps[i].RemainingPucks == 0) continue;
            if (nearest is not { } other || IsNearer(PucksLocations[i], other, from)) nearest = PucksLocations[i];
        }
        return nearest;
    }

    /// <summary>Of those that have landed; the first wins a tie.</summary>
    public RewardPickup? NearestPickup(Vector2 from)
    {
        RewardPickup? nearest = null;
        foreach (var pickup in RewardPickups)
        {
            if (!pickup.Exists() || !pickup.CanPickup) continue;
            if (nearest is null || IsNearer(pickup.RinkPosition, nearest.RinkPosition, from)) nearest = pickup;
        }
        return nearest;
    }

    protected override void Created() => puckInvisibleSource = Owner.Get<AudioSource>();

    protected override void Started()
    {
        Match.BossShootout = true;
        TakeRewardsOfFixture();
        ChooseSequence();
        RewriteStates();
        RewriteRules();
        ResetPlayers(inPlay: false);
        Match.Presenter.Mixer.SetAlwaysFollowHumanPlayer(true);
        Controls?.PossessionOverrideLayout = PanelNames.PossessionShotOnly;
        Controls?.DisableSpecialAbility = true;
        SwitchHud();
        PlaceHeaps();
        Match.HomeTeam.CurrentTeamObjects.goal.Hide();
        Listen(Match.OnShotSaved, (_, _) => HidePuck());
        Listen(Match.OnGoalieFinishSave, _ =>
        {
            if (Match.Puck.Shot.InProgress) Run(HideMissedShot());
        });
    }

    // The puck lies the other way, so he would run against the back of the net, and nobody would see why he doesn't come.
    protected override void Step()
    {
        if (!Clock.inPlay || Player is not { Motion.CurrentVelocityVector.Y: < 0 } skater) return;
        var place = skater.RinkPosition;
        if (place.Y < RinkConstants.kGoalLineOffset || MathF.Abs(place.X) > BossHides) return;
        skater.RinkPosition = place + Vector2.UnitX * (place.X < 0 ? -LeadsOut : LeadsOut) * Time.Delta;
    }

    protected override void Destroyed() => damageZoneSequence?.Owner.DestroyNow();

    static bool IsNearer(Vector2 one, Vector2 other, Vector2 from) =>
        Vector2.DistanceSquared(one, from) < Vector2.DistanceSquared(other, from);

    void TakeRewardsOfFixture()
    {
        if (PlayerCollectionController.Instance?.ActiveGameMode?.LastPlayedBoss?.Rewards is not [.. var marked, var last]) return;
        float count = marked.Length + 1;
        float MarkOf(int index) => 1 - Maths.Clamp01(MathF.Pow((index + 1) / count, AutoRewardDistributionPower));
        Rewards = [.. marked.Select((reward, index) => new RewardMark(MarkOf(index), reward))];
        GoalReward = last;
    }

    void ChooseSequence()
    {
        var template = DamageZoneSequencePrefabs[Rng.Range(0, DamageZoneSequencePrefabs.Length)];
        var sequence = World.Spawn(template.Build().Inactive());
        damageZoneSequence = sequence.Get<DamageZoneSequencer>();
        foreach (var zone in sequence.AllBelow<DamageZone>(includeInactive: true)) zone.Match = Match;
    }

    void RewriteRules()
    {
        float minutes = MatchDuration / SecondsAMinute;
        Match.Rulebook = Match.Rulebook with
        {
            canTieMatchInRegulation = true, canTieMatchInOvertime = true, regulationPeriodDuration = minutes,
        };
        Clock.timeProfile = (Clock.timeProfile ?? new()) with { RegulationPeriodRealtimeDuration = minutes };
        Clock.UpdateRealtimeMultiplier();
        Clock.remainingTime = MatchDuration;
    }

    void SwitchHud()
    {
        if (Match.Observers.OfType<MatchHUD>().FirstOrDefault() is not { InPlay: var panel }) return;
        panel.NormalMode.SetActive(false);
        panel.BossMode.SetActive(true);
    }

    void PlaceHeaps()
    {
        foreach (var location in PucksLocations)
        {
            var turn = Rotations.Euler(0, Rng.Cosmetic.Range(0f, 360f), 0);
            var heap = PucksPrefab.Copy(location.RinkToWorldVector(0), turn).Get<HeapOfPucks>()!;
            heap.RemainingPucks = PucksPerHeap;
            PuckHeaps.Add(heap);
        }
    }

    /// <summary>In his first duel the game waits until he has read what it is about. Any key or click sends that away.</summary>
    IEnumerator<Wait> Explain()
    {
        if (Controls is not { } controls) yield break;
        yield return Wait.Seconds(TutorialDelay);
        if (!Clock.inPlay) yield break;

        controls.EnableActions(PanelNames.Anywhere);
        if (controls.GameControls.RecieveTutorialTriggerEvent(TutorialEvent) is { } explanation)
        {
            controls.PossessionOverrideLayout = PanelNames.PossessionDummy;
            yield return Wait.Until(() => !explanation.IsActivated());
            controls.PossessionOverrideLayout = PanelNames.PossessionShotOnly;
        }
        controls.DisableActions(PanelNames.Anywhere);
    }

    IEnumerator<Wait> DropRewards(Player boss)
    {
        foreach (var mark in Rewards)
        {
            // None may fall after the end, when all has been paid.
            yield return Wait.Until(
                () => Clock.inPlay && boss.EnergyNormalisedToScaledHP <= mark.NormalisedEnergyRemaining);
            SpawnRewardPickup(mark.Reward);
        }
    }

    void SpawnRewardPickup(GameMode.Reward reward)
    {
        var pickup = RewardPickupPrefab.Build().At(lastPuckCollision).Get<RewardPickup>()!;
        pickup.Reward = reward;
        pickup.BossMatch = this;
        pickup.AimedTarget = new(
            Rng.Range(-RinkConstants.kHalfRinkWidth, RinkConstants.kHalfRinkWidth) * RewardSpread,
            Rng.Range(-RinkConstants.kBlueLineOffset, 0));
        ArcadeRewardInfo? picture = null;
        RewardCardGenerator.PopulateRewardCard(pickup.RewardCard, reward, ref picture);
        World.Spawn(pickup.Owner);
        RewardPickups.Add(pickup);
    }

    /// <summary>The boss stops reaching for a shot as soon as it is seen to go wide, but it flies on to the boards.</summary>
    IEnumerator<Wait> HideMissedShot()
    {
        yield return Wait.Until(() => !Match.Puck.Shot.InProgress);
        if (Clock.inPlay && Match.Puck.PossessionPlayer != Player) HidePuck();
    }

    void HidePuck()
    {
        var puck = Match.Puck;
        if (!puck.Owner.ActiveSelf) return;
        lastPuckCollision = puck.Position;

        // Only a loose puck can be frozen, and the boss may have covered this one.
        if (puck.PossessionPlayer is not null) Match.PuckGoesLoose();

        // Its shot would rest with it, and the camera and the slow motion of a great one would wait for the end.
        puck.Shot.InProgress = false;
        puck.Owner.SetActive(false);
        puck.Frozen = true;
        puck.Position = OutOfSight;
        puckInvisibleSource?.Play();
    }
}
