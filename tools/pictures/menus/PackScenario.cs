using Blueline.Desktop;
using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>One opening of a pack as a strip, from the wrapper to the last card.</summary>
public sealed class PackScenario : Scenario
{
    /// <summary>Seconds from each picture to the next, beginning with the key that tears.</summary>
    static readonly float[] Pauses = [0.12f, 0.2f, 0.3f, 0.15f, 0.3f, 0.45f, 0.25f, 0.2f, 0.25f, 0.35f, 1.6f];

    public override string About => "[type]: a pack is torn open by a key; use --size 640x360";

    public override void Play(Studio studio, string[] arguments)
    {
        _ = new Launch(studio.Window, seed: 1);
        FrontEndScripts.Start(condition => studio.Until(condition));
        var type = arguments is [var name] ? Enum.Parse<Pack.PackType>(name, ignoreCase: true) : Pack.PackType.Gold;
        FrontEndScripts.Find<PackOpening>().OpenPack(type, tier: 0, Metrics.PackSource.Other);
        studio.Seconds(1);

        List<Picture> strip = [studio.Photograph()];
        studio.Tap("Return");
        foreach (float pause in Pauses)
        {
            studio.Seconds(pause);
            strip.Add(studio.Photograph());
        }
        studio.Save("pack", Picture.Sheet(strip, columns: 3));
    }
}
