/*
 * Writes the longest of the intros, with three camera versions over one set of moves. Write makes
 * the script, lets Hosts, Guests and Cameras fill it, then adds panels, crowd and the skip point.
 * These parts are tied only by the shared times and by Line, whose order settles who gets which
 * close-up, card and taunt. A change to either must suit every camera version, since the players'
 * moves are the same under each.
 */
using static ZazovaZido.CrowdAudio.AudioTrigger;
using static ZazovaZido.PlayerPosition;

namespace Blueline.Content;

/// <summary>
/// Before a match, as television would show it: the stadium, the visitors, the hosts out of the gate, each of their skaters
/// in a close-up, and both sides face to face.
/// </summary>
static class NormalIntro
{
    /// <summary>
    /// How long each close-up lasts.
    /// </summary>
    const float StarSeconds = 1.8f;
    /// <summary>
    /// The 3 is the length of Line and must change with it. As it stands, Versus is 8.9 + 5.4 =
    /// 14.3 and End is 17.5.
    /// </summary>
    const float Visitors = 3.8f, Gate = 6.3f, Stars = 8.9f, Versus = Stars + 3 * StarSeconds, End = Versus + 3.2f;

    /// <summary>
    /// The hosts' skaters in the order of their close-ups, and where each stands on the blue line: far enough apart that none is
    /// half in another's picture.
    /// </summary>
    static readonly (PlayerPosition Position, string Card, Vector2 Spot)[] Line =
    [
        (LeftWing, PanelEvents.IntroCharacterCardLeftWing, new(-6.2f, -7.6f)),
        (RightWing, PanelEvents.IntroCharacterCardRightWing, new(6.2f, -7.6f)),
        (Center, PanelEvents.IntroCharacterCardCenter, new(0, -7.6f)),
    ];

    public static Script Write()
    {
        var script = new Script("Intro", End);
        Hosts(script);
        Guests(script);
        Cameras(script);

        script.Panel(0.4f, Visitors, PanelEvents.IntroArena);
        script.Panel(Visitors, Gate, PanelEvents.IntroOpposition);
        script.Panel(Gate, Stars, PanelEvents.Line1Players);
        // A card lasts for its star's turn: 8.9 to 10.7, 10.7 to 12.5, and 12.5 to 14.3, where the
        // Versus panel takes over.
        foreach (var (i, star) in Line.Index()) script.Panel(Turn(i), Turn(i + 1), star.Card);
        script.Panel(Versus, End, PanelEvents.TeamAtTeam);

        script.Mood(0, 0.7f);
        script.Mood(Visitors, 0.4f);
        script.Mood(Gate, 1);
        script.Mood(Versus, 0.8f);
        script.Cry(Visitors, Gate, Boo);
        script.Cry(Gate, Turn(1), PlayerEntryMatchStart);
        // Starts with the third close-up and runs on 1.5 seconds into the face-off, to 15.8.
        script.Cry(Turn(2), Versus + 1.5f, Celebration);
        // Everybody squares up at Versus, so a skip lands on a moment for which each player has a
        // cue.
        script.SkipPoint(Versus, nameof(Versus));
        return script;
    }

    /// <summary>
    /// Turn(3) equals Versus, so the last close-up ends just as the final shot begins.
    /// </summary>
    static float Turn(int star) => Stars + star * StarSeconds;

    static void Hosts(Script script)
    {
        // The tunnel places run backwards, 2, 1, 0, and the goalie has 3, so no two share one. All
        // strike their pose at Stars, but each taunts only on the cut to his own close-up: the
        // centre poses from 8.9 and taunts at 12.5.
        foreach (var (i, star) in Line.Index())
            script.Home(star.Position).WaitInTheTunnel(2 - i).ComeOut(Gate, 2 - i)
                .Glide(Stars, star.Spot, Facing.AwayEnd, move: Move.Proud).Taunt(Turn(i))
                .SquareUp(Versus, Side.Home, star.Position);

        script.Home(Goalie, variation: 0).WaitInTheTunnel(3).ComeOut(Gate, 3)
            .Glide(Stars, Blocking.HomeCrease, Facing.AwayEnd, move: Move.WarmUp).SquareUp(Versus, Side.Home, Goalie);
        // The second variation keeps the first one's times and places and differs only in its
        // move, so it fits the same shots.
        script.Home(Goalie, variation: 1).WaitInTheTunnel(3).ComeOut(Gate, 3)
            .Glide(Stars, Blocking.HomeCrease, Facing.AwayEnd, move: Move.Jump).SquareUp(Versus, Side.Home, Goalie);
    }

