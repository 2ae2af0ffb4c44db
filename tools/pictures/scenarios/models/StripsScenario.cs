namespace Blueline.Pictures;

/// <summary>
/// Picture strips of a match between computers: the clips as the graphs blend them, seen from behind the player.
/// </summary>
public sealed class StripsScenario : Scenario
{
    const int Pictures = 10, RowsPerSheet = 7;

    static readonly (string Name, int FramesApart, Func<Player, bool> Begins)[] Subjects =
    [
        ("sprint", 4, player =>
            Skates(player) && Speed(player) > 7 && player.Motion.Model.GetFloat(ModelParameters.Acceleration) > -0.01f),
        ("carry", 4, player => Skates(player) && player.team.match.Puck.PossessionPlayer == player && Speed(player) > 6),
        ("right", 5, player => Skates(player) && Speed(player) > 5 && Turning(player) > 0.3f),
        ("brake", 3, player => player.Motion.CurrentAnimationState == AnimationState.Stop && Speed(player) > 9),
        ("backwards", 6, player => Skates(player) && Speed(player) < -2),
        ("drift", 4, player => Skates(player) && MathF.Abs(player.Motion.CurrentRightVelocity) > 6),
        ("dejected", 12, player => player.Motion.Model.GetBool(ModelParameters.Dejected)),
    ];

    public override string About =>
        "<sprint|carry|right|brake|backwards|drift|dejected|an AnimationState>...: a row each; use --size 200x220";

    public override void Play(Studio studio, string[] arguments)
    {
        var match = studio.WatchMatch();
        studio.Reach(match, StatePaths.InPlay);
        var players = match.StateManager.AllPlayers;
        foreach (var canvas in World.FindAll<Canvas>()) canvas.Enabled = false;

        foreach (var (index, sheet) in arguments.Chunk(RowsPerSheet).Index())
            studio.Save($"strips-{index + 1}", Picture.Sheet([.. sheet.SelectMany(Strip)], Pictures));

        IEnumerable<Picture> Strip(string name)
        {
            var (_, framesApart, begins) = Subjects.FirstOrDefault(subject => subject.Name == name, Action(name));
            var busy = players.FindAll(begins.Invoke);
            studio.Until(() =>
            {
                busy.RemoveAll(player => !begins(player));
                return players.Except(busy).Any(begins);
            }, mostSeconds: 300);

            var star = players.Except(busy).First(begins);
            var away = star.Forward * (star is GoaliePlayer ? 7 : -7) + Vector3.UnitY * 4.5f;
            for (int i = 0; i < Pictures; i++, studio.Frames(framesApart))
            {
                studio.Look(star.Position + away, star.Position + Vector3.UnitY * 0.8f, 19);
                yield return studio.Photograph();
            }
        }
    }

    static (string Name, int, Func<Player, bool>) Action(string name) =>
        (name, name.Contains("Lose") || name.Contains("Smash") ? 8 : 4,
            player => player.Motion.CurrentAnimationState.ToString() == name);

    static bool Skates(Player player) =>
        player is not GoaliePlayer && player.Motion.CurrentAnimationState == AnimationState.Skate;
    static float Speed(Player player) => player.Motion.CurrentForwardVelocity;
    static float Turning(Player player) => player.Motion.Model.GetFloat(ModelParameters.Rotation);
}
