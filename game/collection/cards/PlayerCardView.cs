/*
 * Fills the layout from a card and keeps two things in step with it: the side that is showing, and
 * the portrait. SetPlayer stores the card, writes each group of parts and then asks the cache for
 * a portrait, which comes back through Receive. Turning works with a wanted side and a shown side:
 * callers change the wanted one, and RotateCard, Step or WhenEnabled brings the shown one after
 * it. The portrait is released when the view is disabled and requested again when it is enabled.
 */
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.PlayerThumbnailsCache;

namespace ZazovaZido;

/// <summary>Shows a player of the club on a card, with his record on its back. A layout may leave any part out.</summary>
public class PlayerCardView : Component
{
    public enum InitialFacing { None, FaceUp, FaceDown }

    public const string TurnToAttributes = "Roster_CardTurn_PlayerToAttributes";
    public const string TurnToPlayer = "Roster_CardTurn_AttributesToPlayer";

    const string CategoryToken = "{CATEGORY}";

    /// <summary>Cards that are turned together don't move as one.</summary>
    const float SlowestTurn = 0.9f, FastestTurn = 1.1f;

    public MenuAssetReferences? MenuAssetReferences;
    public Text[] PlayerName = [], TextColour = [];
    public Image[] CardColour = [], StatusColourImages = [];
    public SceneObject[] InitialObjects = [], CommonObjects = [], BronzeObjects = [];
    public SceneObject[] SilverObjects = [], GoldObjects = [], LegendaryObjects = [];

    /// <summary>For a player who is injured or out of contract.</summary>
    public SceneObject[] StatusMarkers = [];
    public SceneObject[] NewPlayerObjects = [];
    public Text? OriginalTeamName, Overall, Role, PlayingPosition, ShirtNumber, CurrentRarityType;
    public Text? Played, Goals, Assists, Points, Wins, Losses, Shutouts;
    public Image? Nationality, PlayerFace;
    public SceneObject? RoleObject;
    public string ThumbnailCacheName = "";
    public int ThumbnailWidth = 256, ThumbnailHeight = 128;

    Animator? animator;
    PlayerCard? card;
    bool faceUp = true, wantFaceUp = true;
    bool newPlayerAnimationEnabled;

    /// <summary>The view owns the handle, and disposes of the one before.</summary>
    public PlayerThumbnail? Thumbnail
    {
        get;
        set
        {
            field?.Dispose();
            field = value;
            PlayerFace?.Sprite = value?.Sprite;
            PlayerFace?.Enabled = value is not null;
        }
    }

    public PlayerThumbnailsCache? ThumbnailCache
    {
        // Looked up by name at first use, so ThumbnailCacheName must be set before that. After a
        // null is assigned, the next read looks it up again.
        get => field ??= GetCache(ThumbnailCacheName);
        set;
    }

    public PlayerCard? GetPlayerCard() => card;

    /// <param name="forceCacheThumbnail">His portrait is taken and stored even while the view is hidden.</param>
    public virtual void SetPlayer(PlayerCard? card, InitialFacing facing = InitialFacing.None, bool forceCacheThumbnail = false)
    {
        // Keeps what is shown. This also lets Refresh run on a change of language before any
        // player has been set.
        if (card is null) return;
        // Only records the wish; Step makes the jump later. None leaves the wanted side as it is,
        // so Refresh doesn't turn the card.
        if (facing != InitialFacing.None) wantFaceUp = facing == InitialFacing.FaceUp;
        this.card = card;
        ShowWho(card);
        ShowRarity(card);
        ShowRecord(card);
        ShowStatus(card);
        RefreshThumbnail(forceCacheThumbnail);
    }

    public void Refresh() => SetPlayer(card);

    /// <summary>Whether it turns with the roster's other cards, and marks a new player.</summary>
    public void SetAnimationEnabled(bool enable)
    {
        // ShowStatus reads this, so the marks of a new player change at the next SetPlayer and not
        // here.
        newPlayerAnimationEnabled = enable;
        // Removed before it is added again, so that enabling twice doesn't make the card answer
        // each turn twice.
        TeamManagement.OnRotateButtonEvent.Remove(this);
        animator = enable ? Owner.Get<Animator>() : null;
        if (!enable) return;
        Listen(TeamManagement.OnRotateButtonEvent, RotateCard);
        animator?.Enabled = true;
        if (ActiveAndEnabled) JumpToWantedSide();
    }

    public void RotateCard(bool toAttributes)
    {
        // Set even if the method returns early: Step catches up without an animation, or
        // WhenEnabled does once the view is shown.
        wantFaceUp = !toAttributes;
        LogWantedSide();
        if (animator is null || !Owner.ActiveInHierarchy) return;

        // A turn that is under way goes back from where it is.
        float turned = Maths.Clamp01(animator.CurrentState().NormalizedTime);
        animator.Speed = Rng.Cosmetic.Range(SlowestTurn, FastestTurn);
        // The two clips mirror each other, so a turn that is 0.3 done continues in the opposite
        // clip at 0.7. A finished turn, clamped to 1, starts the next at 0.
        Turn(from: turned > 0 ? 1 - turned : 0);
    }

