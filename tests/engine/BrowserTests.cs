namespace Blueline.Tests;

public class BrowserTests : WorldTest
{
    [Theory]
    [InlineData("https://blueline.example/rate?from=game", true)]
    [InlineData("HTTP://blueline.example/", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("steam://run/1", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("blueline.example", false)]
    [InlineData("", false)]
    public void OnlyPagesOfTheWebAreOpened(string address, bool isOpened)
    {
        List<string> opened = [];
        Browser.Current.OnPageWanted.Add(this, opened.Add);
        Browser.Open(address);
        Assert.Equal((isOpened ? 1 : 0, isOpened ? 0 : 1), (opened.Count, Logged.Count));
    }
}
