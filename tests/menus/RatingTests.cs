using Blueline.Tools;
using TollmarkGames.RateAndShare;

namespace Blueline.Tests;

public sealed class RatingTests
{
    const string Page = "https://blueline.example/rate";

    static RateAndShareManager Rating => RateAndShareManager.Instance!;

    /// <summary>Starts the game again a day later, and plays for as long as it takes until the hub might ask.</summary>
    static bool IsAskedInTheHub(string folder, string page = Page)
    {
        Front.Start(dataFolder: folder);
        Rating.GooglePlayUrl = page;
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromDays(1));
        ObjectiveScripts.SkipAll();
        RewardScripts.SkipOffers();
        Front.Settle(2.5f);
        Assert.Null(Front.PopupName);
        return Rating.IsPromptActive();
    }

    [Fact]
    public void ThePlayerIsAskedThreeTimesAVersionAndNotBeforeThereIsAPage()
    {
        using var folder = new TemporaryFolder();
        Assert.False(IsAskedInTheHub(folder.Path, page: ""));
        Assert.Equal((true, true, true, false), (
            IsAskedInTheHub(folder.Path), IsAskedInTheHub(folder.Path), IsAskedInTheHub(folder.Path),
            IsAskedInTheHub(folder.Path)));

        Preferences.SetString("tk_versionnumber", "0.9");
        Preferences.Flush();
        Assert.True(IsAskedInTheHub(folder.Path));
        List<string> opened = [];
        Browser.Current.OnPageWanted.Add(this, opened.Add);
        Hands.Click(Localisation.Get("Rating/Rate"));
        Assert.Equal([Page], opened);
        Assert.False(Rating.IsPromptActive());
        Assert.False(IsAskedInTheHub(folder.Path));
    }

    [Fact]
    public void TheClubsHubAsksTooAndTheBackKeyLeavesOnlyTheQuestion()
    {
        Front.Start();
        Front.Open(MenuNames.FranchiseHub);
        Rating.GooglePlayUrl = Page;
        Front.Settle(1.2f);
        Assert.False(Rating.IsPromptActive());
        Rating.ForceDisplay();
        Front.Settle(1.2f);
        Assert.True(Rating.IsPromptActive());
        Hands.Tap(Key.Escape);
        Front.Settle(1.2f);
        Assert.Equal((false, MenuNames.FranchiseHub), (Rating.IsPromptActive(), Front.MenuName));
    }
}
