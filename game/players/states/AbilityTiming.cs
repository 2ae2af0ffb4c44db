namespace ZazovaZido;

/// <summary>Makes a computer player wait a random while before he considers his special ability.</summary>
struct AbilityTiming
{
    public const float Threshold = PlayerConstants.BASE_SPECIAL_ABILITY_THRESHOLD;
    const float PlanLifetime = 3;

    float? startTime;

    /// <summary>How good the moment is for the ability; 0 while it is not ready or not yet due.</summary>
    public float Opportunity(Player player)
    {
        if (player.specialAbility is not { IsTriggerable: true })
        {
            startTime = null;
            return 0;
        }
        if (startTime is null || Time.Now > startTime + PlanLifetime)
            startTime = Time.Now + player.team.teamDifficultySettings.randomDurationBeforeSpecialAbilityActivation.PickRandom();
        return Time.Now >= startTime ? player.stateManager.GetSpecialAbilityOpportunity() : 0;
    }

    public static void Use(Player player)
    {
        var ability = player.specialAbility!;
        ability.Press();
        if (ability.IsInstantaneous) ability.Release();
    }
}
