namespace Blueline.Pictures;

/// <summary>The replay of a goal through each of its cameras, and the tape look of a rewind.</summary>
public sealed class ReplayScenario : Scenario
{
    const int Cameras = 4;

    /// <summary>Seconds before the end of the recording; the puck is in the net at about 0.66.</summary>
    static readonly float[] Moments = [4, 1.1f, 0.6f];

    public override string About => "[strips]: a goal through the replay's cameras and a rewind; strips: three moments of each";

    public override void Play(Studio studio, string[] arguments)
    {
        var match = studio.WatchMatch();
        var recorder = match.RecorderManager;
        var replay = (MatchStateReplay)match.StateManager.State(StatePaths.Replay);
        studio.Until(() => replay.Active, mostSeconds: 600);

        List<Picture> strips = [];
        for (int camera = 0; camera < Cameras; camera++)
        {
            if (camera > 0) replay.SwitchCamera();
            foreach (float left in Moments)
            {
                studio.Until(() => recorder.PlaybackTime >= recorder.Duration - left);
                strips.Add(studio.Photograph());
            }
        }
        if (arguments.Contains("strips")) studio.Save("replay-strips", Picture.Sheet([.. strips], Moments.Length));

        studio.Until(() => match.StateManager.timeKeeping.inPlay && recorder.Duration > 4);
        match.StateManager.StopPlayRewind();
        studio.Seconds(0.7f);
        studio.Save("replay", Picture.Sheet([strips[1], strips[7], strips[11], studio.Photograph()], columns: 2));
    }
}
