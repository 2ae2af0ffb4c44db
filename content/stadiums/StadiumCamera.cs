namespace Blueline.Content;

/// <summary>The camera through which a match is drawn, with the effects that the match switches on and off.</summary>
static class StadiumCamera
{
    const int TapeFrames = 6;

    public static Camera Build()
    {
        var camera = new Camera { FieldOfView = 48 };

        // Close-ups have their subjects 3 to 13 m from the lens: a line-up is that deep. On large screens the rest is all blur.
        var focus = new DepthOfField { FocualLength = 7, InFocusRange = 13, BaselineBlurrinessAt720p = 9, Enabled = false };
        var tape = new VideoPlayer { Frames = [.. Enumerable.Range(1, TapeFrames).Select(TapeFrame)] };
        New("Camera", camera, focus, tape, new VideoPlayerAutoPrepare(), new RewindPostProcessEffect { Shader = "Tape" })
            .At(0, 22, -36).Turned(36, 0, 0);
        return camera;
    }

    static Texture TapeFrame(int number) => Assets.RequireFile<Texture>($"Textures/Effects/tape_{number}");
}
