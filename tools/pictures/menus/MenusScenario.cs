namespace Blueline.Pictures;

/// <summary>The menus and popups of the front end on contact sheets.</summary>
public sealed class MenusScenario : Scenario
{
    public override string About => "[NAME...]: all menus and popups of the front end, or these, at half their size";

    public override void Play(Studio studio, string[] arguments) =>
        ScreensScenario.SaveSheets(studio, "menus", arguments is [] ? ScreenStage.NamesIn(typeof(MenuSamples)) : arguments);
}
