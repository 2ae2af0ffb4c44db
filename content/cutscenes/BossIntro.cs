/*
 * Writes the timed script for a boss match's intro, from which CutScenes stages the timeline.
 * Positions come first, then four shots that both camera versions share, then panels, crowd and
 * skip point. The named times tie these together: a shot, a panel and the players' cues change on
 * the same instant, so moving one constant moves them all.
 */
using static ZazovaZido.CrowdAudio.AudioTrigger;
using static ZazovaZido.PlayerPosition;

namespace Blueline.Content;

/// <summary>A duel is announced: a hushed stadium, a creep up to the boss, and the left wing who dares him.</summary>
static class BossIntro
{
    /// <summary>
    /// Seconds from the start, in rising order.
    /// </summary>
    const float Approach = 3.4f, Roar = 5.4f, Challenger = 7.9f, StareDown = 9.9f, End = 12.7f;

    public static Script Write()
    {
        var script = new Script("Boss intro", End);
        (PlayerPosition Position, Vector2 Offset)[] wedge =
            [(LeftWing, default), (Center, new(-2.4f, -2)), (RightWing, new(2.4f, -2))];
        // The left wing has no offset, so he is the tip: he stands at (0, -3) with the others at
        // (-2.4, -5) and (2.4, -5).
        foreach (var (position, offset) in wedge)
        {
            script.Home(position).Stand(0, new Vector2(0, -3) + offset, Facing.AwayEnd)
                .Glide(Challenger, offset, Facing.AwayEnd, speed: 1.5f, Move.Proud).Taunt(Challenger)
                .Glide(StareDown, new Vector2(0, 16) + offset, Facing.AwayEnd, speed: 4);

            // His skaters, if he has any, keep out of his light.
            script.Away(position).Stand(0, new(-11.5f, 7 + offset.X * 0.6f), Facing.Gate);
        }
        script.Home(Goalie, variation: 0).Stand(0, Blocking.HomeCrease, Facing.AwayEnd);
        script.Away(Goalie, variation: 0).Glide(0, Blocking.AwayCrease, Facing.HomeEnd, move: Move.Proud).Taunt(Roar)
            .Glide(StareDown, Blocking.AwayCrease, Facing.HomeEnd, move: Move.WarmUp);

        // Each shot begins where the last one ends, and the opening shot below fills 0 to
        // Approach, so the picture has no gap.
        Shot[] duel =
        [
            new Shot(Approach, Roar, new(0.6f, 0.35f, 9), new(0.3f, 0.45f, 17.5f)).At(new(0, 2.3f, 25.6f)).Lens(34, 40),
            new Shot(Roar, Challenger, new(2.4f, 1.2f, 19.4f), new(0.8f, 1.6f, 20.2f))
                .At(new(0, 2.7f, 25.6f)).Lens(42, 40).CloseUp().Settling(),
            new Shot(Challenger, StareDown, new(-0.9f, 1, 5), new(-0.3f, 1.2f, 4.2f))
                .At(new(0.7f, 1.6f, 0.3f)).Lens(36, 34).CloseUp().Settling(),
            new Shot(StareDown, End, new(1.2f, 2.2f, 9), new(1.1f, 1.8f, 12.4f)).At(new(0, 1.2f, 25.6f)).Lens(36, 32).Settling(),
        ];
        script.Camera([Blocking.Sweep(0, Approach), .. duel]);
        // The third shot stays unflipped because it runs under the left wing's card and must leave
        // the same side free.
        script.Camera([Blocking.Crane(0, Approach), duel[0].Flipped(), duel[1].Flipped(), duel[2], duel[3].Flipped()]);

        script.Panel(0.4f, Approach, PanelEvents.IntroArena);
        script.Panel(Roar, Challenger, PanelEvents.IntroOpposition);
        script.Panel(Challenger, StareDown, PanelEvents.IntroCharacterCardLeftWing);
        script.Mood(0, 0.1f);
        script.Mood(Challenger, 1);
        // Each of the first two cries runs 0.4 seconds into the next, so the crowd doesn't break
        // off at a cut.
        script.Cry(Approach, Roar + 0.4f, Exclamation);
        script.Cry(Roar, Challenger + 0.4f, Boo);
        script.Cry(Challenger, End, PlayerEntryMatchStart);
        script.SkipPoint(StareDown, nameof(StareDown));
        return script;
    }
}
