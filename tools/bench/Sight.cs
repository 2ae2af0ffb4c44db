using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// How long the newcomer at the keys doesn't see his own skater or the puck. Time under the camera of a power or a great shot
/// isn't counted, for nobody steers by it; the half second in which the view comes back from there has a figure of its own.
/// </summary>
static class Sight
{
    /// <summary>Of the picture's width and height.</summary>
    const float Margin = 0.01f;
    const float HeadHeight = 1.8f, HalfWidth = 0.4f;

    static readonly (string Name, Vector2 Size)[] Screens = [("16:9", new(1280, 720)), ("4:3", new(1024, 768))];

    public static void Print(int matches = 100)
    {
        foreach (var screen in Screens)
            foreach (var height in Enum.GetValues<MatchPresenter.FollowType>()) Print(matches, height, screen.Name, screen.Size);
    }

    static void Print(int matches, MatchPresenter.FollowType height, string screenName, Vector2 screen)
    {
        var count = new Count();
        for (int seed = 1; seed <= matches; seed++) Watch(seed, height, screen, count);
        void Share(string what, int frames) =>
            Figure.Print($"{height} camera, {screenName}: {what}", 100.0 * frames / count.Frames, "% of play");

        Share("own skater out of the picture", count.SkaterLost);
        Share("own skater not yet back in it after a power's camera", count.SkaterNotBack);
        Share("puck out of the picture", count.PuckLost);
        Figure.Print($"{height} camera, {screenName}: own skater out of the picture for at most",
            count.LongestLost / (double)HeadlessMatch.FramesASecond, "s");
    }

    /// <summary>He plays at home and away in turn, and the teams change ends.</summary>
    static void Watch(int seed, MatchPresenter.FollowType height, Vector2 screen, Count count)
    {
        bool atHome = seed % 2 == 1;
        var run = new HeadlessMatch(seed, HeadlessMatch.Even with { HomeTeamHuman = atHome, AwayTeamHuman = !atHome });
        World.Current.ScreenSize = screen;
        run.Match.Presenter.SetFollowCamera(height);
        var hand = run.Match.Observers.OfType<HumanGameControls>().Single().HumanController;
        var player = new KeyPlayer(run.Match, seed);
        var result = run.Match.StateManager.State(StatePaths.PostMatch);
        int lostFor = 0;
        while (!result.Active)
        {
            player.Step();
            run.Step();
            var director = run.Match.Presenter;
            if (!run.InPlay || director.IsDramatic || hand.ControlledPlayer is not { } own)
            {
                lostFor = 0;
                continue;
            }

            var lens = run.Match.Stadium.camera!;
            bool seen = Shows(lens, own);
            lostFor = seen ? 0 : lostFor + 1;
            count.LongestLost = Math.Max(count.LongestLost, lostFor);
            count.Frames++;
            if (director.Mixer.GameCameraMixes.Exists(mix => mix.Camera is DramaticCamera))
            {
                if (!seen) count.SkaterNotBack++;
                continue;
            }
            if (!seen) count.SkaterLost++;
            if (!Shows(lens, run.Match.Puck.Position)) count.PuckLost++;
        }
    }

    /// <summary>The whole of his body.</summary>
    static bool Shows(Camera lens, Player player)
    {
        var side = lens.Owner.Right * HalfWidth;
        var head = player.Position + Vector3.UnitY * HeadHeight;
        return Shows(lens, player.Position - side) && Shows(lens, player.Position + side)
            && Shows(lens, head - side) && Shows(lens, head + side);
    }

    static bool Shows(Camera lens, Vector3 point) =>
        lens.WorldToViewport(point) is { X: > Margin and < 1 - Margin, Y: > Margin and < 1 - Margin, Z: > 0 };

    /// <summary>In frames of play.</summary>
    sealed class Count
    {
        public int Frames, SkaterLost, SkaterNotBack, PuckLost, LongestLost;
    }
}
