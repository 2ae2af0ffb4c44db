namespace ZazovaZido;

/// <summary>A pile from which a skater takes a new puck when the last one has vanished.</summary>
public sealed class HeapOfPucks : Component
{
    const float SecondsLeftEmpty = 2;

    /// <summary>The models; the last is taken first.</summary>
    public required SceneObject[] Pucks;

    AudioSource? audioSource;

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
        if (!player.Match.Puck.Owner.ActiveSelf && RemainingPucks > 0) HandOutPuck(player);
    }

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
