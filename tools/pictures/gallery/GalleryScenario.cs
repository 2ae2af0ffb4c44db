namespace Blueline.Pictures;

/// <summary>Works the <see cref="Gallery"/> with the real mouse or the real keys, and fails where it doesn't answer.</summary>
public sealed class GalleryScenario : Scenario
{
    public override string About => "mouse|keys|speed...: the whole toolkit on one page, worked and checked; or its list, timed";

    public override void Play(Studio studio, string[] arguments)
    {
        foreach (string way in arguments is [] ? ["mouse", "keys"] : arguments)
        {
            _ = new Desktop.Launch(studio.Window, seed: 1);
            World.Current.Strict = true;
            studio.Frames(3);
            var gallery = GalleryScreen.Spawn();
            studio.Seconds(1);
            GalleryVisit visit = way switch
            {
                "mouse" => new MouseVisit(studio, gallery),
                "keys" => new KeyVisit(studio, gallery),
                "speed" => new TimedVisit(studio, gallery),
                _ => throw new ArgumentException($"The gallery is worked by mouse or keys, or timed by speed, not by {way}."),
            };
            visit.Play();
        }
    }
}
