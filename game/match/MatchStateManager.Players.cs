/*
 * Collects players of both teams by group and runs actions on their state managers. Each property
 * builds its list anew through Gather, and the DoActionOn methods pass such a list to TeamAI, with
 * or without the team's AI as an argument. ResetTeamBenches uses them to send everybody back to
 * his place.
 */
namespace ZazovaZido;

// The players of both teams together, home first.
public sealed partial class MatchStateManager
{
    /// <summary>
    /// A snapshot: adding to it or removing from it does not change the team, and it does not
    /// follow later substitutions.
    /// </summary>
    public List<Player> AllActivePlayers => Gather(static team => team.AllActivePlayers);
    public List<Player> ActiveRinkPlayers => Gather(static team => team.ActiveRinkPlayers);
    public List<Player> LinePlayers => Gather(static team => team.PreparedLinePlayers);
    public List<Player> SinBinnedPlayers => Gather(static team => team.SinBinnedPlayers);
    public List<Player> AllPlayers => Gather(static team => team.AllPlayers);
    List<Player> AllInactivePlayers => Gather(static team => team.AllInactivePlayers);

    /// <summary>
    /// The list is complete before the first action runs, so an action may move a player to another
    /// group without upsetting the walk.
    /// </summary>
    public void DoActionOnAllActivePlayers(Action<PlayerStateManager> action) => Do(AllActivePlayers, action);
    public void DoActionOnActiveRinkPlayers(Action<PlayerStateManager> action) => Do(ActiveRinkPlayers, action);
    public void DoActionOnAllInactivePlayers(Action<PlayerStateManager> action) => Do(AllInactivePlayers, action);
    public void DoActionOnLinePlayers(Action<PlayerStateManager> action) => Do(LinePlayers, action);
    public void DoActionOnSinBinnedPlayers(Action<PlayerStateManager> action) => Do(SinBinnedPlayers, action);
    public void DoActionOnAllPlayers(Action<PlayerStateManager> action) => Do(AllPlayers, action);

    /// <summary>
    /// The number of lambda parameters picks the overload: state =&gt; ... takes the form above,
    /// (ai, state) =&gt; ... this one.
    /// </summary>
    public void DoActionOnAllActivePlayers(Action<TeamAI, PlayerStateManager> action) => Do(AllActivePlayers, action);
    public void DoActionOnActiveRinkPlayers(Action<TeamAI, PlayerStateManager> action) => Do(ActiveRinkPlayers, action);
    public void DoActionOnAllInactivePlayers(Action<TeamAI, PlayerStateManager> action) => Do(AllInactivePlayers, action);
    public void DoActionOnLinePlayers(Action<TeamAI, PlayerStateManager> action) => Do(LinePlayers, action);
    public void DoActionOnSinBinnedPlayers(Action<TeamAI, PlayerStateManager> action) => Do(SinBinnedPlayers, action);
    public void DoActionOnAllPlayers(Action<TeamAI, PlayerStateManager> action) => Do(AllPlayers, action);

    public void DoActionOnTeams(Action<TeamAI> action)
    {
        foreach (var team in match.Teams) action(team.teamAI);
    }

    public void ResetTeamBenches()
    {
        DoActionOnActiveRinkPlayers(state => state.StartIdle(AvoidanceOption.AllNormal));
        DoActionOnAllInactivePlayers(state =>
        {
            // Keeps a penalised player off the regular bench; the step after this one seats him in
            // the sin bin.
            if (!state.player.sinBinned) state.WarpToBench(state.player.team.PermanentTeamObjects.regularBench);
        });
        DoActionOnSinBinnedPlayers(state => state.WarpToBench(state.player.team.PermanentTeamObjects.sinBinBench));
    }

    /// <summary>
    /// Follows the order of match.Teams, so home comes first only while the home team is at index
    /// 0. Without teams the result is an empty list.
    /// </summary>
    List<Player> Gather(Func<Team, IEnumerable<Player>> playersOf) => [.. match.Teams.SelectMany(playersOf)];

    static void Do(List<Player> players, Action<PlayerStateManager> action) => TeamAI.DoActionOnPlayers(players, action);
    static void Do(List<Player> players, Action<TeamAI, PlayerStateManager> action) => TeamAI.DoActionOnPlayers(players, action);
}
