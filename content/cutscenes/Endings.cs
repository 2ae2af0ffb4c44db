using static ZazovaZido.PlayerPosition;

namespace Blueline.Content;

/// <summary>The winners of a match, at centre ice.</summary>
static class Endings
{
    static readonly (PlayerPosition Position, Move Joy)[] Winners =
        [(Center, Move.Jig), (LeftWing, Move.Guitar), (RightWing, Move.Jump), (Goalie, Move.Jump)];

    /// <summary>They fly in abreast, the lens goes along the row as they taunt, and it draws back from their party.</summary>
    public static Script ImportantWin()
    {
        const float row = 2.3f, party = 4.8f, end = 8.4f;
        var script = Begin("Important win", end);
        Vector2[] places = [new(1, -0.3f), new(-3, 0.5f), new(3, 0.5f), new(-1, 0)];
        foreach (var (winner, place) in Winners.Zip(places))
            script.Home(winner.Position)
                .Glide(0, place * new Vector2(1.3f, 4) + new Vector2(0, 9), Facing.HomeEnd, speed: 7, Move.Aeroplane)
                .Glide(row, place, Facing.HomeEnd, move: Move.Proud).Taunt(row)
                .Glide(party, place, Facing.HomeEnd, move: winner.Joy);

        var alongTheRow = new Shot(row, party, new(-3.2f, 1.2f, -3.8f), new(1.8f, 1.3f, -4))
            .Panning(new(-2.2f, 1.45f, 0.3f), new(2.2f, 1.45f, 0.2f)).Lens(38, 38).CloseUp();
        var away = new Shot(party, end, new(2.6f, 0.5f, -4.8f), new(-3, 3.6f, -9.5f))
            .Panning(new(0.3f, 1.4f, 0), new(0, 2.2f, 0)).Lens(46, 50);
        script.Cameras(
            [
                new Shot(0, row, new(3.4f, 3, 1), new(2, 1.6f, -6))
                    .Panning(new(0.4f, 1, 9), new(0.2f, 1, 1)).Lens(34, 38).Settling(),
                alongTheRow,
                away,
            ],
            [
                new Shot(0, row, new(0.6f, 0.4f, 2), new(0.6f, 0.6f, -5.6f))
                    .Panning(new(0, 1.1f, 9), new(0, 1.1f, 1)).Lens(44, 43).Settling(),
                alongTheRow,
                away.Flipped(),
            ]);
        script.SkipPoint(party, "Party");
        return script;
    }

    /// <summary>Two stand on either side of where the result is shown, and go on when the camera has come to rest.</summary>
    public static Script BehindTheResult()
    {
        const float end = 6;
        var script = Begin("Behind the result", end);
        Vector2[] places = [new(-3.5f, -0.9f), new(3.5f, -0.9f), new(-6.6f, 3.6f), new(6.6f, 3.6f)];
        var lens = new Vector3(0, 2.4f, -7.4f);
        var look = new Vector3(0, 1.8f, 0);
        foreach (var (i, winner) in Winners.Index())
            script.Home(winner.Position).Glide(0, places[i], lens.WorldToRinkVector() - places[i], move: Move.Proud)
                .Taunt(0).Show(2.3f + 0.15f * i, winner.Joy);
        script.Cameras(
            [new Shot(0, end, lens + new Vector3(0, 1.6f, -1), lens).At(look).Lens(42, 42).Settling()],
            [new Shot(0, end, lens + new Vector3(1.2f, -1.4f, -0.6f), lens).At(look).Lens(42, 42).Settling()]);
        script.SkipPoint(0, "Result");
        return script;
    }

    /// <summary>The losers wait by the goal that they attacked, behind the camera.</summary>
    static Script Begin(string name, float end)
    {
        var script = new Script(name, end);
        foreach (var (i, loser) in Winners.Index()) script.Away(loser.Position).Glide(0, new(2 * i - 3, -21), Facing.HomeEnd);
        return script;
    }
}
