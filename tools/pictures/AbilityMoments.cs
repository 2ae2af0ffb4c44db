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
        "SuperPowerShot" => new([0.7f], [0.25f, 0.75f, 1], MetresBeforeGoal: 17),
        "Howitzer" => new([0.8f], [0.1f, 0.5f, 2.2f], MetresBeforeGoal: 15),
        "RainbowShot" => new([0.62f], [0.25f, 0.55f, 2.2f], MetresBeforeGoal: 15),
        "ShinobiSkills" => new([0.55f], [0.06f, 0.75f, 1.3f], MetresBeforeGoal: 22, SkatesOn: true),
        "MightyShout" => new([0.5f], [0.08f, 0.55f, 1.9f]),
        "TisButAFleshWound" => new([0.55f], [0.06f, 0.6f, 1.6f]),
        "HealingWave" => new([0.5f], [0.12f, 0.38f, 0.9f]),
        "RocketSkates" => new([0.55f, 0.95f], [0.5f, 1.3f], MetresBeforeGoal: 30, SkatesOn: true),
        _ => null,
    };

    static AbilityMoments? OfStunt(string ability) => ability switch
    {
        "AReallyBigStick" => new([0.5f, 0.86f], [0.05f, 0.5f], MetresBeforeGoal: 30),
        "TerrifyingRoar" => new([0.52f, 1.05f], [0.45f, 1.2f]),
        "RollOutTheLongNines" => new([0.75f], [0.25f, 0.68f, 1.05f]),
        "ToInfinity" => new([0.58f], [0.65f, 1.7f, 2.25f], MetresBeforeGoal: 14),
        "TheBigHit" => new([0.48f], [0.34f, 0.6f, 1.1f]),
        "BulldozerCharge" => new([0.85f], [0.55f, 1, 1.6f], MetresBeforeGoal: 16),
        "ThreeSixtySpinDodge" => new([0.55f, 0.94f], [1.05f, 1.3f]),
        "AlaShazam" => new([0.55f], [0.12f, 0.45f, 1.3f]),
        "BackToTheFaceOff" => new([0.55f, 1.1f], [0.5f, 1.6f]),
        "MasterManipulator" => new([0.5f, 1], [0.55f, 1.5f]),
        _ => null,
    };

    static AbilityMoments? OfProp(string ability) => ability switch
    {
        "ShieldWall" => new([0.5f], [0.22f, 0.6f, 1.5f], MetresBeforeGoal: 26),
        "RaiseTheChain" => new([0.7f], [0.4f, 1.2f, 1.6f], MetresBeforeGoal: 26),
        "PrettyPollyStrikesAgain" => new([0.8f, 1.5f, 2.35f], [0.6f]),
        "JailTime" => new([0.76f], [0.2f, 0.38f, 1.6f]),
        "HappyEaster" => new([0.88f], [0.36f, 0.55f, 2.6f]),
        "FestivalFireworks" => new([1.05f, 1.6f], [0.66f, 0.95f]),
        "RichesBeyondCompare" => new([0.85f], [0.8f, 1.3f, 1.75f], MetresBeforeGoal: 34, SkatesOn: true),
        "MyLittleFriend" => new([0.48f], [0.5f, 1.1f, 3.4f]),
        _ => null,
    };
}
