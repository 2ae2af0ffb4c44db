using System.Reflection;
using System.Text.Json;
using Blueline.Desktop;

namespace Blueline.Pictures;

/// <summary>Shows one of the <see cref="Samples"/> alone, in a fresh world.</summary>
public sealed class ScreenStage
{
    /// <summary>Long enough for every entrance to be over.</summary>
    const float SettlingSeconds = 1.5f;

    static readonly SortedDictionary<string, MethodInfo> Methods = new(
        ((Type[])[typeof(Samples), typeof(MenuSamples)])
        .SelectMany(samples => samples.GetMethods(BindingFlags.Public | BindingFlags.Static))
        .ToDictionary(method => JsonNamingPolicy.KebabCaseLower.ConvertName(method.Name)));

    ScreenStage(Studio studio) => Studio = studio;

    public static IReadOnlyCollection<string> Names => Methods.Keys;

    public Studio Studio { get; }

    public static IEnumerable<string> NamesIn(Type samples) => Names.Where(name => Methods[name].DeclaringType == samples);

    public static Picture Photograph(Studio studio, string name)
    {
        _ = new Launch(studio.Window, seed: 1);
        World.Current.Strict = true;
        studio.Frames(3);
        Methods[name].CreateDelegate<Action<ScreenStage>>()(new(studio));
        studio.Seconds(SettlingSeconds);
        return studio.Photograph();
    }

    /// <summary>Puts a screen, or a box of one, before a plain backdrop, and makes it active.</summary>
    public SceneObject Put(SceneObject screen)
    {
        var backdrop = Style.Wash(Color.Lerp(Palette.Blue, Palette.Steel, 0.5f), Palette.Navy);
        World.Spawn(UiBuilding.Screen("Stage", order: int.MinValue, backdrop, screen));
        screen.SetActive(true);
        return screen;
    }
}
