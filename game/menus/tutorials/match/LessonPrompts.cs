namespace ZazovaZido;

/// <summary>The events by which the lessons of a match bring up the prompts of the controls.</summary>
public static class LessonPrompts
{
    public const string Faceoff = "FaceoffTutorial";
    public const string Movement = "MovementTutorial";
    public const string Passing = "PassingTutorial";
    public const string MoveUp = "MoveUpTutorial";
    public const string Shooting = "ShootingTutorial";
    public const string ShootingTap = "ShootingTutorialTapAnim";
    public const string ShootAgain = "ShootAgainTutorial";
    public const string ChargeShot = "ChargeShotTutorial";
    public const string ChargeShotHold = "ChargeShotTutorialHoldAnim";
    public const string SpecialCharging = "SpecialAbilityTutorialCharging";
    public const string Special = "SpecialAbilityTutorial";
    public const string SpecialInPlay = "SpecialAbilityInPlayTutorial";
    public const string MatchComplete = "MatchCompleteTutorial";

    public static readonly Check
        PokeCheck = new("PokeCheckTutorial", "PokeCheckTutorialHoldAnim", "PokeCheckSuccessTutorial", "PokeCheckFailureTutorial"),
        BodyCheck = new("BodyCheckTutorial", "BodyCheckTutorialHoldAnim", "BodyCheckSuccessTutorial", "BodyCheckFailureTutorial");

    /// <summary>The prompts of a lesson in checking.</summary>
    public sealed record Check(string Ask, string Hold, string Success, string Failure);
}
