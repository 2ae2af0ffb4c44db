/*
 * Words the exit message by the present save failure, once whenever it is shown and again if the
 * failure changes meanwhile.
 */
using static Nimbar.Cloud.SavesFile;

namespace ZazovaZido;

/// <summary>Says before the game is left whether that loses anything.</summary>
public sealed class ExitQuestion : Component
{
    public required Text Message;

    SaveFailure failure;

    protected override void WhenEnabled() => Tell();

    protected override void Step()
    {
        // Compares with the failure last told, so the text isn't rebuilt every frame.
        if (failure != Failure) Tell();
    }

    void Tell()
    {
        failure = Failure;
        Message.Value = failure == SaveFailure.None
            ? Localisation.Get("Exit/Message")
            : Localisation.Format("Exit/Unsaved", CloudNotices.Explain(failure));
    }
}
