namespace ZazovaZido;

/// <summary>A reward card that flies in an arc from the boss onto the ice, and belongs to the skater who runs over it.</summary>
public sealed class RewardPickup : Component
{
    public required ArcadeRewardCard RewardCard;
    public required SceneObject Shadow;

    /// <summary>Where on the rink it lands, and after how many seconds.</summary>
    public Vector2 AimedTarget;
    public float AimedTargetTime = 2;

    AudioSource audioSource = null!;
    List<Renderer> renderers = [];
    ParticleSystem? collectParticles;
    Body physicsBody = null!;
    Collider collider = null!;
    Animator? animator;

    public BossMatch? BossMatch { get; set; }
    public GameMode.Reward Reward { get; set; } = new();

    /// <summary>From its landing until it is collected.</summary>
    public bool CanPickup => collider.Enabled;
    public Vector2 RinkPosition => Owner.Position.WorldToRinkVector();

    protected override void Created()
    {
        audioSource = Owner.Get<AudioSource>()!;
        renderers = Owner.AllBelow<Renderer>();
        collectParticles = Owner.Below<ParticleSystem>(includeInactive: true);
        physicsBody = Owner.Get<Body>()!;
        collider = Owner.Get<Collider>()!;
        collider.Enabled = false;
        animator = Owner.Below<Animator>(includeInactive: true);
    }

    protected override void Started()
    {
        var way = AimedTarget.RinkToWorldVector(0) - Owner.Position;
        physicsBody.Velocity = way / AimedTargetTime - 0.5f * Physics.Gravity * AimedTargetTime;
    }

    protected override void Step() => Shadow.Position = Owner.Position with { Y = 0 };

    protected override void PhysicsStep()
    {
        // It may well set out from the height of the ice.
        if (!physicsBody.IsKinematic && Owner.Position.Y <= 0 && physicsBody.Velocity.Y < 0) Land();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (CanPickup && other.Owner.Above<Player>() is { FormationPosition: not PlayerPosition.GoalieOrExtra }) Collect();
    }

    void Land()
    {
        Owner.Position = Owner.Position with { Y = 0 };
        physicsBody.IsKinematic = true;
        collider.Enabled = true;
        animator?.Enabled = true;
    }

    void Collect()
    {
        collider.Enabled = false;
        audioSource.Play();
        collectParticles?.Owner.SetActive(true);
        Owner.Destroy(audioSource.Clip?.Length ?? 0);
        foreach (var renderer in renderers) renderer.Enabled = false;
        RewardCard.Owner.SetActive(false);
        BossMatch?.CollectedRewards.Add(Reward);
        BossMatch?.RewardPickups.Remove(this);
    }
}
