namespace Blueline.Pictures;

/// <summary>When an ability is photographed: four moments in all, in seconds as the player feels them.</summary>
/// <param name="SkatesOn">The human holds the key for ahead.</param>
sealed record AbilityMoments(
    float[] AfterStart, float[] AfterAction, float MetresBeforeGoal = 12, bool SkatesOn = false)
{
    public static AbilityMoments Of(string ability) => OfShotOrBoost(ability) ?? OfStunt(ability) ?? OfProp(ability)
        ?? new([0.6f], [0.1f, 0.6f, 1.6f]);

    static AbilityMoments? OfShotOrBoost(string ability) => ability switch
    {
        "RocketSkates" => new([0.55f, 0.95f], [0.5f, 1.3f], MetresBeforeGoal: 30, SkatesOn: true),
        _ => null,
    };

    static AbilityMoments? OfStunt(string ability) => ability switch
    {
        _ => null,
    };

    static AbilityMoments? OfProp(string ability) => ability switch
    {
        _ => null,
    };
}
