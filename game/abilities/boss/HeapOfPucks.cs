namespace ZazovaZido;

/// <summary>A pile from which a skater takes a new puck when the last one has vanished.</summary>
public sealed class HeapOfPucks : Component
{
    const float SecondsLeftEmpty = 2;

    /// <summary>For one who never left the heap after his last puck.</summary>
    const float SecondsToFindNext = 1;

    /// <summary>The models; the last is taken first.</summary>
    public required SceneObject[] Pucks;

    readonly List<Collider> visitors = [];
    AudioSource? audioSource;
    float searched;

    public int RemainingPucks
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < Pucks.Length; i++) Pucks[i].SetActive(i < value);
        }
    }

    protected override void Created()
    {
        audioSource = Owner.Get<AudioSource>();
        RemainingPucks = Pucks.Length;
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner.Above<Player>() is not { } player) return;
        visitors.Add(other);
        if (IsNeededBy(player)) HandOutPuck(player);
    }

    protected override void TriggerLeft(Collider other) => visitors.Remove(other);

    protected override void Step()
    {
        var player = visitors is [var limb, ..] ? limb.Owner.Above<Player>() : null;
        searched = player.Exists() && IsNeededBy(player) ? searched + Time.Delta : 0;
        if (searched > SecondsToFindNext) HandOutPuck(player!);
    }

    bool IsNeededBy(Player player) => !player.Match.Puck.Owner.ActiveSelf && RemainingPucks > 0;

    void HandOutPuck(Player player)
    {
        var puck = player.Match.Puck;
        puck.Owner.SetActive(true);
        puck.Position = Owner.Position;
        puck.SetVelocity(Vector3.Zero);
        puck.Frozen = false;
        player.Match.PossessionPlayer = player;
        audioSource?.Play();
        RemainingPucks--;
        if (RemainingPucks == 0) Owner.Destroy(SecondsLeftEmpty);
    }
}
