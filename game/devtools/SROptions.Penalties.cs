/*
 * Raises referee calls by hand on the live match, so that their consequences can be seen without
 * playing up to them. The two properties choose whom a call goes against. Each trigger hands a
 * lambda naming one event to Call, which finds the match and the player and then runs it. Fouls go
 * through CallFoul, which first asks whether the sin bin can take one, while offside and icing
 * skip that question.
 */
using System.ComponentModel;

namespace ZazovaZido;

// Calls of the referees, against a chosen player and at centre ice.
public sealed partial class SROptions
{
    [Category(Penalties), DisplayName("Penalise Player Position"), Sort(-2)]
    public PlayerPosition PenalisedPosition { get; set; } = PlayerPosition.Center;

    [Category(Penalties), DisplayName("Penalise Human Team?"), Sort(-1)]
    public bool PenaltyIsHumanTeam { get; set; }

    /// <summary>
    /// Null when the chosen side has no team, in which case GetPenalisedPlayer finds nobody and
    /// Call raises nothing.
    /// </summary>
    Team? PenalisedTeam => PenaltyIsHumanTeam ? HumanTeam : AITeam;

    [Category(Penalties), DisplayName("Offside")]
    public void TriggerOffside() => Call((keepers, player) => keepers.offsideKeeping.OnOffside.Raise(new(player, Vector2.Zero)));

    [Category(Penalties), DisplayName("Icing")]
    public void TriggerIcing() => Call((keepers, player) => keepers.icingKeeping.OnIcing.Raise(new(player, Vector2.Zero)));

    [Category(Penalties), DisplayName("Check From Behind"), Sort(1)]
    public void TriggerCheckingFromBehind() =>
        CallFoul((keepers, player) => keepers.bodyCheckKeeping.OnCheckingFromBehind.Raise(new(player, Vector2.Zero)));

    [Category(Penalties), DisplayName("Tripping"), Sort(1)]
    public void TriggerTripping() =>
        CallFoul((keepers, player) => keepers.pokeCheckKeeping.OnTripping.Raise(new(player, Vector2.Zero)));

    [Category(Penalties), DisplayName("Charging"), Sort(1)]
    public void TriggerCharging() =>
        CallFoul((keepers, player) => keepers.bodyCheckKeeping.OnCharging.Raise(new(player, Vector2.Zero)));

    /// <summary>The first skater on the ice stands in for one who is not there.</summary>
    Player? GetPenalisedPlayer() => PenalisedTeam?.GetFormationPlayer(PenalisedPosition)
        ?? PenalisedTeam?.ActiveRinkPlayers.FirstOrDefault(player => !player.IsGoalieOrExtra);

    void Call(Action<MatchStateManager, Player> raise)
    {
        // The player is looked up only once there is a live match, and if either is missing the
        // button does nothing.
        if (LiveMatch is { } match && GetPenalisedPlayer() is { } player) raise(match.StateManager, player);
    }

    void CallFoul(Action<MatchStateManager, Player> raise) => Call((keepers, player) =>
    {
        // Asked of the chosen player's own team; on a refusal the event is not raised and only the
        // log tells.
        if (keepers.sinBinKeeping.IsFoulPossible(player.team)) raise(keepers, player);
        else Log.Error("sinBinKeeping reports foul is not possible!");
    });
}
