using static ZazovaZido.Objective;

namespace ZazovaZido;

// An objective in words.
public sealed partial class ObjectiveManager
{
    /// <summary>The names by which a type's text knows the colour of its highlight, and the target.</summary>
    const string HighlightParameter = "0", TargetParameter = "1";

    /// <summary>Ends the term of a text that is worded for a target of one.</summary>
    const string SingularEnding = "Once";

    public required LocalisationParams LocalizationParamsManager;

    public readonly Dictionary<ObjectiveType, string> ObjectiveTypeTerm = new()
    {
        [ObjectiveType.PlayMatches] = "ArcadeObjectives/ObjectivePlay",
        [ObjectiveType.WinMatches] = "ArcadeObjectives/ObjectiveWin",
        [ObjectiveType.ScoreGoals] = "ArcadeObjectives/ObjectiveScore",
        [ObjectiveType.PowerShotGoals] = "ArcadeObjectives/ObjectivePowerShots",
        [ObjectiveType.RegularShotGoals] = "ArcadeObjectives/ObjectiveRegularShots",
        [ObjectiveType.UseAbility] = "ArcadeObjectives/ObjectiveAbility",
        [ObjectiveType.BodyCheck] = "ArcadeObjectives/ObjectiveBodyCheck",
        [ObjectiveType.KnockDown] = "ArcadeObjectives/ObjectiveKnockDown",
        [ObjectiveType.PokeCheckSuccess] = "ArcadeObjectives/ObjectivePokeCheck",
        [ObjectiveType.SmashTheRink] = "ArcadeObjectives/ObjectiveSmashTheGlass",
    };

    /// <summary>By sub-type. The last two terms have each other's names: "InLocation" is shown for a game mode.</summary>
    public readonly string[] SubTypeTerm =
    [
        "",
        "ArcadeObjectives/WithCharacter",
        "ArcadeObjectives/WithKeywordCharacter",
        "ArcadeObjectives/InLocation",
        "ArcadeObjectives/InMode",
    ];

    /// <summary>The season's colour for what stands out in a text, as six hexadecimal digits.</summary>
    public static string Highlight => (Season?.SeasonPass.Colours.TextHighlights ?? Color.White).ToHex();

    /// <summary>Rich text. An objective that can't be put into words is logged, and has none.</summary>
    public string Describe(Objective objective)
    {
        try
        {
            string deed = DescribeDeed(objective);
            if (objective.SubType == ObjectiveSubType.None) return deed;
            return $"{deed} {Localisation.Format(SubTypeTerm[(int)objective.SubType], "", "", NameCondition(objective))}";
        }
        catch (Exception fault) when (fault is IndexOutOfRangeException or FormatException or KeyNotFoundException)
        {
            Log.Error($"SetDescription() exception: {fault.Message}");
            return "";
        }
    }

    static string NameCondition(Objective objective) => objective.SubType switch
    {
        ObjectiveSubType.WithCharacter =>
            PlayerCollectionController.Instance?.GetCollectionPlayerFromID(objective.PlayerId)?.FirstName,
        ObjectiveSubType.WithCharacterKeywords => Localisation.Find(CharacterKeywords.TermOf(objective.Keyword)),
        ObjectiveSubType.InGameMode => TitleOfMode(objective.GameModeDefinition),
        _ => Localisation.Find($"ArcadeLocations/{objective.SceneName}"),
    } ?? throw new KeyNotFoundException($"The condition {objective.SubType} of {objective.Id} names nothing that is known.");

    static string? TitleOfMode(string? name) =>
        GameModes.Instance?.GameModeDefinitions.FirstOrDefault(mode => mode.Name == name) is { } found
            ? Localisation.Get(found.Title)
            : null;

    string DescribeDeed(Objective objective)
    {
        string term = ObjectiveTypeTerm[objective.TargetType];
        if (objective.Target == 1 && Localisation.Find(term + SingularEnding) is not null) term += SingularEnding;
        LocalizationParamsManager[HighlightParameter] = Highlight;
        LocalizationParamsManager[TargetParameter] = $"{objective.Target}";
        return LocalizationParamsManager.Translate(term, forRichText: true);
    }
}
