/*
 * Tests player cards and the cache of portraits behind them without a window. Texture memory is
 * replaced by plain white and each draw by a counter, so the number of renders tells whether a
 * portrait was taken anew or came from the cache or the disk. A handle keeps its portrait in the
 * cache until it is disposed, and cards hold such handles for the player they show. Each test has
 * a temporary folder for its data, which is disposed after it.
 */
using Blueline.Tools;
using static ZazovaZido.PlayerCardView;

namespace Blueline.Tests;

public sealed class PlayerCardTests : IDisposable
{
    /// <summary>In place of a window: every picture is plain white.</summary>
    sealed class WhiteTextures : ITextureMemory
    {
        /// <summary>
        /// While this is false the cache has to hold back its drawing, as it would for textures
        /// that are still loading.
        /// </summary>
        public bool AreReady = true;

        public bool Prepare(Texture texture) => AreReady;
        public void Read(Texture target, Span<byte> pixels) => pixels.Fill(byte.MaxValue);
        public void Release(Texture texture) { }
    }

    const int Size = 16;

    readonly TemporaryFolder folder = new();
    int renders;

    public PlayerCardTests()
    {
        // The front end is started first, and only then are the parts of the current graphics
        // device replaced.
        Front.Start(dataFolder: folder.Path);
        GraphicsDevice.Current.Textures = new WhiteTextures();
        GraphicsDevice.Current.DrawNow = _ => renders++;
    }

    static PlayerThumbnailsCache Cache => World.Find<PlayerThumbnailsCache>()!;
    static FranchiseSquad Squad => FranchiseTeamManager.Instance!.GetFranchise().Squad;

    public void Dispose() => folder.Dispose();

    static PlayerData Player(int index) => FranchiseTeamManager.Instance!.TeamSource.Teams[0].PlayerData[index];
    /// <summary>
    /// Returns the portrait at once, without a callback. The caller holds the handle, and until it
    /// is disposed the portrait does not count as unused.
    /// </summary>
    static PlayerThumbnailsCache.PlayerThumbnail Take(int index) => Cache.GetThumbnailImmediate(Player(index), null, Size, Size)!;
    static PlayerCardView NewView() => ClubCard.Template(200).Copy(Front.Navigation.GetCurrentMenu()).Get<PlayerCardView>()!;

    static bool IsKept(int index)
    {
        // Asking hands out a handle as well. It is disposed here, or the question itself would
        // keep the portrait alive.
        using var portrait = Cache.GetCachedThumbnail(Player(index));
        return portrait is not null;
    }

    /// <summary>
    /// A common card needs no contract while its player is fit, but does once he is injured. A
    /// bronze card needs one in any case.
    /// </summary>
    [Theory]
    [InlineData(Card.Rarity.Common, 0, false)]
    [InlineData(Card.Rarity.Common, 1, true)]
    [InlineData(Card.Rarity.Bronze, 0, true)]
    public void ACardWithoutContractsWarnsOnlyIfItNeedsOneOrIsInjured(Card.Rarity rarity, int injuredMatches, bool warns)
    {
        var view = NewView();
        // A gold player comes first so that the second call has something to clear: the gold parts
        // must be off again.
        view.SetPlayer(new(Card.Rarity.Gold) { HomeCountry = Squad[0].HomeCountry, Contracts = 1 });
        view.SetPlayer(new(rarity) { HomeCountry = Squad[0].HomeCountry, InjuredMatches = injuredMatches });
        Assert.Equal(warns, view.StatusMarkers[0].ActiveSelf);
        Assert.False(view.GoldObjects[0].ActiveSelf);
    }

    [Fact]
    public void ACardTurnsWithTheOthersGoesBackFromWhereItIsAndKeepsItsSideWhileHidden()
    {
        var view = NewView();
        view.SetAnimationEnabled(true);
        view.SetPlayer(Squad[1]);
        TeamManagement.OnRotateButtonEvent.Raise(true);
        Front.Settle(0.1f);
        float turned = view.Owner.Get<Animator>()!.CurrentState().NormalizedTime;
        TeamManagement.OnRotateButtonEvent.Raise(false);
        // Turning back starts from the mirrored point: a card that is 0.3 of the way round goes on
        // at 0.7 of the opposite turn, without a jump.
        Assert.Equal(1 - turned, view.Owner.Get<Animator>()!.CurrentState().NormalizedTime, 0.01f);

        view.Owner.SetActive(false);
        // The event comes while the card is inactive, so it must catch up with the others' side
        // when it is shown again.
        TeamManagement.OnRotateButtonEvent.Raise(true);
        view.Owner.SetActive(true);
        Assert.True(view.Goals!.Owner.ActiveInHierarchy);
    }

    [Fact]
    public void ACardThatIsNeverSeenLeavesNothingBehind()
    {
        var hidden = ClubCard.Template(200).Copy(Front.Navigation.GetCurrentMenu());
        hidden.SetActive(false);
        hidden.Get<PlayerCardView>()!.SetAnimationEnabled(true);
        hidden.Destroy();
        Front.Settle(0.1f);
        // A handler left behind would keep being called for a card that has been destroyed.
        Assert.Equal(0, TeamManagement.OnRotateButtonEvent.Count);
    }

    [Fact]
    public void ACardThatCannotTurnSaysOnceWhichSideItShouldShow()
    {
        int lines = 0;
        World.Current.OnLogged.Add(this, line => lines += line.Text == "Should be face down" ? 1 : 0);
        NewView().SetPlayer(Squad[1], InitialFacing.FaceDown);
        // More frames follow so that a message repeated in each of them would be counted.
        Front.Settle();
        Assert.Equal(1, lines);
    }

