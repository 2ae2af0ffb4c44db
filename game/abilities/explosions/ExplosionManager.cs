namespace ZazovaZido;

/// <summary>Sets off the explosions of a match, and tells of them.</summary>
public sealed class ExplosionManager : Component
{
    /// <summary>Metres a second.</summary>
    public const float kDefaultSpeed = 30;

    public readonly Event<Explosion> OnExplosion = new(), OnExplosionDestroy = new();
    public readonly Event<Explosion, PlayerArcadeAttributes.AttributeModifiers> OnExplosionStartedAttributeModifiers = new();

    readonly List<Explosion> explosions = [];

    public Match Match => field ??= Owner.Above<Match>()!;
    public IReadOnlyList<Explosion> Explosions => explosions;

    /// <summary>The explosion begins to grow in its first frame.</summary>
    public Explosion AddExplosion(
        Template explosionPrefab, Team? targetTeam, Player? excludePlayer, Vector2 rinkPosition, float finalRadius,
        float maximumEffect, bool effectScalesWithDistance, float speed, Player? generatingPlayer)
    {
        var explosion = Make(harmless: false);
        explosion.MaximumEffect = maximumEffect;
        explosion.EffectScalesWithDistance = effectScalesWithDistance;
        explosion.TargetTeam = targetTeam;
        explosion.ExcludePlayer = excludePlayer;
        explosion.GeneratingPlayer = generatingPlayer;
        explosions.Add(explosion);
        SpawnRecorder.Remember(Match, explosion.Owner, Explosion.kDestroyDuration, () => Make(harmless: true).Owner);
        return explosion;

        Explosion Make(bool harmless)
        {
            var thing = explosionPrefab.Copy(Owner);
            var made = thing.Get<Explosion>() ?? throw new ContentException($"The template \"{thing.Name}\" has no explosion.");
            made.RinkPosition = rinkPosition;
            made.FinalRadius = finalRadius;
            made.Speed = speed;
            made.Harmless = harmless;
            return made;
        }
    }

    protected override void Created() => Listen(OnExplosionDestroy, OnExplosionDestroyed);

    void OnExplosionDestroyed(Explosion explosion) => explosions.Remove(explosion);
}
