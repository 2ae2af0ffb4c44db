/*
 * Checks how a text becomes quads: wrapping, tags, translated terms, fallback letters, outlines
 * and tabs. Most tests open a Text and inspect Drawn, the corners of what was painted, in groups
 * of six for each letter or sprite. Quads turns these groups into a short string that can be
 * compared at a glance. The outline test asks Lettering directly and opens no screen.
 */
using System.Globalization;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public class LetteringTests : UiTest
{
    /// <summary>
    /// Two triangles of three corners make a quad. Spaces give none, so a count of quads is a count
    /// of visible signs.
    /// </summary>
    const int QuadCorners = 6;

    public LetteringTests() => Assets.Add("Coins", () => new SpriteSet { ["gold"] = new("Sprites/star") });

    [Theory]
    [InlineData(true, 100, 3)]
    [InlineData(true, 30, 2)]
    [InlineData(false, 100, 1)]
    public void ALongTextStaysInItsBox(bool wrap, float height, int lines)
    {
        Open(Box("T", new Text { Font = Style.Typeface, Value = "HHHH HHHH HHHH", Wrap = wrap }).Sized(80, height));
        // The box spans 600 to 680 across and 360 plus or minus half its height; the limits allow
        // 3 more on each side. Letters beyond the box must therefore be left out, also when the
        // text does not wrap.
        Assert.All(Drawn, corner => Assert.InRange(corner.Position.X, 597, 683));
        Assert.All(Drawn, corner => Assert.InRange(corner.Position.Y, 357 - height / 2, 363 + height / 2));
        // The letters are all H, so those of one line share one top and one bottom, which makes
        // two heights a line.
        Assert.Equal(lines * 2, Drawn.Select(corner => corner.Position.Y).Distinct().Count());
    }

    /// <summary>One letter for each quad: w for white, r for red, and s for a sprite.</summary>
    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", "wrw")]
    [InlineData("<color=#FF0000>a<color=#FFFFFF>b</color>c", "rwr")]
    [InlineData("<color=#FF0000>5 <sprite=\"Coins\" name=\"gold\">", "rs")]
    [InlineData("<i>a", "wwww")]
    [InlineData("<color=#F00>", "wwwwwwwwwwww")]
    [InlineData("</b>", "wwww")]
    [InlineData("<sprite=\"Coins\" name=\"x\">", "wwwwwwwwwwwwwwwwwwwwwwww")]
    [InlineData("a<", "ww")]
    public void KnownTagsActAndAllOthersAreShownAsTheyStand(string words, string quads)
    {
        // Closing a colour returns to the one around it, as in rwr. A tag that is not understood
        // is drawn sign by sign: <color=#F00> has twelve signs and gives twelve white quads.
        Open(Style.Label(words).Rich());
        Assert.Equal(quads, Quads());
    }

    [Fact]
    public void ATextFollowsTheLanguageAndNeverReadsANameAsTags()
    {
        Speak("English", "<color=#FF0000>{NAME}</color>{PRICE}");
        var values = new LocalisationParams();
        Open(values, Style.Label(Style.Term("Greeting")).Rich().Keep(out var label));
        values["NAME"] = "<b>";
        values.SetRich("PRICE", "<sprite=\"Coins\" name=\"gold\">");
        Frames();
        // The three red quads are the signs of <b>, shown as they stand because the name was set
        // as plain text. The price was set with SetRich, so its tag becomes a sprite.
        Assert.Equal("rrrs", Quads());

        Speak("French", "{PRICE}!");
        Assert.Equal("sw", Quads());
        label.SetActive(false);
        // The language changes while the label is inactive, so it has to catch up when it is shown
        // again.
        Speak("German", "Hallo");
        label.SetActive(true);
        Assert.Equal("Hallo", label.Get<Text>()!.Value);

        static void Speak(string language, string greeting) => Localisation.SetLanguage(
            language, CultureInfo.InvariantCulture, new Dictionary<string, string> { ["Greeting"] = greeting });
    }

    [Fact]
    public void LettersThatTheTypefaceLacksComeFromTheFallbackWhoseAtlasGrows()
    {
        string cyrillic = string.Concat(Enumerable.Range('Ѐ', 96).Select(code => (char)code));
        string czechAndMore = string.Concat(Enumerable.Range('Ā', 128).Select(code => (char)code));
        Open(Style.Label(cyrillic + czechAndMore));
        // The two ranges hold 96 + 128 = 224 letters, and each must give its quad, so none may be
        // dropped.
        Assert.Equal(224 * QuadCorners, Drawn.Length);
        var pages = Ui.Current.Paint().Batches.ToArray().Select(batch => batch.Look.Texture!);
        // More than one page of the fallback's atlas among the drawn textures shows that the
        // letters did not fit on one.
        Assert.True(pages.Intersect(Style.Typeface.Fallback!.Atlas.Pages).Count() > 1);
    }

    [Fact]
    public void ARoundLetterAndItsOutlineHaveNoBumpsHoweverLarge()
    {
        const float Step = 0.02f, WidestOutline = 0.1f;
        var letter = new Lettering(Style.Typeface, "O");
        int points = 0;
        for (float y = -WidestOutline; y < 1 + WidestOutline; y += Step)
            for (float x = -WidestOutline; x < letter.Width + WidestOutline; x += Step)
            {
                // Around the middle of the hole, points lie equally far from several stretches of
                // the edge, where the slope of a distance breaks down, so they are left out.
                bool isInHole = MathF.Abs(x / letter.Width - 0.5f) < 0.3f && MathF.Abs(y - 0.5f) < 0.4f;
                if (isInHole || letter.Depth(new(x, y)) is > 0 or < -WidestOutline) continue;
                var growth = new Vector2(
                    letter.Depth(new(x + Step, y)) - letter.Depth(new(x - Step, y)),
                    letter.Depth(new(x, y + Step)) - letter.Depth(new(x, y - Step)));
                // Depth is a distance to the edge, so it should change by 1 for each unit walked
                // straight away from it. A bump in the outline would show as another slope.
                Assert.Equal(1, growth.Length() / (2 * Step), 0.07f);
                points++;
            }
        // Guards against a loop that skips nearly every point and so passes without checking
        // anything.
        Assert.True(points > 500);
    }

    [Fact]
    public void ACountingScreenAllocatesNothing()
    {
        Open(Pressable("a"), Box("T", new Text { Font = Style.Typeface, EvenDigits = true }).Take(out Text text));
        // The first run may allocate while things warm up, so its result is dropped. Only the
        // second run, with fresh numbers of equal length, must come to zero.
        Allocated(20, frame => text.Set(100 + frame));
        Assert.Equal(0, Allocated(20, frame => text.Set(200 + frame)));
    }

    [Fact]
    public void TabsLeadToTheColumnsOfEachLine()
    {
        var text = new Text { Font = Style.Typeface, Value = "A\tx\tx\nWide\tx\tx", Size = 20, Align = Anchor.TopLeft };
        text.Tabs = [5, 8];
        Open(Box("Table", text));
        // A column is a left edge shared by exactly two quads, one from each line. Groups keep the
        // order of drawing, so the last two are the columns of the x letters.
        float[] columns = [.. Drawn.Chunk(QuadCorners).Select(quad => quad.Min(corner => corner.Position.X)).GroupBy(x => x)
            .Where(column => column.Count() == 2).Select(column => column.Key)];
        // Tab stops count in text sizes: from 5 to 8 is 3, times the size of 20.
        Assert.Equal(60, columns[^1] - columns[^2], 0.5f);
    }

    /// <summary>
    /// The order of the cases matters, since a sprite is recognised by its Edge before its colour
    /// is looked at. Red is told by its missing green, because white has full red too.
    /// </summary>
    static string Quads() => string.Concat(Drawn.Chunk(QuadCorners).Select(quad => quad[0] switch
    {
        { Edge.Y: 0 } => 's',
        { Color.G: 0 } => 'r',
        _ => 'w',
    }));
}