    public void RefreshThumbnail(bool forceCache)
    {
        var source = FranchiseTeamManager.Instance?.TeamSource;
        if (card?.GetOriginalPlayer(source) is not { } player || Thumbnail?.CacheID == GetCacheID(player)) return;
        // Let go before the request, so that the former player's face doesn't stay on the new card
        // while the portrait is awaited.
        Thumbnail = null;
        // A hidden view skips the work unless forced, since WhenEnabled asks again.
        if (PlayerFace is null || !ActiveAndEnabled && !forceCache) return;

        ThumbnailCache?.GetThumbnail(player, card.GetPortraitKit(source), ThumbnailWidth, ThumbnailHeight,
            portrait => Receive(portrait, forceCache));
    }

    protected override void Created() => Listen(Localisation.OnLanguageChanged, Refresh);

    protected override void WhenEnabled()
    {
        if (animator is not null) JumpToWantedSide();
        RefreshThumbnail(forceCache: false);
    }

    protected override void Step()
    {
        // Turn marks the side as shown as soon as it starts, so this doesn't cut short a turn that
        // RotateCard has begun.
        if (wantFaceUp == faceUp) return;
        LogWantedSide();
        JumpToWantedSide();
    }

    protected override void WhenDisabled() => Thumbnail = null;

    protected override void Destroyed()
    {
        SetAnimationEnabled(false);
        Thumbnail = null;
        ThumbnailCache = null;
    }

    static void Show(SceneObject[] things, bool shown)
    {
        foreach (var thing in things) thing.SetActive(shown);
    }

    /// <summary>By now the view may be hidden, or show somebody else.</summary>
    void Receive(PlayerThumbnail? portrait, bool store)
    {
        // Stored before the choice below, because a portrait that the view can't use is disposed
        // of there. One that it accepts belongs to Thumbnail from then on.
        if (store) portrait?.Store();
        if (ActiveAndEnabled && portrait?.CacheID == card?.OriginalPlayerId) Thumbnail = portrait;
        else portrait?.Dispose();
    }

    void LogWantedSide() => Log.Info($"Should be face {(wantFaceUp ? "up" : "down")}");

    /// <summary>
    /// Starts the clip at its end, so the side appears without a visible turn.
    /// </summary>
    void JumpToWantedSide() => Turn(from: 1);

    void Turn(float from)
    {
        // Updated even without an animator; otherwise Step would find the sides different at every
        // call.
        faceUp = wantFaceUp;
        animator?.Play(faceUp ? TurnToPlayer : TurnToAttributes, normalizedTime: from);
        animator?.Evaluate(0);
    }

    void ShowWho(PlayerCard player)
    {
        foreach (var name in PlayerName) name.Value = player.FullName;
        OriginalTeamName?.Value = player.OriginalTeamName ?? "";
        if (MenuAssetReferences is not null) Nationality?.Sprite = MenuAssetReferences.GetFlagSprite(player.HomeCountry);
        else if (Nationality is not null) Log.Error("MenuAssetReferences is null - can't render flag!");
        Overall?.Value = $"{player.Overall:0}";
        PlayingPosition?.Value = player.Position.GetPositionShortName();
        ShirtNumber?.Value = $"{player.ShirtNumber}";

        string role = player.Role switch
        {
            SquadRole.Captain => Localisation.Get("PlayerCardDetails/Role_Captain"),
            SquadRole.AlternateCaptain or SquadRole.AlternateCaptain2 =>
                Localisation.Get("PlayerCardDetails/Role_AlternateCaptain"),
            _ => "",
        };
        Role?.Value = role;
        RoleObject?.SetActive(role != "");
    }

    void ShowRarity(PlayerCard player)
    {
        foreach (var image in CardColour) image.Color = player.GetRarityUIColour();
        foreach (var text in TextColour) text.Color = player.GetRarityUIContrastColour();

        // Indexed by the number of the rarity, so the order here must follow that enum.
        SceneObject[][] sets = [InitialObjects, CommonObjects, BronzeObjects, SilverObjects, GoldObjects, LegendaryObjects];
        // All sets are hidden before one is shown, so an object that belongs to several rarities
        // stays visible when one of them is the card's.
        foreach (var set in sets) Show(set, false);
        Show(sets[(int)player.RarityType], true);
        if (Localisation.Get("Attributes/CategoryRating") is { Length: > 0 } rating)
            CurrentRarityType?.Value = rating.Replace(CategoryToken, player.GetRarityName());
    }

    void ShowRecord(PlayerCard player)
    {
        Played?.Value = $"{player.Played}";
        Goals?.Value = $"{player.Goals}";
        Assists?.Value = $"{player.Assists}";
        Points?.Value = $"{player.Points}";
        Wins?.Value = $"{player.Wins}";
        Losses?.Value = $"{player.Losses}";
        Shutouts?.Value = $"{player.Shutouts}";
    }

    void ShowStatus(PlayerCard player)
    {
        foreach (var image in StatusColourImages) image.Color = Color.White;
        Show(StatusMarkers, player.IsInjured() || player.IsOutOfContract());
        if (newPlayerAnimationEnabled) Show(NewPlayerObjects, player.JustAdded);
    }
}
