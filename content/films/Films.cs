namespace Blueline.Content;

/// <summary>The films of every hall, and the camera that they share.</summary>
static class Films
{
    public static SceneObject Build()
    {
        var camera = new PlayableGameCamera();
        var films = New("Films", New("Film camera", camera).Inactive());
        var intro = Shelve(new TimelineControlIntro { Script = IntroFilm.Script, Timeline = new(), Camera = camera });
        return films.With(new MatchTimelines
        {
            NormalIntro = intro,
            TutorialIntro = intro,
            BossIntro = intro,
            PostGoalCelebrations =
                [Shelve(new TimelineControlCelebrationGoal { Script = GoalFilm.Script, Timeline = new(), Camera = camera })],
            PostMatchCelebrations = [OfWinners(VictoryFilms.BehindTheResult), OfWinners(VictoryFilms.ImportantWin)],
        });

        TimelineControlBase OfWinners(Func<FilmSet, Timeline> script) =>
            Shelve(new TimelineControlCelebrationMatch { Script = script, Timeline = new(), Camera = camera });

        TimelineControlBase Shelve(TimelineControlBase film)
        {
            films.Add(New("Film", film, film.Timeline));
            return film;
        }
    }

    /// <summary>Starts at full speed and comes softly to rest, so that a film's last picture doesn't freeze.</summary>
    public static Curve Settling => new(new(0, 0, OutTangent: 1.5f), new(1, 1));

    /// <summary>Puts a player down facing this way.</summary>
    public static PlayerClip Stand(
        this FilmSet set, Player? player, float at, Vector2 place, Vector2 facing, int? cheer = null) =>
        new(set, player, at) { Mark = (place, facing), Cheer = cheer };

    /// <summary>Puts a player down at the first point of a way, already at speed.</summary>
    public static PlayerClip Skate(this FilmSet set, Player? player, float at, float speed, Vector2[] way, Vector2 thenFacing) =>
        new(set, player, at) { Mark = (way[0], way[1] - way[0]), Speed = speed, Path = way[1..], EndHeading = thenFacing };

    public static PlayerClip Cheer(this FilmSet set, Player? player, float at, int cheer) =>
        new(set, player, at) { Cheer = cheer };

    /// <summary>Takes these players out of the picture, to the stars' own end.</summary>
    public static TimelineClip[] Aside(this FilmSet set, IEnumerable<Player> players) =>
        [.. players.Select((player, i) => set.Stand(player, 0, new(2 * i - 3, -22), Vector2.UnitY))];
}
