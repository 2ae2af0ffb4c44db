using Nimbar.Cloud;
using Nimbar.Platform;
using static Nimbar.Helpers.ExpansionFileHelper;

namespace ZazovaZido;

/// <summary>Covers the screen with a message, in the system's language, when the downloaded content can't be used.</summary>
public sealed class ExpansionFileStartupChecker : Component
{
    public required string[] Languages, ObbStatusMessage, PermittedNotFoundMessage, PermissionRequestingMessage,
        NotPermittedMessage;
    public required SceneObject MenuCanvas;
    public required Text HeaderText, BodyText, FooterText;

    public int GetLanguageIndex() =>
        Math.Max(0, Array.FindIndex(Languages,
            language => language.Equals(Localization.OSLanguage, StringComparison.OrdinalIgnoreCase)));

    public string GetStringForOSLanguage(string[] sourceStrings)
    {
        int index = GetLanguageIndex();
        if (index < sourceStrings.Length) return sourceStrings[index];
        Log.Error("Missing a definition for " + Localization.OSLanguage);
        return sourceStrings[0];
    }

    protected override void Created() => MenuCanvas.SetActive(false);
    protected override void Started() => Run(Check());

    IEnumerator<Wait> Check()
    {
        yield return Wait.For(EnsureAccessCoroutine());
        yield return Wait.NextFrame;
        var problem = CurrentAccessState switch
        {
            AccessState.PermittedNotFound => PermittedNotFoundMessage,
            AccessState.PermissionRequesting => PermissionRequestingMessage,
            AccessState.NotPermitted => NotPermittedMessage,
            _ => null,
        };
        if (problem is null) yield break;
        BodyText.Value = GetStringForOSLanguage(problem);
        HeaderText.Value = GetStringForOSLanguage(ObbStatusMessage);
        FooterText.Value = CloudServices.DisplayUID ?? "";
        MenuCanvas.SetActive(true);
    }
}
