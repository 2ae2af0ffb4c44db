using static Blueline.Content.Palette;
using static ZazovaZido.GameMode.Reward;

namespace Blueline.Content;

/// <summary>The boss match, and what lies on its ice.</summary>
public static class BossTemplates
{
    public const string Look = "GoalieBoss";

    const float HeapReach = 1.1f, PickupReach = 1.2f, CardWidth = 150, CardMetres = 1.8f, CardLift = 0.3f;

    public static SceneObject Match()
    {
        var cards = RewardCard.Generator(CardWidth);
        var match = new BossMatch
        {
            DamageZoneSequencePrefabs = ZoneSequences.All,
            PucksPrefab = new(Heap),
            PucksLocations = [new(-8, 14), new(8, 14), new(0, 9), new(-6, 3), new(6, 3)],
            PucksPerHeap = 4,
            Rewards = [new(0.75f, Cash(20)), new(0.5f, Cash(30)), new(0.25f, Cash(50))],
            GoalReward = Cash(100),
            RewardPickupPrefab = new(Pickup),
            RewardCardGenerator = cards,
            StartPosition = new(0, 3),
            GoalieScale = 2,
            GoalieEnergyScale = 4.2f,
            MatchDuration = 75,
        };

        // The pickup that is never shown is there to be rehearsed.
        return New("Boss match", match, cards, new AudioSource { Clip = Sounds.One("puck_vanish") }, Pickup().Inactive());
    }

    static GameMode.Reward Cash(int amount) => new() { RewardType = RewardTypes.Cash, Amount = amount };

    static SceneObject Heap()
    {
        var model = PropLook.Plain.Model("pucks");
        SceneObject[] pucks = [.. model.AllBelow<Renderer>().Select(puck => puck.Owner).OrderBy(puck => puck.Name)];
        return New("Heap of pucks", Layer.IgnoreRaycast, new HeapOfPucks { Pucks = pucks }, model, Halo(Blue, 3),
            new SphereCollider { IsTrigger = true, Radius = HeapReach },
            new AudioSource { Clip = Sounds.One("puck_heap") });
    }

    static SceneObject Pickup()
    {
        var card = RewardCard.Front(CardWidth).Sized(CardWidth, CardWidth * RewardCard.Aspect);
        var holder = Box("Holder", card).Sized(card.Rect.Size);
        var shadow = Halo(Gold, 3.4f);
        var pickup = New("Reward", Layer.IgnoreRaycast, new Body(),
            new RewardPickup { RewardCard = card.Get<ArcadeRewardCard>()!, Shadow = shadow },
            new SphereCollider { IsTrigger = true, Radius = PickupReach },
            new AudioSource { Clip = Sounds.One("prize_taken") },
            new Animator { Graph = Hovering(card), Enabled = false },

            // A body flies only as a solid, and on this layer it meets nothing.
            New("Hull", Layer.IgnoreRaycast, new SphereCollider { Radius = 0.1f }),
            New("Burst", Particles.Glitter(26, 9), New("Wave", Particles.Wave(7, 0.4f, Gold))).At(0, CardLift, 0).Inactive(),
            shadow, Screen("Card", ScreenOrder.OverPlayers, holder));
        holder.Add(new UIAnchor { ObjectToFollow = pickup, LocalOffset = new(0, CardLift, 0), MetresHigh = CardMetres });
        return pickup;
    }

    /// <summary>The card lands with a squash, and then bobs.</summary>
    static StateGraph Hovering(SceneObject card)
    {
        const float Bob = 16, BobSeconds = 0.6f;
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State("Landing").Animates(card.Stretches(new(1.35f, 0.65f)).To(Vector2.One, 0.3f, Ease.Overshoot))
            .To("Hovering", Condition.Ended);
        graph.Base.State("Hovering")
            .Animates(card.Moves(Vector2.Zero).To(new(0, Bob), BobSeconds).To(Vector2.Zero, BobSeconds)).Loops();
        return graph;
    }

    static SceneObject Halo(Color color, float size) => New("Halo",
        new MeshRenderer(Mesh.GroundQuad, Particles.RingOf(Material.Decal(texture: null, color))))
        .At(0, 0.01f, 0).Scaled(size);
}
