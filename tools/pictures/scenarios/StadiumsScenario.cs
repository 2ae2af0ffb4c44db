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
        var match = studio.Start(new() { HomeTeam = stadium, AwayTeam = stadium + 1, StadiumScene = stadium });
        studio.Seconds(IntroSeconds);
        studio.Frames(4, draw: true);
        var intro = studio.Photograph();

        studio.Until(() => match.StateManager.timeKeeping.inPlay && match.PossessionPlayer?.Owner.Position.Z > 18, 600);
        studio.Frames(4, draw: true);
        var play = studio.Photograph();

        match.OnExitRequest.Raise();
        studio.Until(() => match.IsDestroyed);
        return [intro, play];
    }
}
