namespace Blueline.Tools;

/// <summary>
/// A newcomer who looks into everything before, between and after his first matches, and now and then starts the game again.
/// Whenever he wants to play, he goes where the menus lead him, and throws if they don't lead him to a match.
/// </summary>
/// <param name="start">Starts the game with what he has saved.</param>
sealed class CuriousNewcomer(int seed, Action start)
{
    const int MostTrips = 8, MostPressesATrip = 14, MostPressesToAMatch = 60, MostMatches = 20, LongestSecondsWithoutPress = 30;

    /// <summary>He goes home and begins anew when so many presses have led him nowhere.</summary>
    const int Patience = 15, MostPressesHome = 6;

    const int CashForALevel = 1000, CeremonyFrames = 480, FramesToAnswer = 40;
    const float LearnsByMatch = 0.15f;

    // One time in so many.
    const int RestartsEvery = 3, ActsOddlyEvery = 6, PlaysInLeagueEvery = 3, BuysEvery = 4, KeepsTokensEvery = 3;

    readonly Random random = new(seed);
    readonly List<string> way = [];
    readonly Dictionary<(string Place, int Button), int> tried = [];
    MenuMeddler meddler = new(seed);
    Newcomer newcomer = null!;
    int earlierMatches, framesWithoutPress;

    /// <summary>The menus and popups that have been shown.</summary>
    public SortedSet<string> Seen { get; } = [];
    public int Presses { get; private set; }
    public int Restarts { get; private set; } = -1;
    public int Matches => earlierMatches + meddler.Matches;

    /// <summary>At least so many matches, and until his first steps are behind him.</summary>
    public void Play(int matches)
    {
        Restart();
        while (Matches < matches || !Newcomer.IsFree)
        {
            if (Matches > MostMatches) throw Fault("his first steps don't end");
            LookAround();
            if (random.Next(RestartsEvery) == 0) Restart();
            PlayAMatch();
        }
        Seen.UnionWith(meddler.Seen);
    }

    void Restart()
    {
        Seen.UnionWith(meddler.Seen);
        earlierMatches = Matches;
        Restarts++;
        start();
        meddler = new(random.Next()) { AfterFrame = LookAtCards };
        bool byMouse = int.IsEvenInteger(seed);
        newcomer = new(() => meddler.Frames(1), Input.Feed.Hold)
        {
            Point = byMouse ? static place => Input.Feed.MousePosition = place : null, HoldMouse = HoldMouse,
            BeforePress = NotePress,
        };
    }

    /// <summary>
    /// Buys tokens for a common character's next level, as the store may offer them, and mostly spends them on his page at once,
    /// before the hub can announce him.
    /// </summary>
    void BuyTokens()
    {
        var collection = PlayerCollectionController.Instance!;
        var common = collection.GetGoalieLessPlayerCollection()
            .FindAll(static character => character.ArcadeAttributes.Rarity == HockeyConstants.RarityType.Common);
        var character = common[random.Next(common.Count)];
        collection.AwardPlayerTokens(character.PlayerId);
        collection.PlayerAwardedTokens(character.PlayerId);
        collection.Save();
        EconomyController.Instance!.GetCashCurrency()!.AwardCurrency(CashForALevel, applyMultiplier: false);
        if (random.Next(KeepsTokensEvery) == 0) return;
        collection.SelectedPlayerID = character.PlayerId;
        GoTo(MenuNames.PlayerUpgrade);
        if (MenuMeddler.Place != MenuNames.PlayerUpgrade) return;
        FrontEndScripts.Find<ArcadePlayerUpgrade>().OnUpgradePressed();
        meddler.Frames(CeremonyFrames);
    }

    void LookAtCards()
    {
        if (MenuMeddler.Place != MenuNames.RewardSelect) return;
        string nothing = Localisation.Format("Rewards/Amount", 0.GetLocalisedString());
        if (World.Running<Text>().Any(text => text.Value == nothing)) throw Fault("a card is worth nothing");
    }

    static void HoldMouse(bool held) =>
        Input.Feed.Touch(held ? PointerPhase.Down : PointerPhase.Up, Input.Feed.MousePosition);

    void LookAround()
    {
        for (int trips = random.Next(MostTrips); trips > 0; trips--)
        {
            GoHome();
            if (random.Next(BuysEvery) == 0) BuyTokens();
            for (int presses = random.Next(MostPressesATrip); presses > 0; presses--)
            {
                if (random.Next(ActsOddlyEvery) == 0) meddler.DoAnything();
                else TryNewButton();
                Presses++;
            }
        }
    }

    /// <summary>One of the page on top that he knows least.</summary>
    void TryNewButton()
    {
        meddler.StayInGame();
        var buttons = Ui.Current.TopScope?.Owner.AllBelow<Button>() ?? [];
        var places = Enumerable.Range(0, buttons.Count).Where(place => buttons[place].IsUsable).ToArray();
        random.Shuffle(places);
        if (places.Length > 0)
        {
            int place = places.MinBy(place => tried.GetValueOrDefault((MenuMeddler.Place, place)));
            tried[(MenuMeddler.Place, place)] = tried.GetValueOrDefault((MenuMeddler.Place, place)) + 1;
            Input.Feed.MousePosition = buttons[place].Owner.Rect.ScreenCenter;
            HoldMouse(true);
            HoldMouse(false);
        }
        meddler.Frames(FramesToAnswer);
    }

    /// <summary>He mostly loses at first, so that nothing that a win brings is sure to come early.</summary>
    void PlayAMatch()
    {
        int before = Matches;
        meddler.ShareWon = before * LearnsByMatch;
        way.Clear();
        framesWithoutPress = 0;
        if (random.Next(PlaysInLeagueEvery) == 0) GoTo(MenuNames.FranchiseHub);
        while (Matches == before)
        {
            if (way.Count > 0 && way.Count % Patience == 0) GoHome();
            for (int next = way.Count + 1; Matches == before && way.Count < next; framesWithoutPress++)
            {
                newcomer.Step();
                if (framesWithoutPress > LongestSecondsWithoutPress * 60) throw Fault("there is nothing to press");
            }
        }
    }

    void GoHome()
    {
        meddler.TryToGoHome(MostPressesHome);
        Ui.Current.TopScope?.Default?.Select();
    }

    /// <summary>From the hub, unless a step keeps him there.</summary>
    void GoTo(string menu)
    {
        GoHome();
        if (MenuMeddler.Place != MenuNames.Hub || UITutorialHighlighter.IsAnyOn) return;
        FrontEndScripts.Open(FrontEndScripts.Named(menu), until: condition =>
        {
            while (!condition()) meddler.Frames(1);
        });
    }

    void NotePress()
    {
        way.Add($"{MenuMeddler.Place} {Lessons.Pointer?.Owner.Name}");
        framesWithoutPress = 0;
        Presses++;
        if (way.Count > MostPressesToAMatch) throw Fault("no press leads to a match");
    }

    InvalidOperationException Fault(string what) =>
        new($"Seed {seed}, after {Matches} matches: {what} in {MenuMeddler.Place} on the way {string.Join(", ", way)}.");
}
