/*
 * Fills the widgets of the upgrade screen from the data of one character. ArcadePlayerUpgrade
 * calls Show when it opens, after a change of skin and when the language changes; nothing here
 * refreshes itself, so a purchase or a change of money needs another call. Person, attributes and
 * ability can come from an earlier state of him, while both prices come from his present one. The
 * price methods also leave their verdicts in the two CanAfford properties, which are therefore
 * only as fresh as the last Show.
 */
using static Nimbar.Economy.Currency;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>All that the upgrade screen says of a character: who he is, what he can do, and what more would cost.</summary>
public sealed class CharacterSheet : Component
{
    /// <summary>
    /// Terms used in more than one place: a maxed level and a maxed ability read alike, and so do a
    /// locked level and a locked ability.
    /// </summary>
    const string Maxed = "ArcadeCharacterCard/Maxed", Locked = "ArcadeCharacterInfo/Locked";

    public required Text NameText, LevelText, KeywordsText, BiographyText;
    public required Text HitPointsText, AttackText, DefenceText, OverallText;
    public required Text AbilityNameText, AbilityLevelText, AbilityDescriptionText;
    public required Image AbilityIcon;

    /// <summary>His card, with the bar of his tokens.</summary>
    public required ArcadeRosterCharacter Entry;

    /// <summary>Says where tokens come from, while he has too few.</summary>
    public required SceneObject TokenContainer;
    public required Button UpgradeButton, AbilityUpgradeButton;
    public required Text UpgradeCostText, AbilityUpgradeCostText;
    public required SceneObject UpgradeFlash, AbilityUpgradeFlash;
    public Color DefaultPriceColour = Color.White, CantAffordPriceColour = new(1, 0, 0);

    /// <summary>He has the tokens for his next level, and the user has the money.</summary>
    public bool CanAffordUpgrade { get; private set; }
    /// <summary>
    /// Nothing but money may be missing: at the highest ability level, while locked, or below the
    /// required character level it is false, however rich the user is.
    /// </summary>
    public bool CanAffordAbilityUpgrade { get; private set; }

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    /// <summary>
    /// Added to the owner at first use and kept from then on. ShowAbility writes the values into it
    /// by name, and Translate then fills them into the description.
    /// </summary>
    LocalisationParams Parameters => field ??= Owner.Add(new LocalisationParams());

    /// <summary>
    /// A locked character's next level is his unlocking, which has a cost of its own.
    /// ShowUpgradePrice asks for the price only once IsUpgradable holds.
    /// </summary>
    public static CurrencyPairVariable PriceOfNextLevel(HockeyPlayerData character) =>
        IsLocked(character) ? GetPlayerUnlockCost(character) : GetPlayerUpgradeCost(character);

    /// <param name="before">How he was before a gift, if that is still to be seen of him. Prices follow what he has.</param>
    public void Show(HockeyPlayerData character, HockeyPlayerData? before = null)
    {
        ShowPerson(before ?? character);
        ShowAttributes(before ?? character);
        ShowAbility(before ?? character);
        ShowUpgradePrice(character);
        ShowAbilityPrice(character);
    }

    /// <summary>
    /// A missing value becomes an empty text, so that the keywords term still gets its four
    /// arguments in their places.
    /// </summary>
    static string Keyword(Enum? value) => value is null ? "" : Localisation.Get(CharacterKeywords.TermOf(value));
    static string Attribute(int value) => $"<color=#00FF09> {value}</color>";

    /// <summary>
    /// Button and flash go together, so that a closed button never flashes.
    /// </summary>
    static void Offer(Button button, SceneObject flash, bool open)
    {
        button.Interactable = open;
        flash.SetActive(open);
    }

    void ShowPerson(HockeyPlayerData character)
    {
        var standing = character.ArcadeAttributes;
        // Null for a character without an ability, or with one that is not an
        // ArcadeSpecialAbility; Keyword turns that into an empty text.
        var group = (character.SpecialAbility as ArcadeSpecialAbility)?.Group;
        NameText.Value = character.FullName;
        LevelText.Value = IsLocked(character)
            ? Localisation.Get(Locked)
            : Localisation.Format("ArcadePlayerUpgrade/CharacterLevel", standing.Level);
        KeywordsText.Value = Localisation.Format("ArcadeCharacterInfo/Keywords",
            Keyword(character.Class), Keyword(standing.Origin), Keyword(standing.Personality), Keyword(group));
        // Emptied when he has no biography, or the text of the character shown before would stay.
        BiographyText.Value = standing.BioTerm is { } biography ? Localisation.Get(biography) : "";
        Entry.CharacterCard.Show(character);
        Entry.CharacterCard.SetEnabled(true);
        Entry.SetProgress(character, updateCallout: false);
    }

