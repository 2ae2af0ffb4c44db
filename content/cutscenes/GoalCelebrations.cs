using static ZazovaZido.PlayerPosition;

namespace Blueline.Content;

/// <summary>
/// After a goal in a close game the whole line puts on a number round its scorer, with the beaten goalie behind it.
/// Each comes on gliding, and is cut to a closer shot.
/// </summary>
static class GoalCelebrations
{
    // The wipe that ends a celebration takes almost half a second to cover it.
    const float Cut = 2.2f, End = 5.2f;

    /// <summary>The scorer comes first.</summary>
    static readonly PlayerPosition[] Line = [Center, LeftWing, RightWing];

    /// <summary>The scorer slides on one knee straight at the lens, and takes the worship of the others.</summary>
    public static Script KneeSlide()
    {
        var script = Begin("Knee slide");
        Vector2[] wedge = [new(0, 0), new(-2.3f, 2), new(2.3f, 2)];
        foreach (var (i, offset) in wedge.Index())
        {
            bool isStar = i == 0;
            var place = new Vector2(0, 15) + offset;
            var actor = script.Home(Line[i]).Glide(
                0, new Vector2(0, 22) + offset, Facing.HomeEnd, speed: 6.5f, isStar ? Move.KneeSlide : Move.Jump);
            if (isStar) actor.Glide(Cut, place, Facing.HomeEnd, move: Move.Proud).Taunt(Cut).Show(End - 0.8f, Move.Jump);
            else actor.Glide(Cut, place, -offset, move: Move.Worship);
        }
        script.Cameras(
            [
                new Shot(0, Cut, new(0.8f, 0.5f, 16.8f), new(0.2f, 0.6f, 10.2f))
                    .Panning(new(0, 1, 22), new(0, 1.15f, 15)).Lens(34, 34).CloseUp().Settling(),
                new Shot(Cut, End, new(-2.6f, 1.2f, 10), new(1.8f, 1.4f, 9.8f)).At(new(0, 1.2f, 15.4f)).Lens(38, 36).CloseUp(),
            ],
            [
                new Shot(0, Cut, new(-1.8f, 1.8f, 16.2f), new(-0.4f, 0.6f, 10.2f))
                    .Panning(new(0, 0.9f, 22), new(0, 1.15f, 15.2f)).Lens(32, 34).CloseUp().Settling(),
                new Shot(Cut, End, new(1.4f, 0.5f, 10.6f), new(-0.6f, 1.5f, 9.6f)).At(new(0, 1.2f, 15.4f)).Lens(42, 36).CloseUp(),
            ]);
        return script;
    }

    /// <summary>The scorer flies out of the corner with the others after him, and they land as his rock band.</summary>
    public static Script Band()
    {
        var script = Begin("Band");
        var course = new Vector2(-0.6f, -0.8f);
        (Vector2 Flying, Vector2 OnStage, Move Part)[] band =
        [
            (new(8, 22), new(2, 16), Move.Guitar),
            (new(10.8f, 22), new(0, 17), Move.Jig),
            (new(7.2f, 24.7f), new(4, 17), Move.Jump),
        ];
        foreach (var (i, member) in band.Index())
            script.Home(Line[i]).Glide(0, member.Flying, course, speed: 7.5f, i == 0 ? Move.Aeroplane : Move.Skating)
                .Glide(Cut, member.OnStage, Facing.HomeEnd, move: member.Part);
        script.Cameras(
            [
                new Shot(0, Cut, new(4.2f, 1.9f, 17.6f), new(-0.6f, 1.3f, 10))
                    .Panning(new(8.4f, 0.9f, 22.6f), new(3, 1, 15.4f)).Lens(28, 28).CloseUp().Settling(),
                new Shot(Cut, End, new(3.8f, 0.45f, 12.2f), new(0.6f, 0.9f, 11)).At(new(2, 1.3f, 16.4f)).Lens(46, 40).CloseUp(),
            ],
            [
                new Shot(0, Cut, new(5.6f, 0.5f, 16.4f), new(0.6f, 0.7f, 9.4f))
                    .Panning(new(8.6f, 1, 22.6f), new(3, 1, 15.4f)).Lens(28, 28).CloseUp().Settling(),
                new Shot(Cut, End, new(1.6f, 1.3f, 12.8f), new(2.6f, 1.5f, 10.4f))
                    .At(new(2, 1.3f, 16.2f)).Lens(36, 38).CloseUp().Settling(),
            ]);
        return script;
    }

    /// <summary>The scorer is paddled across the zone like an admiral, and gets out to take his applause.</summary>
    public static Script Canoe()
    {
        var script = Begin("Canoe");
        const float ashore = 2.7f;
        var course = new Vector2(-0.6f, -0.8f);
        (Vector2 InTheBoat, Vector2 Ashore)[] crew =
            [(new(5, 22.5f), new(-3.7f, 18.4f)), (new(4, 21.1f), new(-5.6f, 19.1f)), (new(6, 23.9f), new(-1.8f, 19.1f))];
        foreach (var (i, member) in crew.Index())
        {
            bool isAdmiral = i == 0;
            var sailor = script.Home(Line[i])
                .Glide(0, member.InTheBoat, course, speed: 7, isAdmiral ? Move.Proud : Move.Paddling)
                .Glide(ashore, member.Ashore, Facing.HomeEnd, move: isAdmiral ? Move.Proud : Move.Jig);
            if (isAdmiral) sailor.Taunt(ashore);
        }
        script.Cameras(
            [
                new Shot(0, ashore, new(4.6f, 1, 17), new(0.2f, 1, 10.2f))
                    .Panning(new(4.8f, 1.4f, 22.2f), new(0.1f, 1.4f, 16)).Lens(38, 38).CloseUp().Settling(),
                new Shot(ashore, End, new(-2, 0.7f, 13.4f), new(-4.6f, 1.4f, 13))
                    .At(new(-3.7f, 1.3f, 18.8f)).Lens(42, 38).CloseUp(),
            ],
            [
                new Shot(0, ashore, new(5.2f, 2, 17), new(-0.3f, 0.8f, 10.2f))
                    .Panning(new(4.8f, 1.2f, 22.2f), new(0.1f, 1.4f, 16)).Lens(36, 38).CloseUp().Settling(),
                new Shot(ashore, End, new(-3.7f, 1.4f, 15), new(-3.2f, 1.2f, 12.8f))
                    .At(new(-3.7f, 1.35f, 18.6f)).Lens(36, 38).CloseUp().Settling(),
            ]);
        return script;
    }

    /// <summary>The beaten skaters have made off to their bench; their goalie is left to his sorrow.</summary>
    static Script Begin(string name)
    {
        var script = new Script(name, End);
        foreach (var (i, position) in Line.Index()) script.Away(position).Glide(0, new(-11, -2 + 1.6f * i), Facing.Benches);
        script.SkipPoint(0, name);
        return script;
    }
}
