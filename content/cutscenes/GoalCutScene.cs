namespace Blueline.Content;

/// <summary>After a goal in a close game: the scorer glides out of the corner in his joy, and his mates join him.</summary>
static class GoalCutScene
{
    // The wipe that ends the cut-scene takes almost half a second to cover it.
    const float End = 5, MatesArrive = 2.3f;

    static readonly Vector2 Onwards = new(-0.6f, -0.8f);

    public static Timeline Script(CutSceneSet set)
    {
        var skaters = set.Skaters(set.Stars);
        var scorer = skaters[0];
        var shot = new CameraClip(set, 0, End)
        {
            From = new(7.9f, 1, 19.6f), Bend = new(3.2f, 0.9f, 14.6f), To = new(1.2f, 1.5f, 14.6f), Curve = CutScenes.Settling,
            Subject = scorer, LookFrom = new(0, 1.25f, 0), LookTo = new(0, 1.5f, 0), StartFOV = 48, EndFOV = 40, Wobble = 1.2f,
        };
        var joy = new PlayerClip(set, scorer, 0)
        {
            Mark = (new(8.6f, 24), Onwards), Speed = 5.8f, Cheer = Rng.Cosmetic.Range(0, Cheers.Count),
        };
        return new(End, set.Aside(set.Skaters(set.Others)), [joy], [.. Joining(set, skaters[1..])], [shot]);
    }

    static IEnumerable<TimelineClip> Joining(CutSceneSet set, Player[] mates)
    {
        Vector2[][] ways =
        [
            [new(-5.5f, 24), new(0.5f, 22.6f), new(3.8f, 21.4f)],
            [new(7.5f, 28.4f), new(10, 24), new(7.3f, 19.2f)],
        ];
        foreach (var (mate, way) in mates.Zip(ways))
        {
            yield return set.Skate(mate, 0, 5.5f, way, Onwards);
            yield return set.Cheer(mate, way == ways[0] ? MatesArrive : MatesArrive + 0.3f, Cheers.Jump);
        }
    }
}
