namespace ZazovaZido;

/// <summary>
/// What a cut-scene's script works with. A script is written for stars who attack towards +z;
/// when they attack the other end, every place and heading in it is turned half round the rink's centre.
/// </summary>
public sealed class CutSceneSet(Match match, PlayableGameCamera camera, Team stars, Player? hero)
{
    public Match Match => match;
    public PlayableGameCamera Camera => camera;

    /// <summary>The side that the cut-scene is about.</summary>
    public Team Stars => stars;
    public Team Others => stars.OpposingTeam;

    /// <summary>The hero, if he is one of them, and then the others by their places in the line.</summary>
    public Player[] Skaters(Team team) => [.. team.ActiveRinkPlayers
        .Where(player => !player.IsGoalieOrExtra).OrderBy(player => player != hero).ThenBy(player => player.linePosition)];

    public Player? Goalie(Team team) => team.ActiveRinkPlayers.Find(player => player.IsGoalieOrExtra);

    public Vector2 Turned(Vector2 place) => place * stars.forwardZValue;
    public Vector3 Turned(Vector3 place) => Turned(place.WorldToRinkVector()).RinkToWorldVector(place.Y);
}
