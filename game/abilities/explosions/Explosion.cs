namespace ZazovaZido;

/// <summary>A ring that grows on the ice and acts once on every player whom it reaches.</summary>
public abstract class Explosion : Component
{
    public const float kDestroyDuration = 7;

    public required SceneObject ParticleSystemsContainer;

    /// <summary>Its particle grows to size 1 in its life; the explosion gives it the real time and size.</summary>
    public required ParticleSystem RingParticleSystem;

    /// <summary>What is made for a radius of one metre, and is scaled to the final radius.</summary>
    public SceneObject? Aftermath;

    readonly List<Player> processedPlayers = [];
    List<ParticleSystem> particleSystems = [];

    public Match Match => Manager.Match;
    public float FinalRadius { get; set; }

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    /// <summary>Without one, both teams are affected.</summary>
    public Team? TargetTeam { get; set; }
    public Player? ExcludePlayer { get; set; }
    public Player? GeneratingPlayer { get; set; }
    public float Elapsed { get; private set; }
    public float MaximumEffect { get; set; }
    public bool EffectScalesWithDistance { get; set; }

    /// <summary>As in a replay, where it is only seen.</summary>
    public bool Harmless { get; set; }

    public Vector2 RinkPosition { get => Owner.GetRinkPosition(); set => Owner.SetRinkPosition(value); }
    public float ElapsedNormalised => Elapsed / Duration;
    public float Diameter => 2 * FinalRadius;
    public float CurrentRadius => FinalRadius * ElapsedNormalised;

    public float Duration
    {
        get
        {
            if (Speed != 0) return FinalRadius / Speed;
            Log.Error("Speed shouldn't be zero!");
            return 0;
        }
    }

    /// <summary>Found when it is created: if the match is quit in that very frame, there is none to find later.</summary>
    protected ExplosionManager Manager { get; private set; } = null!;

    protected abstract void AffectPlayer(Player player);

    protected override void Created()
    {
        Manager = Owner.Above<ExplosionManager>()!;
        ParticleSystemsContainer.SetActive(false);
        particleSystems = Owner.AllBelow<ParticleSystem>(includeInactive: true);
    }

    protected override void Started()
    {
        ShowRing();
        Owner.Destroy(kDestroyDuration);
        if (Harmless) return;
        Manager.OnExplosion.Raise(this);
        Listen(Match.OnSpecialAbilityStart, _ => PauseParticles());
        Listen(Match.OnSpecialAbilityAction, _ => ResumeParticles());
        Listen(Match.SpecialAbilityManager.OnInterrupted, _ => ResumeParticles());
    }

    protected override void Step()
    {
        if (Harmless || Match.SpecialAbilityManager.TimeFrozen) return;
        Elapsed += Time.Delta;
        if (ElapsedNormalised > 1) return;
        foreach (var team in Match.Teams)
            if (TargetTeam is null || team == TargetTeam) Reach(team);
    }

    protected override void Destroyed() => Manager.OnExplosionDestroy.Raise(this);

    /// <summary>Shows something on him for a moment.</summary>
    protected void ShowOn(Player player, Template? particles)
    {
        if (particles is null) return;
        var shown = particles.Copy(player.Owner);
        shown.Destroy(kDestroyDuration);
        SpawnRecorder.Remember(Match, shown, kDestroyDuration, () => particles.Copy(player.Owner));
    }

    void ShowRing()
    {
        RingParticleSystem.Duration = Duration;
        RingParticleSystem.StartLifetime = (Duration, Duration);
        RingParticleSystem.StartSize = (Diameter, Diameter);
        Aftermath?.Scaled(FinalRadius);
        ParticleSystemsContainer.SetActive(true);
    }

    void Reach(Team team)
    {
        for (int i = 0; i < team.ActiveRinkPlayers.Count; i++)
        {
            var player = team.ActiveRinkPlayers[i];
            if (player == ExcludePlayer || processedPlayers.Contains(player)) continue;
            if (Vector2.Distance(player.RinkPosition, RinkPosition) >= CurrentRadius) continue;
            AffectPlayer(player);
            processedPlayers.Add(player);
        }
    }

    // Only those that are under way: playing one that is over would set it off a second time.
    void PauseParticles()
    {
        foreach (var system in particleSystems)
            if (system.IsPlaying) system.Pause(withChildren: false);
    }

    void ResumeParticles()
    {
        foreach (var system in particleSystems)
            if (system.IsPaused) system.Play(withChildren: false);
    }
}

/// <summary>The template of an <see cref="Explosion"/> for each quality class.</summary>
public sealed class QualityFieldExplosion : QualityField<Template>
{
    protected override bool IsValid(Template? value) => value is not null;
}

/// <summary>A ring that changes the attributes of those whom it reaches, and reports each change through the manager.</summary>
public abstract class ExplosionAttributes : Explosion;
