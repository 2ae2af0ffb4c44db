/*
 * Lists opposing players while their tagged volumes overlap this trigger, passing over teammates
 * and other colliders. PlayerStateBodyCheck hits whoever is on the list.
 */
namespace ZazovaZido;

/// <summary>Keeps the list of opponents whom a body check would hit.</summary>
public sealed class BodyCheckTrigger : Component
{
    public const string Tag = "PlayerBodyCheck";

    public required PlayerStateManager stateManager;

    Player Player => stateManager.player;
    List<Player> InRange => stateManager.playersInBodyCheckRange;

    protected override void TriggerEntered(Collider other)
    {
        // An opponent is listed once at most, because leaving removes a single entry.
        if (OpponentOf(other) is { } opponent && !InRange.Contains(opponent)) InRange.Add(opponent);
    }

    protected override void TriggerLeft(Collider other)
    {
        if (OpponentOf(other) is { } opponent) InRange.Remove(opponent);
    }

    /// <summary>
    /// Clears both sides, his own list and his entry in each opponent's, so that nobody goes on
    /// hitting a player whose trigger is off.
    /// </summary>
    protected override void WhenDisabled()
    {
        InRange.Clear();
        if (!Player.HasTeam) return;
        foreach (var opponent in Player.team.OpposingTeam.AllPlayers)
            opponent.stateManager.playersInBodyCheckRange.Remove(Player);
    }

    Player? OpponentOf(Collider volume) =>
        volume.Owner.Tag == Tag && volume.Owner.Get<BodyCheckTrigger>()?.Player is { } other && other.team != Player.team
            ? other : null;
}
