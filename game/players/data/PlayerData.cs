namespace ZazovaZido;

/// <summary>The definition of one player: name, attributes from 0 to 100, arcade powers and look.</summary>
public class PlayerData
{
    public const int MAXIMUM_ATTRIBUTE_VALUE = 100;

    public string LastName = "", FirstName = "";
    public int ShirtNumber, PlayerId, PlayerIndex;
    public bool IsLeftHanded;
    public PlayerPosition position;
    public int Speed = 100, Control = 100, Passing = 100, Shooting = 100, Checking = 100, Aggression = 100;
    public int SavingLow = 100, SavingHigh = 100, Agility = 100;
    public float Height = 1.8f;
    public ClassType Class;
    public int ShotPower, BodyCheckPower, HP;
    public int SpecialAbilityLevel;
    public SpecialAbilityData? SpecialAbility;
    public AnimationState TauntAnimationState;
    public int TauntAnimationVariant;
    public AudioClip? TauntAudioClip;
    public float TauntAudioClipDelay;
    public bool TauntDisableStick;
    public AudioClip? StealPossessionAudioClip, ScoreGoalAudioClip;
    public PlayerAppearance Appearance = new();

    public string FullName => JoinNames(FirstName, LastName);

    /// <summary>What everybody calls him in a match: his first name, unless that is only an initial.</summary>
    public string CallName => FirstName is "" or [_, '.'] && LastName != "" ? LastName : FirstName;

    /// <summary>The rating for his position. The best forward has 88, the best defender 90, the best goalie 94.</summary>
    public float Overall => position switch
    {
        PlayerPosition.Center or PlayerPosition.LeftWing or PlayerPosition.RightWing =>
            (Speed + Control + Shooting) * 20 + (Passing + Checking) * 12 + Aggression * 4,
        PlayerPosition.LeftDefend or PlayerPosition.RightDefend =>
            (Speed + Control + Shooting) * 10 + (Passing + Checking + Aggression) * 20,
        PlayerPosition.GoalieOrExtra =>
            (SavingLow + SavingHigh + Agility) * 20 + (Control + Passing) * 10 + Speed * 6 + Checking * 8,
        _ => 0,
    } / 100f;

    public static string JoinNames(string? first, string? last) =>
        string.IsNullOrEmpty(first) ? last ?? "" : string.IsNullOrEmpty(last) ? first : $"{first} {last}";

    /// <summary>A copy that a match may change.</summary>
    public virtual PlayerData Copy()
    {
        var copy = (PlayerData)MemberwiseClone();
        copy.Appearance = Appearance with { };
        return copy;
    }
}
