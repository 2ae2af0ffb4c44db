/*
 * Puts together the timeline of a pre-match intro from a CutSceneSet. Script joins the clips of
 * the players, the camera and the UI, and the helpers each supply one of those lists. Three phases
 * run through them, parted by Gate and Centre: the guests' lap, the hosts coming out, and the
 * line-up.
 */
namespace Blueline.Content;

/// <summary>Before the match: a flight through the stadium, the hosts out of the gate, and both sides at centre ice.</summary>
static class IntroCutScene
{
    const float Gate = 2.5f, Centre = 5.2f, End = 7.5f;

    /// <summary>
    /// Both teams share LineUp, and the sign of its last argument puts them on opposite sides of
    /// centre ice. The skip point is Centre, where the line-up clips begin, so both sides have a
    /// mark there.
    /// </summary>
    public static Timeline Script(CutSceneSet set) => new(End,
        LapOfTheGuests(set), [.. ThroughTheGate(set)], [.. LineUp(set, set.Stars, -1), .. LineUp(set, set.Others, 1)],
        Shots(set),
        [
            new UIEventClip(set.Match, "IntroArena", 0.3f, Gate),
            new UIEventClip(set.Match, "Line1Players", Gate, Centre),
            new UIEventClip(set.Match, "TeamAtTeam", Centre, End),
        ])
    {
        SkipPoints = [Centre],
    };

    /// <summary>
    /// The three shots meet exactly at Gate and Centre.
    /// </summary>
    static TimelineClip[] Shots(CutSceneSet set) =>
    [
        new CameraClip(set, 0, Gate)
        {
            From = new(-9, 13, -33), Bend = new(-15, 10.5f, -24), To = new(-15, 7.5f, -13),
            LookFrom = new(0, 8.5f, 0), LookTo = new(4, 1.5f, 2), StartFOV = 62, EndFOV = 54,
        },
        new CameraClip(set, Gate, Centre)
        {
            From = new(6.4f, 0.8f, 3.4f), To = new(0.2f, 1, 3.8f),
            LookFrom = new(13.5f, 0.7f, -0.4f), LookTo = new(6, 0.5f, -1.2f), StartFOV = 36, EndFOV = 46, Wobble = 1,
        },
        new CameraClip(set, Centre, End)
        {
            From = new(10.4f, 1.2f, 0), To = new(9.2f, 2.4f, 0), Curve = CutScenes.Settling,
            LookFrom = new(0, 0.9f, 0), LookTo = new(0, 0.5f, 0), StartFOV = 40, EndFOV = 42,
        },
    ];

    /// <summary>
    /// The index staggers start and course: the first skater sets out from (6, -8), the second from
    /// (5, -5), so they don't share a path.
    /// </summary>
    static TimelineClip[] LapOfTheGuests(CutSceneSet set) =>
    [
        .. set.Skaters(set.Others).Select((skater, i) => set.Skate(skater, 0, 8,
            [new(6 - i, -8 + 3 * i), new(5 - i, 10), new(-2, 18 + 2 * i), new(-8, 14 + 2 * i)], -Vector2.UnitY)),
        set.Stand(set.Goalie(set.Others), 0, new(0, 26), -Vector2.UnitY),
    ];

    static IEnumerable<TimelineClip> ThroughTheGate(CutSceneSet set) => set.Stars.ActiveRinkPlayers.SelectMany((player, i) =>
    {
        // They queue 2.3 apart: x is 13.6, then 15.9, then 18.2.
        var waiting = new Vector2(13.6f + 2.3f * i, 0);
        // The cast gives the collection a type, which SelectMany needs to infer its result. The
        // path begins at the waiting place, so nobody jumps when he sets off.
        return (TimelineClip[])
        [
            set.Stand(player, 0, waiting, -Vector2.UnitX),
            set.Skate(player, Gate, 5.5f, [waiting, new(11.5f, 0), new(-8, -5 + 3 * (i % 2))], -Vector2.UnitX),
        ];
    });

    /// <summary>The two lines glide up to each other in a V that opens to the camera, so that nobody hides anybody.</summary>
    static IEnumerable<TimelineClip> LineUp(CutSceneSet set, Team team, float side) =>
        set.Skaters(team).Append(set.Goalie(team)).Select((player, i) => new PlayerClip(set, player, Centre)
        {
            Mark = (new(-2.4f + 1.25f * i, side * (2.2f + 0.75f * i)), new(0.8f, -side)),
            Speed = 3,
        });
}
