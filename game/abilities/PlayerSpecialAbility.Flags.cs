namespace ZazovaZido;

// Which ability's effect is active on him, for the rules that must treat him differently meanwhile.
public sealed partial class PlayerSpecialAbility
{
    public bool RollOutTheLongNinesEffectActive { get; set; }
    public bool RocketSkatesEffectActive { get; set; }
    public bool ShinobiSkillsEffectActive { get; set; }
    public bool MightyShoutEffectActive { get; set; }
    public bool TisButAFleshWoundEffectActive { get; set; }
    public bool JailTimeEffectActive { get; set; }
    public bool PrettyPollyStrikesAgainEffectActive { get; set; }
    public bool TerrifyingRoarEffectActive { get; set; }
    public bool AlaShazamEffectActive { get; set; }
    public bool TheBigHitEffectActive { get; set; }
    public bool ThreeSixtySpinDodgeEffectActive { get; set; }
    public bool HowitzerEffectActive { get; set; }
    public bool SuperPowerShotEffectActive { get; set; }
    public bool RaiseTheChainEffectActive { get; set; }
    public bool AReallyBigStickEffectActive { get; set; }
    public bool RainbowShotActive { get; set; }
    public bool MasterManipulatorActive { get; set; }
    public bool RichesBeyondCompareActive { get; set; }
    public bool MyLittleFriendActive { get; set; }
    public bool BackToTheFaceOffActive { get; set; }
    public bool HappyEasterActive { get; set; }
    public bool ToInfinityActive { get; set; }
    public bool FestivalFireworksActive { get; set; }
    public bool BulldozerChargeActive { get; set; }

    void MirrorEffects(SpecialAbilityManager manager)
    {
        Mirror(manager.OnRollOutTheLongNinesEffectActiveStateChange, on => RollOutTheLongNinesEffectActive = on);
        Mirror(manager.OnRocketSkateEffectActiveStateChange, on => RocketSkatesEffectActive = on);
        Mirror(manager.OnShinobiSkillsEffectActiveStateChange, on => ShinobiSkillsEffectActive = on);
        Mirror(manager.OnMightyShoutEffectActiveStateChange, on => MightyShoutEffectActive = on);
        Mirror(manager.OnTisButAFleshWoundActiveStateChange, on => TisButAFleshWoundEffectActive = on);
        Mirror(manager.OnJailTimeActiveStateChange, on => JailTimeEffectActive = on);
        Mirror(manager.OnPrettyPollyStrikesAgainActiveStateChange, on => PrettyPollyStrikesAgainEffectActive = on);
        Mirror(manager.OnTerrifyingRoarEffectActiveStateChange, on => TerrifyingRoarEffectActive = on);
        Mirror(manager.OnAlaShazamActiveStateChange, on => AlaShazamEffectActive = on);
        Mirror(manager.OnTheBigHitActiveStateChange, on => TheBigHitEffectActive = on);
        Mirror(manager.OnThreeSixtySpinDodgeEffectActiveStateChange, on => ThreeSixtySpinDodgeEffectActive = on);
        Mirror(manager.OnHowitzerEffectActiveStateChange, on => HowitzerEffectActive = on);
        Mirror(manager.OnSuperPowerShotEffectActiveStateChange, on => SuperPowerShotEffectActive = on);
        Mirror(manager.OnRaiseTheChainEffectActiveStateChange, on => RaiseTheChainEffectActive = on);
        Mirror(manager.OnAReallyBigStickEffectActiveStateChange, on => AReallyBigStickEffectActive = on);
        Mirror(manager.OnRainbowShotEffectActiveStateChange, on => RainbowShotActive = on);
        Mirror(manager.OnMasterManipulatorActiveStateChange, on => MasterManipulatorActive = on);
        Mirror(manager.OnRichesBeyondCompareActiveStateChange, on => RichesBeyondCompareActive = on);
        Mirror(manager.OnMyLittleFriendActiveStateChange, on => MyLittleFriendActive = on);
        Mirror(manager.OnBackToTheFaceOffActiveStateChange, on => BackToTheFaceOffActive = on);
        Mirror(manager.OnHappyEasterEffectActiveStateChange, on => HappyEasterActive = on);
        Mirror(manager.OnToInfinityEffectActiveStateChange, on => ToInfinityActive = on);
        Mirror(manager.OnFestivalFireworksEffectActiveStateChange, on => FestivalFireworksActive = on);
        Mirror(manager.OnBulldozerChargeEffectActiveStateChange, on => BulldozerChargeActive = on);
    }

    void Mirror(Event<Player, bool> change, Action<bool> store) => Listen(change, (player, active) =>
    {
        if (player == Player) store(active);
    });
}
