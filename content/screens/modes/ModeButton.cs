using static Blueline.Content.ModePieces;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A game mode as a tall card with its poster, and the button for its special rules below.</summary>
static class ModeButton
{
    public const float TrophySize = 36;

    const float Width = 332, Height = 510, Border = 6, PosterHeight = 200, RibbonHeight = 48;
    const float DescriptionHeight = 58, StandingHeight = 84, RulesWidth = 210, RulesHeight = 44, TokenSize = 47, LockSize = 84;

    public static SceneObject Build(int index, SceneObject rulesPopup, UiRect rulesPanel, Text rulesText)
    {
        var theme = new GameModeTheme { InitialiseOnEnable = false, TextBackgroundGradient = new() };
        var tokens = Enumerable.Range(0, GameModeTable.MostRewardCharacters).Select(_ => Token(TokenSize)).ToArray();
        var page = Column(Gap.None,
            Box("Poster", new Image()).High(PosterHeight).Take(out theme.ForegroundImage),
            Box("Description", Label("", 19).Wrapping().Inset(Gap.Medium, Gap.Tiny, Gap.Medium, RibbonHeight / 2))
                .High(DescriptionHeight + RibbonHeight / 2).Take(out Text description),
            Wash(White).With(theme.TextBackgroundGradient).High(StandingHeight).Take(out theme.TextBackground),
            Label(Term("ArcadeModeSelect/Prizes"), TextSize.Small, Palette.Ice).High(28),
            Grid(new(TokenSize), Gap.Tiny, [.. tokens]).Padded(Gap.Small, 0)).Aligned(Anchor.Top).Inset(Border);

        var open = Box("Open",
            Tag("", Night, TextSize.Body).Place(Anchor.TopLeft, Gap.Medium, -Gap.Medium, Auto, Auto).Take(out Text tier),
            Standing(out var trophies, out var wins, out var allWon, out var count));
        var locked = Lock(out var reason, out var rattle);
        var ribbon = Plate(Navy, Night,
                Rim(White).Inset(-1).Take(out theme.ForegroundPattern),
                Title("", 32).Inset(Gap.Medium, Gap.Tiny).Take(out Text title))
            .Place(Anchor.Top, 0, RibbonHeight / 2 - PosterHeight, Width - Gap.Large, RibbonHeight);
        var mark = Rim(White).Inset(-7).Inactive();
        var card = Box("Card",
            Plate(White).CatchingPointer().Take(out theme.Background),
            page, Rim(Night).Inset(-3), Rim(White).Inset(-1).Take(out theme.Outline), open, locked, ribbon, mark,
            Celebration(out var celebration, out var newTier)).Sized(Width, Height);

        var rules = PushButton(Term("ArcadeModeSelect/Modifiers"), Blue, size: 20)
            .Take(out Button showRules).Sized(RulesWidth, RulesHeight);
        rules.Add(Piece("rules").Place(Anchor.Left, -Gap.Medium, 2, RulesHeight + 2, RulesHeight + 2));
        var display = new GameModeDisplayButton
        {
            GameModeDefinitionIndex = index, Button = card.Add(new Button { SelectedMark = mark }), Theme = theme,
            Title = title, Description = description, Progress = tier, WinsToAdvance = wins, TierToUnlock = reason,
            TrophyContainer = trophies, TrophyCountContainer = allWon, TrophyCount = count,
            LockContainer = locked, GameModeEnabledContainer = open,
            ModifiersButton = rules, ModifiersPopup = rulesPopup, ModifiersPopupTransform = rulesPanel, ModifiersText = rulesText,
            TierUpDownAnimator = celebration, TierUpText = newTier,
            ArcadeCharacterCards = [.. tokens.Select(token => token.Get<ArcadeCharacterCard>()!)],
        };
        showRules.OnClick.Add(display, display.ShowModifierPopup);
        display.OnRefused.Add(display, rattle);
        return Column(Gap.Medium, display, theme, card, Box("Rules", rules).High(RulesHeight))
            .Wide(Width).Entering(0, -60, delay: 0.05f * index);
    }

    /// <summary>Lays something over the band in the middle of the card.</summary>
    static SceneObject OnBand(SceneObject thing) =>
        thing.Across(Anchor.Top.Y, -(Border + PosterHeight + RibbonHeight / 2 + DescriptionHeight), StandingHeight);

    static SceneObject Standing(out SceneObject trophies, out Text wins, out SceneObject allWon, out Text count) =>
        OnBand(Column(Gap.Tiny,
            Row(2).High(TrophySize).Keep(out trophies),
            Row(Gap.Small, Piece("trophy").Sized(TrophySize, TrophySize), Title("", 32).Take(out count)).High(TrophySize)
                .Keep(out allWon),
            Headline("", TextSize.Body, Gold).Take(out wins)).Padded(Gap.Medium, 0));

    static SceneObject Lock(out Text reason, out Action rattle)
    {
        const string Rattling = "Rattling";
        var padlock = Piece("lock").Sized(LockSize, LockSize);
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State("Still").Animates(padlock.Turns(0));
        graph.Base.State(Rattling).Animates(padlock.Turns(0).To(16, 0.06f).To(-14, 0.1f).To(8, 0.1f).To(0, 0.1f));
        padlock.Animated(graph).With(Sound("lock_rattle")).Take(out Animator shake).Take(out AudioSource sound);
        rattle = () =>
        {
            shake.Play(Rattling);
            sound.Play();
        };
        return Box("Locked",
            Plate(Night.Faded(0.45f), null, padlock).Place(Anchor.Top, 0, -Border, Width - 2 * Border, PosterHeight),
            OnBand(Box("Reason", Headline("", TextSize.Body, Gold).Wrapping().Inset(Gap.Large, Gap.Small).Take(out reason))));
    }

    /// <summary>A flash over the card, out of which a tier's name grows between laurels.</summary>
    static SceneObject Celebration(out Animator animator, out Text tier)
    {
        const float Seconds = 1.5f, Fade = 0.25f;
        var flash = Plate(White);
        var rays = Piece("rays", Gold).Sized(1.4f * Width, 1.4f * Width);
        var light = Box("Light", new Mask(), rays).Inset(Border);
        var badge = Box("Badge", Piece("laurels").Place(0, -10, 320, 160), Title("", 58).Sized(170, 80).Take(out tier));
        var sparkles = new ParticlePlayer();
        var fanfare = Sound("tier_up");
        var all = Box("Celebration", Plate(Night.Faded(0.88f)), light, badge, flash, sparkles, fanfare);

        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(GameModeDisplayButton.TierUpState)
            .Animates(all.Fades(1).Hold(Seconds - Fade).To(0, Fade), flash.Fades(1).To(0, 2 * Fade),
                rays.Turns(0).To(-70, Seconds, Ease.Linear), badge.Scales(0).To(1, 2 * Fade, Ease.Overshoot))
            .Raises(0.05f, () => fanfare.Play()).Raises(Fade, sparkles.OnShowParticleTrigger);
        graph.Base.State(GameModeDisplayButton.TierDownState)
            .Animates(all.Fades(1).To(0, 2 * Fade), flash.Fades(0), rays.Fades(0), badge.Scales(0));
        return all.Animated(graph).Take(out animator).Inactive();
    }
}