    [Fact]
    public void ACardShowsTheLastPlayerItWasGivenAndLetsGoOfHimWhenHidden()
    {
        var view = NewView();
        view.SetPlayer(Squad[1]);
        // Both players are set before a frame has run, so the request for the first must be
        // dropped. The picture is there after the second step, not the first.
        view.SetPlayer(Squad[2]);
        World.Current.Step();
        Assert.Null(view.Thumbnail);
        World.Current.Step();
        Assert.Equal(Squad[2].OriginalPlayerId, view.Thumbnail!.CacheID);

        view.Owner.SetActive(false);
        // Frees only what no handle holds, so both portraits go only if the hidden card has let go
        // of its own.
        Cache.FreeUnusedThumbnails();
        Assert.False(IsKept(1) || IsKept(2));
    }

    [Fact]
    public void AFullCacheFreesOnlyWhatNobodyHoldsAndAHandleLetsGoOnce()
    {
        Cache.CacheSizeBeforeFreeUnused = 2;
        using var held = Take(0);
        var second = Take(0);
        second.Dispose();
        // The second call must do nothing. If it counted, it would use up the hold of the other
        // handle on the same portrait, and player 0 would be freed below.
        second.Dispose();
        Take(1).Dispose();
        Assert.True(IsKept(1));

        // The third portrait goes beyond the limit of 2. Player 1 is freed because nobody holds
        // him, and player 0 stays. One render for each of the three players makes 3.
        using var third = Take(2);
        Assert.True(IsKept(0));
        Assert.False(IsKept(1));
        Assert.Equal(3, renders);
    }

    [Fact]
    public void NobodyStandsBesideTheSitterWhileOthersWaitForTheirPictures()
    {
        var textures = new WhiteTextures { AreReady = false };
        List<int> faces = [];
        GraphicsDevice.Current.Textures = textures;
        // Each draw notes how many figures stand under the cache at that moment. More than 1 would
        // put a stranger into the portrait.
        GraphicsDevice.Current.DrawNow = _ => faces.Add(Cache.Owner.AllBelow<PlayerThumbnailsCacheIK>().Count);
        for (int player = 0; player < 4; player++) Cache.GetThumbnail(Player(player), null, Size, Size, _ => { });
        Front.Settle(0.1f);
        Assert.Empty(faces);

        textures.AreReady = true;
        Front.Settle(0.1f);
        Assert.Equal([1, 1, 1, 1], faces);
    }

    [Theory]
    [InlineData(1, "Kettle Falls Anchors", "Kits/kit_004")]
    [InlineData(-1, "Free Agents", "Kits/kit_002")]
    public void ACardShowsThePlayersTeamByItsNameAndItsShirt(int team, string name, string kit)
    {
        // Cleared so that a shirt left from an earlier portrait cannot pass for the right one.
        Cache.KitMaterial.MainTexture = null;
        var card = new PlayerCard(Card.Rarity.Gold) { OriginalPlayerId = Player(40).PlayerId, OriginalTeamId = team };
        card.InitializeCard(FranchiseTeamManager.Instance!.TeamSource);
        var view = NewView();
        view.SetPlayer(card);
        Front.Settle();
        Assert.Equal((name, kit), (view.OriginalTeamName!.Value, Cache.KitMaterial.MainTexture?.Name));
    }

    [Fact]
    public void AStoredPortraitIsLoadedAndADamagedHugeOrOutdatedOneIsTakenAgain()
    {
        Take(0).Store();
        World.Current.Step();
        // Empties the memory, so the next portrait can only come from the file. The render count
        // staying at 1 proves it did.
        Cache.FreeAllThumbnails();
        Assert.Equal(Size, Take(0).Texture.Width);
        Assert.Equal(1, renders);

        Cache.FreeAllThumbnails();
        File.WriteAllText(Cache.GetFilename(Player(0).PlayerId)!, "scribbles");
        Take(0).Store();
        Assert.Equal(2, renders);

        World.Current.Step();
        Cache.FreeAllThumbnails();
        // A valid picture, but of the wrong shape: as wide as the decoder allows and 1 pixel high,
        // at 4 bytes a pixel.
        File.WriteAllBytes(Cache.GetFilename(Player(0).PlayerId)!, Png.Encode(Png.LongestSide, 1, new byte[Png.LongestSide * 4]));
        Take(0).Store();
        Assert.Equal(3, renders);

        World.Current.Step();
        Cache.FreeAllThumbnails();
        // A minute ahead of now, so that the portrait just stored counts as older than the last
        // change of looks.
        Cache.LooksChanged = DateTime.UtcNow.AddMinutes(1);
        Take(0);
        Assert.Equal(4, renders);
    }

    [Fact]
    public void AfterTheWindowHasGrownAPortraitIsTakenFinerAndKeptBesideTheOther()
    {
        GraphicsDevice.Current.ShaderDetail = GraphicsDevice.RichDetail;
        Assert.Equal((Size, 1), (Kept(), renders));
        World.Current.ScreenSize *= 2;
        // Doubling the window takes the side from 16 to 24, not to 32. Going back needs no third
        // render, since the smaller portrait was kept.
        Assert.Equal((Size * 3 / 2, 2), (Kept(), renders));
        World.Current.ScreenSize /= 2;
        Assert.Equal((Size, 2), (Kept(), renders));

        int Kept()
        {
            var portrait = Take(0);
            portrait.Store();
            World.Current.Step();
            return portrait.Texture.Width;
        }
    }
}
