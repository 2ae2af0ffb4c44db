using System.Globalization;
using System.Text.RegularExpressions;
using Blueline.Tools;

namespace Blueline.Tests;

public class TextTests
{
    /// <summary>Names of files and shaders have the shape of terms.</summary>
    static readonly string[] AssetFolders =
        ["Effects", "Fonts", "Hidden", "IceTextures", "Kits", "Models", "Moves", "Sounds", "Sprites", "Textures"];

    [Fact]
    public void EveryTermThatIsWrittenInTheCodeHasAText()
    {
        Play.NewLoader();
        string[] folders = [Assets.ContentFolder, Path.Combine(Assets.ContentFolder, "..", "game")];
        string[] terms = [.. folders.SelectMany(folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), @"""(([A-Z][A-Za-z]+)/\w+)"""))
            .Where(found => !AssetFolders.Contains(found.Groups[2].Value)).Select(found => found.Groups[1].Value)
            .Where(name => !File.Exists(Path.Combine(Assets.ContentFolder, "assets", "Sprites", name + ".png")))];

        Assert.Contains("HUD/Faceoff_TooEarly", terms);
        AssertKnown(terms);
    }

    /// <summary>Those of the lessons and the buttons are looked up whenever a match is built.</summary>
    [Fact]
    public void EveryTermThatIsPutTogetherLateHasAText()
    {
        Play.NewLoader();
        AssertKnown(Enum.GetNames<StopPlayInfo.Reason>().Select(reason => $"HUD/Stop_{reason}"));
        AssertKnown(Enum.GetNames<StopPlayInfo.Reason>().Select(reason => $"HUD/Why_{reason}"));
        AssertKnown(Enum.GetNames<ClassType>().Select(kind => $"Class/{kind}"));
        string[] setbacks = ["FileMissing", "FileDamaged"];
        AssertKnown(setbacks.SelectMany(setback => (string[])[$"LostGames/{setback}", $"LostGames/{setback}Place"]));
        string catalogue = File.ReadAllText(Path.Combine(Assets.ContentFolder, "tables", "Catalogue.json"));
        AssertKnown(Platform.Economy.Catalogue.Parse(catalogue).Products.Keys.Select(product => $"Products/{product}"));
        AssertKnown(Stadiums.Names.Select(stadium => $"ArcadeArenas/{stadium}"));
    }

    /// <summary>Players see English where a text is missing; translators find here what is left to do.</summary>
    [Fact]
    public void EveryLanguageHasTheSameTermsWithTheSamePlaceholders()
    {
        var english = TextTable.Read("English");
        List<string> faults = [];
        foreach (string language in TextTable.Languages.Skip(1))
        {
            var texts = TextTable.Read(language);
            faults.AddRange(english.Keys.Except(texts.Keys).Select(term => $"{language} lacks {term}"));
            faults.AddRange(texts.Keys.Except(english.Keys).Select(term => $"English lacks {term}"));
            faults.AddRange(english.Keys.Intersect(texts.Keys)
                .Where(term => !Placeholders(english[term]).SequenceEqual(Placeholders(texts[term])))
                .Select(term => $"{language} fills in {term} otherwise"));
        }
        Assert.True(faults is [], string.Join('\n', faults));
    }

    /// <summary>An unknown one would be shown as its tag.</summary>
    [Fact]
    public void EveryPictureInATextExists()
    {
        Play.NewLoader();
        string texts = string.Concat(TextTable.Languages.SelectMany(language => TextTable.Read(language).Values));
        var pictures = Regex.Matches(texts, @"<sprite=""(\w+)"" name=""(\w+)"">");
        Assert.NotEmpty(pictures);
        Assert.All(pictures, found =>
            Assert.Contains(found.Groups[2].Value, Assets.Require<SpriteSet>(found.Groups[1].Value).Keys));
    }

    [Fact]
    public void FrenchPunctuationNeverStartsALine() => Assert.Empty(
        TextTable.Read("French").Where(text => Regex.IsMatch(text.Value, " [!?:;»%$]|« ")).Select(text => text.Key));

    [Theory]
    [InlineData("English", "8h 44m", "10%", "$1,234.50")]
    [InlineData("French", "8\u00A0h 44\u00A0min", "10\u00A0%", "1\u00A0234,50\u00A0$")]
    public void FiguresAndTheirUnitsAreWrittenAsInTheLanguage(string language, string time, string share, string price)
    {
        Play.NewWorld();
        TextTable.Use(language);
        Assert.Equal((time, share, price), (new TimeSpan(8, 44, 0).GetCountdownString(),
            Localisation.Format("Generic/Percent", 10), 1234.5.GetLocalisedPrice()));
    }

    [Theory]
    [InlineData("fr-FR", "Z Q S D W K")]
    [InlineData("fr-CA", "W A S D Z K")]
    [InlineData("fr-CH", "W A S D Y K")]
    [InlineData("de-DE", "W A S D Y K")]
    [InlineData("en-GB", "W A S D Z K")]
    public void KeysAreCalledAsTheyAreLettered(string computer, string letters)
    {
        var own = (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture);
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = new(computer);
        Play.NewWorld();
        string names = string.Join(' ', ((Key[])[Key.W, Key.A, Key.S, Key.D, Key.Z, Key.K]).Select(Keyboard.NameOf));
        (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture) = own;
        Assert.Equal(letters, names);
    }

    [Fact]
    public void WhatATranslationLacksIsShownInEnglish()
    {
        Play.NewWorld();
        TextTable.Use("French", new() { ["Generic/On"] = "ALLUMÉ" });
        Assert.Equal(("ALLUMÉ", "OFF"), (Localisation.Get("Generic/On"), Localisation.Get("Generic/Off")));
    }

    [Fact]
    public void TheChosenLanguageComesBackAtTheNextStart()
    {
        using var folder = new TemporaryFolder();
        Play.NewWorld(dataFolder: folder.Path);
        Assert.Equal("English", Localisation.CurrentLanguage);
        TextTable.Choose("French");
        Assert.Equal("1\u00A0500", 1500.GetLocalisedString());

        Play.NewWorld(dataFolder: folder.Path);
        Assert.Equal("French", Localisation.CurrentLanguage);
    }

    [Fact]
    public void EachPlayersLanguageIsHisOwnAndTheOneThatAllSharedIsKept()
    {
        using var folder = new TemporaryFolder();
        Play.NewWorld(dataFolder: folder.Path);
        Preferences.SetString("Language", "French");
        Preferences.Flush();

        Play.NewWorld(dataFolder: folder.Path);
        var users = Composition.Platform.Machine.Users;
        var (ann, ben) = (users.Current, users.Add("Ben"));
        Assert.Equal("French", LanguageOf(ben));
        TextTable.Choose("English");
        Assert.Equal(["French", "English"], [LanguageOf(ann), LanguageOf(ben)]);

        static string LanguageOf(Platform.User user)
        {
            Composition.Platform.Cloud.Steering.SwitchTo(user);
            World.Current.Step();
            return Localisation.CurrentLanguage;
        }
    }

    [Theory, InlineData(MenuNames.LevelProgression, "Palier 2"), InlineData(MenuNames.SeasonProgress, "Tenue")]
    public void TheMenuBehindTheSettingsChangesItsLanguageWithThem(string menu, string word)
    {
        Front.Start();
        Front.Open(menu);
        Front.Open("Settings");
        var settings = Front.Find<SettingsPopup>();
        settings.LanguageToggles[settings.LanguageNames.IndexOf("French")].IsOn = true;

        Assert.Contains(word, Hands.Shown);
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal((menu, null), (Front.MenuName, Front.PopupName));
    }

    [Fact]
    public void NoMenuKeepsAWordOfTheLanguageThatWasLeft()
    {
        Front.Start();
        PlayerCollectionController.Instance!.SelectedPlayerID = 1;
        string[] menus =
        [
            MenuNames.Hub, MenuNames.ModeSelect, MenuNames.TeamSelect, MenuNames.LevelProgression, MenuNames.OpponentSelect, MenuNames.Roster,
            MenuNames.PlayerUpgrade, MenuNames.SeasonProgress, MenuNames.FranchiseHub, MenuNames.TeamManagement,
            MenuNames.Standings, MenuNames.TrophyRoom, MenuNames.StoreArena, .. Enum.GetNames<Store.Tab>(),
        ];
        foreach (string menu in menus)
        {
            Visit(menu);
            TextTable.Choose("French");
            Front.Settle(1);
            var translated = Hands.Shown;
            Front.Navigation.NavigateBack();
            Front.Settle();
            Visit(menu);
            Assert.Empty(translated.Except(Hands.Shown));

            Front.Navigation.NavigateBack();
            Front.Settle();
            TextTable.Choose("English");
        }

        static void Visit(string menu)
        {
            if (Enum.TryParse(menu, out Store.Tab tab)) Front.Find<Store>().Visit(Front.Navigation, tab);
            else Front.Open(menu);
            Front.Settle(2);
        }
    }

    /// <summary>What a text has filled in, and its tags.</summary>
    static IEnumerable<string> Placeholders(string text) =>
        Regex.Matches(text, @"\{[^}]*\}|<[^>]*>").Select(found => found.Value).Order();

    static void AssertKnown(IEnumerable<string> terms) =>
        Assert.Empty(terms.Where(term => Localisation.Find(term) is null).ToList());
}