    void ShowAttributes(HockeyPlayerData character)
    {
        HitPointsText.Value = Attribute(character.ArcadeAttributes.MaxHP);
        AttackText.Value = Attribute(character.ArcadeAttributes.Atk);
        DefenceText.Value = Attribute(character.ArcadeAttributes.Def);

        // A locked character's ability level of -1 would count against him: he is rated as he will join.
        var rated = character.Copy();
        // Raised on the copy, not on the character: -1 becomes 0, while 2 stays 2.
        rated.SpecialAbilityLevel = Math.Max(0, rated.SpecialAbilityLevel);
        OverallText.Value =
            Localisation.Format("ArcadePlayerUpgrade/Overall", rated.GetOverallPlayerRating().GetLocalisedString());
    }

    /// <summary>
    /// Levels count from 0 in the data and from 1 on the screen. A locked character's -1 is first
    /// raised to 0 and reads as 1, just like an ability at level 0; level 2 reads as 3. The ability
    /// itself is asked with the count from 0.
    /// </summary>
    void ShowAbility(HockeyPlayerData character)
    {
        var ability = character.SpecialAbility as ArcadeSpecialAbility;
        int level = Math.Max(0, character.SpecialAbilityLevel);
        AbilityLevelText.Value = Localisation.Format("ArcadePlayerUpgrade/AbilityLevel", level + 1);
        AbilityIcon.Enabled = ability is not null;
        // Cleared before the early return, so that a character without an ability does not keep
        // the texts of the last one.
        AbilityNameText.Value = "";
        AbilityDescriptionText.Value = "";
        if (ability is null) return;

        // These four must be set before Translate is called below, or the description would speak
        // of the ability shown before.
        Parameters["EffectMultiplier"] = ability.GetEffectMultiplier(level);
        Parameters["EffectAmount"] = ability.GetEffectAmount(level);
        Parameters["EffectDuration"] = ability.GetEffectDuration(level);
        Parameters["Cooldown"] = ability.GetEffectCooldown(level);
        AbilityIcon.Sprite = new($"Sprites/{ability.IconName}");
        AbilityNameText.Value = Localisation.Get(ability.I2NameTerm);
        AbilityDescriptionText.Value = Parameters.Translate(ability.I2DescTerm);
    }

    void ShowUpgradePrice(HockeyPlayerData character)
    {
        bool isMaxed = Collection.IsMaxed(character), hasTokens = Collection.IsUpgradable(character);
        string offer = IsLocked(character) ? "ArcadePlayerUpgrade/UnlockCharacter" : "ArcadePlayerUpgrade/UpgradeCharacter";
        CanAffordUpgrade = hasTokens && PriceOfNextLevel(character).IsAffordable;
        UpgradeCostText.Value = hasTokens
            ? Priced(offer, PriceOfNextLevel(character))
            : Localisation.Get(isMaxed ? Maxed : "ArcadePlayerUpgrade/CollectMoreTokens");
        TokenContainer.SetActive(!hasTokens && !isMaxed);
        // Tokens alone open this button. With tokens but too little money it stays open, the price
        // takes the other colour and CanAffordUpgrade is false; the ability's button closes in
        // that case.
        Offer(UpgradeButton, UpgradeFlash, hasTokens);
    }

    void ShowAbilityPrice(HockeyPlayerData character)
    {
        // The first obstacle that applies is the one named, so the order counts: a locked
        // character is told that he is locked, not which level he would need. Null means that only
        // the price is left to consider.
        string? obstacle =
            character.SpecialAbilityLevel >= Collection.PlayerKeyValues.MaxSpecialAbilityLevel ? Localisation.Get(Maxed)
            : IsLocked(character) ? Localisation.Get(Locked)
            : CanUpgradeAbilityLevel(character) ? null
            : Localisation.Format("ArcadeCharacterInfo/RequiredUpgradeLevel", GetNextAbiltyUpgradeLevel(character));
        // The cost is asked for only without an obstacle, here and in the next line, so it need
        // not exist for a maxed ability.
        CanAffordAbilityUpgrade = obstacle is null && GetAbilityUpgradeCost(character).IsAffordable;
        AbilityUpgradeCostText.Value = obstacle ?? Priced("ArcadePlayerUpgrade/UpgradeAbility", GetAbilityUpgradeCost(character));
        Offer(AbilityUpgradeButton, AbilityUpgradeFlash, CanAffordAbilityUpgrade);
    }

    /// <summary>
    /// The term receives the amount first and the colour second, as hex, so the translation decides
    /// which part of the line is coloured.
    /// </summary>
    string Priced(string term, CurrencyPairVariable price)
    {
        var colour = price.IsAffordable ? DefaultPriceColour : CantAffordPriceColour;
        return Localisation.Format(term, price.Amount.GetLocalisedString(), colour.ToHex());
    }
}
