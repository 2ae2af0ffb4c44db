using Blueline.Tools;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public sealed class SmallWidgetTests : UiTest
{
    [Theory]
    [InlineData("{xnum} of {xnum}", false, "a of a")]
    [InlineData("Buy {XNUM}", true, "BUY A")]
    [InlineData("{xnum} {XNUM}", false, "a {XNUM}")]
    [InlineData("Buy {type}", false, "Buy {type}")]
    public void ATokenIsReplacedAsWrittenOrElseInCapitals(string text, bool upperCase, string expected) =>
        Assert.Equal(expected, TextReplacement.ReplaceText(text, TextReplacement.Token.XNum, "a", upperCase));

    [Fact]
    public void ASpinnerGoesRoundInStepsAlsoWhenItIsShownAgain()
    {
        var spinner = Box("Spinner", new Spinner { Divisions = 4 });
        Open(spinner);
        spinner.SetActive(false);
        spinner.SetActive(true);
        Frames(6);
        foreach (float degrees in (float[])[-90, -180, -270, 0, -90])
        {
            Assert.Equal(degrees, spinner.Rect.Rotation);
            Seconds(0.2f);
        }
    }

    [Fact]
    public void AGroupToggleFadesAndEndsInItsLastStateHoweverFastItIsSwitched()
    {
        var group = new CanvasGroup();
        var toggle = new SimpleToggleCG { canvasGroup = group };
        Open(Box("Toggle", toggle, Box("Mark", group)));
        Assert.False(group.Owner.ActiveSelf);
        toggle.IsOn = true;
        Frames(2);
        Assert.InRange(group.Alpha, 0.3f, 0.7f);
        toggle.IsOn = false;
        toggle.IsOn = true;
        Seconds(0.2f);
        Assert.Equal((1, true), (group.Alpha, group.Owner.ActiveSelf));

        toggle.OnChanged.Add(this, changed => Clicks.Add($"{changed.IsOn}"));
        toggle.Owner.Playing(toggle.Switches(false));
        Seconds(0.2f);
        Assert.Equal(["False"], Clicks);
        Assert.Equal((0, false), (group.Alpha, group.Owner.ActiveSelf));
    }

    [Fact]
    public void AFontIsPreparedOnceForEachSizeInRange()
    {
        var prewarm = new FontPrewarm { CharactersToPrewarm = "abc" };
        Open(prewarm, Style.Label("", 14), Style.Label("", 20).Inactive(), Style.Label("", 20), Style.Label("", 60));
        Assert.Equal([20, 60], Assert.Single(prewarm.FontSizes).Value);
    }

    [Fact]
    public void ASystemFontThatIsMissingIsAnErrorEachTimeUntilItIsInstalled()
    {
        using var folder = new TemporaryFolder();
        World.Current.Strict = false;
        SystemFontManager.Folders.Clear();
        SystemFontManager.Folders.Add(folder.Path);
        Assert.Null(SystemFontManager.RequestAppleFont());
        Assert.Null(SystemFontManager.RequestAppleFont());
        Assert.Equal(2, Logged.Count(line => line.Text == "Failed to find system font with name 'Helvetica'."));

        File.Copy(Path.Combine(Assets.ContentFolder, "assets/Fonts/Rubik.ttf"), Path.Combine(folder.Path, "HELVETICA-Neue.ttf"));
        Open(Style.Label("Name").With(new AppleSystemFont()).Take(out Text text));
        Assert.Same(SystemFontManager.RequestAppleFont(), text.Font);
    }

    [Fact]
    public void EveryCountryHasItsFlag()
    {
        Screens.Register();
        var flags = Assets.Require<FlagLookup>(nameof(FlagLookup));
        Assert.Equal([HockeyConstants.Country.None],
            Enum.GetValues<HockeyConstants.Country>().Where(country => flags.GetFlag(country) is null));
    }

    [Fact]
    public void ADioramaIsDrawnOnlyWhileItsBoxIsShownAndNeverBecomesTheMainCamera()
    {
        var screen = Open(Style.Showcase(out _).Take(out DioramaView view));
        Assert.Null(Camera.Main);
        Assert.Null(Light.Main);
        Assert.Equal(view.Rect.Bounds.Size, view.Camera.PixelSize);
        Assert.True(view.Camera.RenderRequested);

        view.Camera.RenderRequested = false;
        screen.Get<Canvas>()!.Enabled = false;
        Frames();
        Assert.False(view.Camera.RenderRequested);
    }
}