    static void Guests(Script script)
    {
        (PlayerPosition Position, Vector2 Start)[] wedge =
            [(Center, new(-4, 20)), (LeftWing, new(-2.2f, 21.2f)), (RightWing, new(-5.8f, 21.2f))];
        // The way is 12 long, which takes at least 3.3 seconds at 3.6. The shot lasts 2.5, so they
        // are still skating when it cuts to the gate.
        foreach (var (i, guest) in wedge.Index())
            script.Away(guest.Position).WarmUp(i).Skate(Visitors, 3.6f, guest.Start, guest.Start - new Vector2(0, 12))
                .SquareUp(Versus, Side.Away, guest.Position);

        script.Away(Goalie, variation: 0).Glide(0, Blocking.AwayCrease, Facing.HomeEnd, move: Move.WarmUp)
            .SquareUp(Versus, Side.Away, Goalie);
        script.Away(Goalie, variation: 1).Glide(0, Blocking.AwayCrease, Facing.HomeEnd).Taunt(Visitors)
            .SquareUp(Versus, Side.Away, Goalie);
    }

    static void Cameras(Script script)
    {
        script.Camera(
        [
            Blocking.Sweep(0, Visitors),
            new Shot(Visitors, Gate, new(-3.4f, 0.7f, 14.8f), new(-4.2f, 0.9f, 6.2f))
                .Following(Match.TeamType.Away, Center).Lens(38, 38).CloseUp(),
            Blocking.GateFromTheIce(Gate, Stars),
            .. CloseUps(new(-1.1f, 0.9f, 4.3f), new(-0.5f, 1.1f, 3.7f)),
            Blocking.FaceToFace(Versus, End),
        ]);
        // Each version must cut at the same times as the first, because panels and taunts are set
        // only once.
        script.Camera(
        [
            Blocking.Crane(0, Visitors),
            new Shot(Visitors, Gate, new(-5.7f, 2.3f, 14.6f), new(-5.2f, 0.7f, 6.4f))
                .Following(Match.TeamType.Away, Center).Lens(34, 38).CloseUp(),
            Blocking.GateAlongTheBoards(Gate, Stars),
            .. CloseUps(new(1.5f, 0.5f, 3.9f), new(0.5f, 0.7f, 3.8f)),
            Blocking.FaceToFaceFromAbove(Versus, End),
        ]);
        script.Camera(
        [
            Blocking.Dive(0, Visitors),
            new Shot(Visitors, Gate, new(-2.2f, 2.6f, 12.8f), new(-2.8f, 0.7f, 6.2f))
                .Following(Match.TeamType.Away, Center).Lens(30, 40).CloseUp(),
            Blocking.GateFromTheIce(Gate, Stars),
            .. CloseUps(new(0.2f, 1.7f, 5.4f), new(-0.2f, 1.3f, 3.7f)),
            Blocking.FaceToFace(Versus, End),
        ]);
    }

    /// <summary>Each star stands right of the middle, which leaves the left to his card. The ride is measured from him.</summary>
    static IEnumerable<Shot> CloseUps(Vector3 from, Vector3 to) => Line.Select((star, i) =>
    {
        var spot = star.Spot.RinkToWorldVector(0);
        // Mirrors the camera's ride sideways for the second star. The point it looks at isn't
        // mirrored, so he too stays right of the middle.
        var alternating = new Vector3(i % 2 == 0 ? 1 : -1, 1, 1);
        return new Shot(Turn(i), Turn(i + 1), spot + from * alternating, spot + to * alternating)
            .At(spot + new Vector3(0.7f, 1.6f, 0)).Lens(37, 35).CloseUp().Settling();
    });
}
