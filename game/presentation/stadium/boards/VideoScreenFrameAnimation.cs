/*
 * Plays one of two runs of frames from a shared sheet, with counter as the position in the current
 * run. Step counts timeLeft down and calls ShowNextFrame, which writes the offset, advances the
 * counter and sets the next wait. Begin switches runs by resetting that shared state, and either
 * run leads back to the adverts when it ends.
 */
namespace ZazovaZido;

/// <summary>Shows adverts in turn from a sheet of frames, and on request a short clip from the same sheet.</summary>
public sealed class VideoScreenFrameAnimation : SheetAnimation
{
    public enum PlayBackMode { None, Intro, Adverts }

    public int FramesWide = 8, FramesHigh = 8;

    /// <summary>Starts the clip in the next frame.</summary>
    public bool PlayIntro;
    public int AnimationStartFrame = 4, AnimationFrames = 60;
    public float AnimationFPS = 10;
    public int AdvertStartFrame, AdvertNumber = 4;

    /// <summary>The seconds for which an advert stays.</summary>
    public int AdvertDelay = 10;

    PlayBackMode mode;
    int counter;
    float timeLeft;

    public void startIntro()
    {
        // Cleared so that the next Step does not start the clip over again.
        PlayIntro = false;
        Begin(PlayBackMode.Intro);
    }

    public void SequenceEnd()
    {
        // Ignored during adverts, whose turn would otherwise start again from the first.
        if (mode == PlayBackMode.Intro) EndIntro();
    }

    public void EndIntro() => Begin(PlayBackMode.Adverts);

    public void SetFrameTime() => timeLeft = mode switch
    {
        PlayBackMode.Adverts => AdvertDelay,
        PlayBackMode.Intro => 1 / AnimationFPS,
        _ => timeLeft,
    };

    protected override void Created()
    {
        mode = PlayBackMode.Adverts;
        SetFrameTime();
    }

    protected override void Step()
    {
        if (PlayIntro) startIntro();
        timeLeft -= Time.Delta;
        if (timeLeft <= 0) ShowNextFrame();
    }

    void Begin(PlayBackMode next)
    {
        mode = next;
        counter = 0;
        // Makes the next time check in Step show the run's first frame at once.
        timeLeft = 0;
    }

    void ShowNextFrame()
    {
        bool intro = mode == PlayBackMode.Intro;
        // With eight frames to a row, frame 14 is row 1, column 6, giving the offset 0.75, 0.875.
        var (row, column) = Math.DivRem((intro ? AnimationStartFrame : AdvertStartFrame) + counter, FramesWide);
        WriteOffset(column / (float)FramesWide, 1 - row / (float)FramesHigh);
        counter++;
        if (counter >= (intro ? AnimationFrames : AdvertNumber)) Begin(PlayBackMode.Adverts);
        // Has to come after Begin, whose zero would otherwise cut short the last advert's stay.
        SetFrameTime();
    }
}
