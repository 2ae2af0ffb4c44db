namespace Blueline.Content;

/// <summary>Registers what a match is made from, and names its lengths.</summary>
public static class MatchContent
{
    public const string Generator = "MatchGenerator";

    /// <summary>A scene that holds nothing but the loader.</summary>
    public const string BareLoaderScene = "BareLoader";

    public static readonly TimeProfile[] TimeProfiles =
        [new("1 minute", 1, 0.5f), new("2 minutes", 2, 1), new("3 minutes", 3, 2)];

    public static void Register()
    {
        Assets.AddTemplate(Generator, GeneratorTemplate.Build);
        Assets.AddScene(BareLoaderScene, () => [New("Loader", TestLoaderTemplate.Loader())]);
    }
}
