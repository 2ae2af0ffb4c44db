namespace Blueline.Tests;

/// <summary>Ten minutes of random keys, clicks and pad, from a form on which Enter starts a match.</summary>
public class MashTests
{
    static readonly Key[] Keys = Enum.GetValues<Key>();
    static readonly Key[] Pausing = [Key.Escape, Key.PadStart];

    [Theory]
    [InlineData(1, 0.02)]
    [InlineData(2, 0.3)]
    [InlineData(3, 1)]
    public void NoMashStallsOrCrashesTheGame(int seed, double urgeToPause) => Mash(seed, urgeToPause);

    static void Mash(int seed, double urgeToPause)
    {
        Play.NewLoader(seed);
        World.Current.Scenes.Load(SceneNames.GeneratorTest);
        var random = new Random(seed);
        int framesInPlay = 0, unchanged = 0;
        object? last = null;
        try
        {
            for (int frame = 0; frame < 10 * 60 * 60; frame++)
            {
                Fumble(random, urgeToPause);
                World.Current.Step(random.Next(200) == 0 ? 0.2f : 1 / 60f);

                var match = Running;
                if (match?.Clock.inPlay == true) framesInPlay++;
                object progress = (match, match?.Path, match?.Clock.remainingTime);
                unchanged = progress.Equals(last) ? unchanged + 1 : 0;
                last = progress;
                Assert.True(unchanged < 60 * 60, "Nothing has moved for a minute.");
            }
            Assert.True(framesInPlay > 600, "Hardly anything was played.");
            ComeToSenses();
        }
        catch (Exception fault)
        {
            Assert.Fail($"Seed {seed}, frame {Time.Frame}, in {Running?.Path ?? "no match"} at time scale {Time.Scale}: {fault}");
        }
    }

    static Match? Running => World.Running<Match>().FirstOrDefault();

    static void Fumble(Random random, double urgeToPause)
    {
        var feed = Input.Feed;
        var key = Keys[random.Next(Keys.Length)];
        if (Input.Held(key)) feed.Release(key);
        else if (random.NextDouble() < (Pausing.Contains(key) ? urgeToPause : 1)) feed.Press(key);
        if (Keys[random.Next(Keys.Length)] is var other && Input.Held(other)) feed.Release(other);

        var point = new Vector2(random.NextSingle(), random.NextSingle()) * World.Current.ScreenSize * 1.1f - new Vector2(20);
        switch (random.Next(60))
        {
            case < 3:
                feed.MousePosition = point;
                feed.Touch(PointerPhase.Down, point);
                if (random.Next(2) == 0) feed.Touch(PointerPhase.Up, point);
                break;
            case < 6:
                feed.Touch((PointerPhase)random.Next(6), point, finger: random.Next(3));
                break;
            case < 8:
                feed.Stick =
                    random.Next(2) == 0 ? Vector2.Zero : (random.NextSingle() * 360).RinkHeadingVector() * random.NextSingle();
                break;
            case 8 when random.NextDouble() < urgeToPause / 10:
                feed.Pads = random.Next(2) == 0 ? [] : ["Pad"];
                World.Current.ApplicationPaused = random.Next(2) == 0;
                break;
        }
    }

    /// <summary>Wherever the mash has left the game, Escape and Enter lead back into a match whose clock runs.</summary>
    static void ComeToSenses()
    {
        Input.Feed.Stick = Vector2.Zero;
        foreach (var key in Keys) Input.Feed.Release(key);
        for (int tries = 0; Running?.Clock.inPlay != true || Time.Scale == 0; tries++)
        {
            Assert.True(tries < 60, "There is no way back into play.");
            Hands.Tap(World.Find<MatchHUDGame>()?.Pause.IsPaused == true ? Key.Escape : Key.Enter);
            for (int frame = 0; frame < 60; frame++) World.Current.Step();
        }
    }
}
