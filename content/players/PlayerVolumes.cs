namespace Blueline.Content;

/// <summary>The shapes of a player: what is pushed, what the puck bounces off, and how far his checks reach.</summary>
static class PlayerVolumes
{
    const float Height = 1.9f;

    static readonly Vector3 Middle = new(0, Height / 2, 0);

    public static void Add(SceneObject character, PlayerStateManager manager, BodyCheckTrigger checkRange)
    {
        character.With(
            New("Trunk", Layer.CollisionPlayerSimple, new CapsuleCollider { Radius = 0.45f, Height = Height, Center = Middle }),
            New("Body Check Range", Layer.IgnoreRaycast, checkRange,
                new SphereCollider { IsTrigger = true, Radius = 0.7f, Center = new(0, 1, 0.3f) }).Tagged(BodyCheckTrigger.Tag),
            // The lunge adds to the stick's length; the computer stabs from as far as this.
            New("Poke Check Range", Layer.IgnoreRaycast, new PokeCheckTrigger { stateManager = manager },
                new BoxCollider { IsTrigger = true, Size = new(0.8f, 0.6f, 2.5f), Center = new(0, 0.2f, 1.25f) }),
            New("Steal Range", Layer.IgnoreRaycast, new PlayerStealTrigger { stateManager = manager },
                new SphereCollider { IsTrigger = true, Radius = 0.6f, Center = new(0.35f, 0, 0.95f) }),
            // Its round lower end lies under the ice, so that a shot along the ice meets its full width.
            New("Shot Block", Layer.CollisionPlayer, new PuckTrigger { stateManager = manager },
                new PuckTriggerTommyGun { stateManager = manager }, new HeapOfCoinsTrigger { stateManager = manager },
                new ChainWallTrigger { stateManager = manager }, new ShieldWallTrigger { stateManager = manager },
                new CapsuleCollider { IsTrigger = true, Radius = 0.5f, Height = 2.4f, Center = new(0, Height - 1.2f, 0) }));
    }

    public static void AddLimbs(SceneObject character)
    {
        foreach (string path in PlayerBones.Limbs) AddLimb(character.Child(path)!);
    }

    static void AddLimb(SceneObject bone)
    {
        Collider shape = bone.Name.Split(' ')[^1] switch
        {
            "Head" => new SphereCollider { Radius = 0.15f, Center = new(0, 0.13f, 0) },
            "Hand" => new SphereCollider { Radius = 0.08f },
            "UpperArm" => ToNextBone(bone, 0.07f),
            "Forearm" => ToNextBone(bone, 0.06f),
            "Thigh" => ToNextBone(bone, 0.10f),
            "Calf" => ToNextBone(bone, 0.08f),
            _ => ToNextBone(bone, 0.19f),
        };
        shape.Bounce = 0.2f;
        shape.Friction = 0.4f;
        bone.Layer = (int)Layer.CollisionPlayer;
        bone.Add(shape);
    }

    static CapsuleCollider ToNextBone(SceneObject bone, float radius)
    {
        var next = bone.Children[0].LocalPosition;
        return new() { Radius = radius, Height = next.Length() + 2 * radius, Axis = next.Normalized(), Center = next / 2 };
    }
}
