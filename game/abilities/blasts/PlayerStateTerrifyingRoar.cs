/*
 * Reports a wish of 1 as soon as one opponent on the rink is nearer than the level's range, and 0
 * otherwise. Distance is measured flat on the ice.
 */
namespace ZazovaZido;

/// <summary>Roars; the computer waits until an opponent is in earshot.</summary>
public sealed class PlayerStateTerrifyingRoar : PlayerStateSpecialAbilityAttributes<ArcadeSpecialAbilityTerrifyingRoar>
{
    public override AnimationState Animation => AnimationState.TerrifyingRoar;

    public override float GetSpecialAbilityOpportunity()
    {
        float range = SpecialAbilityData.SpecificLevels[SpecialAbilityLevel].Range;
        foreach (var opponent in Team.OpposingTeam.ActiveRinkPlayers)
            if (Vector2.Distance(opponent.RinkPosition, Player.RinkPosition) < range) return 1;
        return 0;
    }
}
