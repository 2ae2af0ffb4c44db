namespace Blueline.Pictures;

/// <summary>Every stadium as the game shows it: a moment of its intro, and an attack from the playing camera.</summary>
public sealed class StadiumsScenario : Scenario
{
    const float IntroSeconds = 3.6f;

    public override string About => "[1-6…]: the stadiums on one sheet, each from its intro and from play";

    public override void Play(Studio studio, string[] arguments)
    {
        var numbers = arguments is [] ? Enumerable.Range(1, Stadiums.Names.Length) : arguments.Select(int.Parse);
        studio.Load();
        Picture[] pictures = [.. numbers.SelectMany(number => Visit(studio, number - 1))];
        studio.Save("stadiums", Picture.Sheet(pictures, columns: pictures.Length > 6 ? 4 : 2));
    }

    static Picture[] Visit(Studio studio, int stadium)
    {
        var loader = World.Find<TestLoader>()!;
        var generator = loader.Generator;
        loader.Play(new MatchOptions { HomeTeam = stadium, AwayTeam = stadium + 1, StadiumScene = stadium });
        studio.Until(() => generator.GeneratedMatch is not null);
        var match = generator.GeneratedMatch!;
        studio.Seconds(IntroSeconds);
        studio.Frames(4, draw: true);
        var intro = studio.Photograph();

        studio.Until(() => match.StateManager.timeKeeping.inPlay && match.PossessionPlayer?.Owner.Position.Z > 18, 600);
        studio.Frames(4, draw: true);
        var play = studio.Photograph();

        generator.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        studio.Until(() => match.IsDestroyed && World.Find<TestLoader>() is not null);
        studio.Frames(2);
        return [intro, play];
    }
}
