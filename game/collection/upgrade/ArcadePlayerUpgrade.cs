using Nimbar.Social;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>The screen of the selected character, on which he is unlocked, upgraded and given another skin.</summary>
public sealed partial class ArcadePlayerUpgrade : Component
{
    public const string SwapContentTrigger = "SwapContent";

    /// <summary>The level that earns an achievement, and that the store's offer brings a character to.</summary>
    const int FiveStars = 5;
    const float SkinSwapSeconds = 0.6f;

    public required MenuPlayerGenerator MenuPlayerGenerator;
    public required SceneObject PlayerContainer;
    public required GameModeController GameModeController;
    public required CharacterSheet Sheet;
    public required UpgradeCeremony Ceremony;

    /// <summary>Turns between his figures and his story.</summary>
    public required Animator SwapContentAnimator;

    /// <summary>Their parents are shown only for a character who has skins.</summary>
    public required Button NextSkinButton, PrevSkinButton;
    public required Text SkinName;

    readonly AliveHelper _alive = new();
    HockeyPlayerData? _playerData, playerBeforeGift;
    MenuPlayer? _player;
    SkinType _skinIndex;
    bool _forceShowPlayerUpgrade, isSwappingSkin;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    MenuNavigation Navigation => GameModeController.FrontEndNavigation;

    /// <summary>The next time that the screen is shown, its character rises to the fifth level for nothing.</summary>
    /// <param name="before">How he is shown until then, if he has been given his levels already.</param>
    public void SetForceShowPlayerUpgrade(HockeyPlayerData? before = null)
    {
        _forceShowPlayerUpgrade = true;
        playerBeforeGift = before;
    }

    public void OnNextSkinPressed() => StepSkin(1);
    public void OnPrevSkinPressed() => StepSkin(-1);

    public void OnSwapContentPressed()
    {
        if (_playerData is not null) SwapContentAnimator.SetTrigger(SwapContentTrigger);
    }

    protected override void Created() => Listen(Localisation.OnLanguageChanged, ShowSheet);

    protected override void WhenEnabled()
    {
        _playerData = Collection.GetCollectionPlayerFromID(Collection.SelectedPlayerID);
        _skinIndex = Collection.GetEquippedSkinType(Collection.SelectedPlayerID);
        _alive.IsAlive = false;
        isSwappingSkin = false;
        if (_playerData is not null) ShowCharacter(_playerData);
        RefreshTutorials();
        if (!_forceShowPlayerUpgrade) return;
        _forceShowPlayerUpgrade = false;
        HandleForceUpgrade();
    }

    protected override void Step()
    {
        if (!UITutorialHighlighter.IsAnyOn && Navigation.TakeBackKey(Owner)) Navigation.NavigateBack();
    }

    protected override void WhenDisabled()
    {
        if (isSwappingSkin) PutOnSkin();
        EndTutorial();
        _player?.Owner.DestroyNow();
        _player = null;
        _playerData = null;
        playerBeforeGift = null;
    }

    static void AwardFiveStars(HockeyPlayerData character)
    {
        if (character.ArcadeAttributes.Level >= FiveStars)
            SocialServices.PrimaryScoresService?.GetAchievement(SocialInterface.k5Star).CompleteAchievement();
    }

    void ShowCharacter(HockeyPlayerData character)
    {
        ShowSheet();
        bool hasSkins = Collection.HasSkinItems(character.PlayerId);
        NextSkinButton.Owner.Parent!.SetActive(hasSkins);
        PrevSkinButton.Owner.Parent!.SetActive(hasSkins);
        Ceremony.Background.Color = Collection.GetRarityColour(character.ArcadeAttributes.Rarity);

        // He is a team by himself, so that his shirt bears his own name and number.
        var team = GameModeController.ActiveGameMode.SourcePlayerTeam.Copy();
        ArcadeFixture.SetupKits(team);
        team.PlayerData = [character];
        MenuPlayerGenerator.Dress(team, team.HomeKit!);
        Show3DPlayer(character);
        AwardFiveStars(character);
    }

    void ShowSheet()
    {
        if (_playerData is null) return;
        Sheet.Show(_playerData, playerBeforeGift);
        SkinName.Value = Localisation.Get($"ArcadePlayerUpgrade/Skin{_skinIndex}");
    }

    void Show3DPlayer(HockeyPlayerData character)
    {
        _player = MenuPlayerGenerator.Build(character, index: 0, PlayerContainer);
        _player.Owner.Turned(0, 180, 0);
        MenuPlayerGenerator.RevealPlayerWithFX(_player.Owner, _alive);
    }

    void StepSkin(int step)
    {
        if (_alive.IsAlive || _playerData is null) return;
        _skinIndex = (SkinType)(((int)_skinIndex + step + (int)SkinType.Num) % (int)SkinType.Num);
        Run(SwapSkin(_playerData));
    }

    IEnumerator<Wait> SwapSkin(HockeyPlayerData character)
    {
        _alive.IsAlive = true;
        isSwappingSkin = true;
        MenuPlayerGenerator.HidePlayerWithFXThenDestroy(_player!.Owner);
        yield return Wait.Seconds(SkinSwapSeconds);
        PutOnSkin();
        Show3DPlayer(character);
        ShowSheet();
    }

    void PutOnSkin()
    {
        isSwappingSkin = false;
        Collection.EquipSkin(_playerData!.PlayerId, _skinIndex);
    }
}
