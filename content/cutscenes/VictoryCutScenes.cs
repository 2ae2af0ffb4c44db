/*
 * Builds two timelines for the winners, one after an important win and one behind the result. Both
 * take the players from Winners and pair them by index with a place and a joy, while the losers
 * are set aside. The order of the three lists therefore decides who stands where and how he
 * cheers.
 */
namespace Blueline.Content;

/// <summary>The winners of a match, at centre ice.</summary>
static class VictoryCutScenes
{
    /// <summary>
    /// One for each place, in the order of Winners. Zip stops at the shortest list, so a missing
    /// entry would drop a player.
    /// </summary>
    static readonly int[] Joys = [Cheers.Jump, Cheers.Guitar, Cheers.Dance, Cheers.Jump];

    /// <summary>They sweep in abreast and celebrate, while the camera circles them and rises.</summary>
    public static Timeline ImportantWin(CutSceneSet set)
    {
        const float closer = 2.6f, end = 6.5f;
        Vector2[] places = [new(0.9f, -0.3f), new(-2.7f, 0.5f), new(2.7f, 0.5f), new(-0.9f, 0)];
        var winners = Winners(set).Zip(places, Joys);
        // The start spreads the places out and moves them back: (0.9, -0.3) becomes (1.44, 6.8).
        // They close up on the cut at 2.6.
        return new(end, set.Aside(set.Others.ActiveRinkPlayers),
            [.. winners.Select(winner => new PlayerClip(set, winner.First, 0)
            {
                Mark = (winner.Second * new Vector2(1.6f, 4) + new Vector2(0, 8), -Vector2.UnitY),
                Speed = 7, Cheer = Cheers.Aeroplane,
            })],
            [.. winners.Select(winner => set.Stand(winner.First, closer, winner.Second, -Vector2.UnitY, winner.Third))],
            [
                new CameraClip(set, 0, closer)
                {
                    From = new(4, 4.2f, -4), To = new(2.5f, 2.6f, -9.5f), LookFrom = new(0.5f, 1, 7), LookTo = new(0.4f, 1, 1),
                    StartFOV = 38, EndFOV = 42,
                },
                new CameraClip(set, closer, end)
                {
                    From = new(3.6f, 0.6f, -4.8f), Bend = new(0.8f, 0.7f, -6.4f), To = new(-2, 1.8f, -6.2f),
                    Curve = CutScenes.Settling,
                    LookFrom = new(0.5f, 1.4f, 0), LookTo = new(0, 1.25f, 0), StartFOV = 44, EndFOV = 44, Wobble = 1,
                },
            ]);
    }

    /// <summary>Two stand on either side of where the result is shown, and go on when the camera has come to rest.</summary>
    public static Timeline BehindTheResult(CutSceneSet set)
    {
        const float end = 6;
        Vector2[] places = [new(-3.5f, -0.9f), new(3.5f, -0.9f), new(-6.6f, 3.6f), new(6.6f, 3.6f)];
        // Where the camera comes to rest. Each heading is this point less the player's place, so
        // all of them face the lens at the end.
        var camera = new Vector3(0, 2.4f, -7.4f);
        return new(end, set.Aside(set.Others.ActiveRinkPlayers),
            [.. Winners(set).Zip(places, Joys).Select(winner =>
                set.Stand(winner.First, 0, winner.Second, camera.WorldToRinkVector() - winner.Second, winner.Third))],
            [
                new CameraClip(set, 0, end)
                {
                    From = camera + new Vector3(0, 1.6f, -1), To = camera, Curve = CutScenes.Settling,
                    LookFrom = new(0, 1.8f, 0), LookTo = new(0, 1.8f, 0), StartFOV = 42, EndFOV = 42,
                },
            ]);
    }

    /// <summary>
    /// The goalie comes last, so with three skaters he gets the fourth place and joy. Entries may
    /// be null.
    /// </summary>
    static IEnumerable<Player?> Winners(CutSceneSet set) => set.Skaters(set.Stars).Append(set.Goalie(set.Stars));
}
