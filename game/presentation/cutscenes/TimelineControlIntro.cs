namespace ZazovaZido;

/// <summary>The cut-scene before a match: players act by their positions, and camera and goalies in a random variation.</summary>
public sealed class TimelineControlIntro : TimelineControlBase
{
    public override void Setup(Match match, Timeline? replacement = null)
    {
        TakeOver(match, replacement);
        var outputs = Outputs.Where(output => output.TargetType != typeof(AudioSource)).ToList();
        SetupVariationCounts(outputs);

        int camera = Rng.Range(0, CameraVariationCount);
        int homeGoalie = Rng.Range(0, GoalieVariationCount);
        int awayGoalie = Rng.Range(0, GoalieVariationCount);
        foreach (var output in outputs)
        {
            SetupSkips(output);
            SetupUIEvents(output);
            SetupCameras(output, camera);
            SetupCrowd(output);
            SetupPlayers(output, Match.TeamType.Home, homeGoalie);
            SetupPlayers(output, Match.TeamType.Away, awayGoalie);
        }
    }
}
