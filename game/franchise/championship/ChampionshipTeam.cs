/*
 * Keeps a team's squad by place and its line-up as player ids, in two arrays of the same fixed
 * length. SetTeamID fills both; after that the line-up can be swapped or replaced without moving
 * the squad, and PlayerItemById leads from an id back to the player.
 */
namespace Championship;

/// <summary>The squad and the line-up of a competing team.</summary>
[Serializable]
public class ChampionshipTeam
{
    public const int kMaximumSquadSize = 30;

    public int TeamId;
    public ChampionshipPlayer[] Players = new ChampionshipPlayer[kMaximumSquadSize];

    /// <summary>Ids of players.</summary>
    public int[] Lineup = new int[kMaximumSquadSize];

    public int GetTeamID() => TeamId;

    public void SetTeamID(int team)
    {
        TeamId = team;
        ResetPlayers();
    }

    public virtual void ResetTeam(bool statsOnly)
    {
        if (!statsOnly) TeamId = ChampConstants.kTeamIdRandom;
    }

    public virtual void ResetPlayers()
    {
        for (int place = 0; place < kMaximumSquadSize; place++)
        {
            // Ids are simply place numbers, 0 to 29, or 0 throughout for NoTeam, so TeamId must be
            // set before this runs.
            Lineup[place] = TeamId == ChampConstants.NoTeam ? 0 : place;
            Players[place] = new() { PlayerId = Lineup[place] };
        }
    }

    /// <summary>
    /// The cast to a nullable lets an unknown id give null instead of a default player, whose id 0
    /// is a valid one.
    /// </summary>
    public ChampionshipPlayer? PlayerItemById(int playerId) =>
        Players.Cast<ChampionshipPlayer?>().FirstOrDefault(player => player?.PlayerId == playerId);

    public int LineupPlayerIndexById(int playerId) => Array.IndexOf(Lineup, playerId);
    public void LineupSwapByIndex(int indexA, int indexB) => (Lineup[indexA], Lineup[indexB]) = (Lineup[indexB], Lineup[indexA]);
    /// <summary>
    /// A list of 20 replaces places 0 to 19 and leaves 20 to 29 as they were; entries beyond the
    /// thirtieth are ignored.
    /// </summary>
    public void SetNewLineup(int[] lineup) => Array.Copy(lineup, Lineup, Math.Min(lineup.Length, kMaximumSquadSize));
}

/// <summary>One place in the squad of a competing team.</summary>
[Serializable]
public struct ChampionshipPlayer
{
    public int PlayerId;
    public float Fatigue;
    public int InjuredGamesCount;
}
