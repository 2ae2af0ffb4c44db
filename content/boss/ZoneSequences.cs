using static Blueline.Content.ZoneTemplates;

namespace Blueline.Content;

/// <summary>
/// The boss's ways of attack, in metres of the rink: it is 26 wide, his goal stands at 27, and rewards land between -8 and 0.
/// From anywhere in a wave there is free ice within a second's skating.
/// </summary>
static class ZoneSequences
{
    const float RevealSeconds = 1.1f, WarningSeconds = 1, StrikeSeconds = 0.6f, RestSeconds = 0.4f;

    /// <summary>Shares of the hit points of an ordinary skater who is a level below the boss's team.</summary>
    const float Light = 0.16f, Heavy = 0.235f;

    public static Template[] All => [new(Hail), new(Quake), new(Claws), new(Furnace)];

    static int UsualHitPoints
    {
        get
        {
            var tuning = PlayerKeyValues.Current;
            var skaterLevels = PlayerCollectionController.Instance?.ActiveGameMode?.LastPlayedBoss?.Levels[1..];
            int level = Math.Max(1, (skaterLevels?.Min() ?? 0) - 1);
            return HockeyPlayerData.CalculateIntermediateAttribute(
                tuning.BaseHP, tuning.HPIncrement / tuning.AttributeDivisor, modifier: 1, rarityMultiplier: 1, level - 1);
        }
    }

    /// <summary>Fire falls in drops.</summary>
    static SceneObject Hail() => Sequencer(nameof(Hail),
        Wave(0.35f, Light, Circle(0, 20, 3.5f), Circle(-7, 15, 3.5f), Circle(6, 12, 3.5f), Circle(-1, 8, 3.5f),
            Circle(-6, -1, 3.5f), Circle(5, -4, 3.5f)),
        Wave(0, Heavy, Ring(0, 16, 4, 8.5f), Ring(0, -3, 3, 7)),
        Wave(0.3f, Light, Circle(8, 19, 3.5f), Circle(3, 14, 3), Circle(-4, 19, 3.5f), Circle(-8, 9, 3.5f), Circle(7, 5, 3.5f),
            Circle(0, -2, 4)),
        Wave(0.6f, Heavy, Rectangle(0, 19, 24, 5), Rectangle(0, 9, 24, 5), Rectangle(0, -2, 24, 5)));

    /// <summary>Rings spread and close.</summary>
    static SceneObject Quake() => Sequencer(nameof(Quake),
        Wave(0.8f, Light, Circle(0, 15, 4), Ring(0, 15, 4.5f, 8), Ring(0, 15, 8.5f, 12)),
        Wave(0, Heavy, Rectangle(-8.5f, 8, 7, 28), Rectangle(8.5f, 8, 7, 28)),
        Wave(0.8f, Light, Ring(0, 5, 8.5f, 12), Ring(0, 5, 4.5f, 8), Circle(0, 5, 4)),
        Wave(0.4f, Heavy, Ring(-6, 18, 2.5f, 6), Ring(6, 18, 2.5f, 6), Slant(0, -2, 24, 5, 6)));

    /// <summary>Slashes from either side.</summary>
    static SceneObject Claws() => Sequencer(nameof(Claws),
        Wave(0.45f, Light, Slant(0, 18, 22, 4, 8), Slant(0, 9, 24, 4, 8), Slant(0, 0, 24, 4, 8)),
        Wave(0.45f, Light, Slant(0, 18, 22, 4, -8), Slant(0, 9, 24, 4, -8), Slant(0, 0, 24, 4, -8)),
        Wave(0, Heavy, Circle(0, 19, 5.5f), Circle(-7, 6, 4.5f), Circle(7, 6, 4.5f), Circle(0, -4, 4)),
        Wave(0.5f, Light, Slant(-6, 17, 12, 5, 8), Slant(6, 17, 12, 5, -8), Slant(-6, 4, 12, 5, 8), Slant(6, 4, 12, 5, -8)));

    /// <summary>Lanes and squares heat up in turn.</summary>
    static SceneObject Furnace() => Sequencer(nameof(Furnace),
        Wave(0, Heavy, Rectangle(0, 9, 7, 32)),
        Wave(0, Light, Rectangle(-6, 19, 11, 7), Rectangle(6, 11, 11, 7), Rectangle(-6, 3, 11, 7), Rectangle(6, -5, 11, 7)),
        Wave(0, Light, Rectangle(6, 19, 11, 7), Rectangle(-6, 11, 11, 7), Rectangle(6, 3, 11, 7), Rectangle(-6, -5, 11, 7)),
        Wave(0.7f, Light, Rectangle(-9, 8, 5, 28), Rectangle(-3, 9, 5, 30), Rectangle(3, 9, 5, 30), Rectangle(9, 8, 5, 28)),
        Wave(0, Heavy, Ring(0, 17, 3.5f, 8), Circle(0, -2, 5)));

    static DamageZoneSequence Wave(float stagger, float damage, params DamageZone[] zones) => new()
    {
        Zones = zones, StaggerTime = stagger, DamageAmount = damage * UsualHitPoints,
        RevealTime = RevealSeconds, WarningTime = WarningSeconds, ActivationTime = StrikeSeconds,
    };

    static SceneObject Sequencer(string name, params DamageZoneSequence[] waves) =>
        New(name, new DamageZoneSequencer { Sequences = waves, WaitBetweenSeqeuences = RestSeconds })
            .With([.. waves.SelectMany(wave => wave.Zones).Select(zone => zone.Owner)]);
}
