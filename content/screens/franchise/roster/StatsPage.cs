/*
 * Builds the page of the selected player with two cards in the same spot, one for a skater and one
 * for a goalie, and a strip at the bottom for his contract or his cure. The constructor joins
 * these in Content, and the public fields hand the parts to the roster, which fills them and
 * listens to the buttons. Card does most of the work and returns the view through which a card is
 * reached.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The roster's page of the selected player: his card, his record and his role, over his contract or his cure.</summary>
sealed class StatsPage
{
    /// <summary>Something that can be bought for him.</summary>
    public sealed record Offer(SceneObject Box, Text Words, Button Button, Text Price);

    const float CardWidth = 200, SheetWidth = 400, OfferHeight = 80, ButtonHeight = 56;

    public readonly SceneObject Content;
    public readonly StatsPlayerView SkaterView, GoalieView;
    /// <summary>
    /// Field initialisers run before the constructor's body, so both offers exist when Content is
    /// put together. This one starts without words, which the roster writes through Words; the
    /// cure's are fixed.
    /// </summary>
    public readonly Offer Contracts = NewOffer("", "Contracts", "Roster/Renew");
    public readonly Offer Healing = NewOffer(Term("Roster/HealMessage"), "Medical", "Roster/Heal");
    public readonly Button Rename;

    public StatsPage(FrontEnd front)
    {
        SkaterView = Card(front, goalie: false);
        GoalieView = Card(front, goalie: true);
        // Lifted by the height of the offers and a gap, so that it stands above the strip and not
        // on it.
        var rename = PushButton(Term("Roster/Rename"), Blue, size: 24).Take(out Rename)
            .Place(Anchor.BottomLeft, Gap.Medium, OfferHeight + Gap.Small, CardWidth, ButtonHeight);
        // The two offers take the same strip, 80 high, and would overlap if both were active.
        Content = Box("Player", SkaterView.Owner, GoalieView.Owner, rename, Contracts.Box, Healing.Box);
    }

    static Offer NewOffer(Wording words, string currency, string buttonTerm)
    {
        var box = Plate(Night.Faded(0.55f), null, Row(Gap.Medium,
                Label(words, align: Anchor.Left).Wrapping().Growing().Take(out Text text),
                RosterPieces.PriceButton(Green, currency, out var price, buttonTerm).Sized(200, ButtonHeight)
                    .Take(out Button button))
            .Padded(Gap.Medium, Gap.Small)).Across(Anchor.Bottom.Y, 0, OfferHeight);
        return new(box, text, button, price);
    }

    static StatsPlayerView Card(FrontEnd front, bool goalie)
    {
        // A player may have no role, so the group lets its last toggle be switched off. The group
        // is not selectable, and Role makes each toggle selectable itself.
        var roles = MenuLine("Roles", new ToggleGroup { AllowSwitchOff = true, Selectable = false }, Row(Gap.Small,
            Role("Roster/Captain", out var captain), Role("Roster/Alternate", out var alternate),
            Role("Roster/Alternate", out var second))
            .Padded(Gap.Small)).High(ButtonHeight);
        var condition = Label("", TextSize.Body, Gold).Take(out Text conditionText);
        var view = new StatsPlayerView
        {
            Captain = captain, Alternate = alternate, Alternate2 = second, Condition = conditionText,
            QualityLimitPopup = front.Get<TrainingQualityLimitPopup>(),
            MaxPotentialPopup = front.Get<TrainingMaxPotentialPopup>(),
        };
        var card = ClubCard.Build(CardWidth, goalie, view);
        // The card has been built with the view by now, so the names the view already has are kept
        // and this one is put after them.
        var name = Title("", 34).High(42).Take(out Text nameText);
        view.PlayerName = [.. view.PlayerName, nameText];

        // A goalie and a skater share only the first figure. The three of the other kind are not
        // set here, so code that reads them from the view must allow for that.
        var record = Row(Gap.Small, Figure("Played", out view.Played));
        if (goalie)
            record.With(Figure("Wins", out view.Wins), Figure("Losses", out view.Losses), Figure("Shutouts", out view.Shutouts));
        else
            record.With(Figure("Goals", out view.Goals), Figure("Assists", out view.Assists), Figure("Points", out view.Points));
        var sheet = Column(Gap.Small, name, Label("", TextSize.Body, Palette.Ice).Take(out view.CurrentRarityType), condition,
            record.High(76), roles, Spacer(),
            PushButton(Term("Roster/Promote"), Violet, view.OnPromotePressed, 24).High(ButtonHeight));
        // The sheet is a child of the card and placed to its right, from 200 plus a gap, so it
        // moves, shows and hides along with the card.
        card.With(sheet.Place(Anchor.TopLeft, CardWidth + Gap.Large, 0, SheetWidth, 332))
            .Place(Anchor.TopLeft, Gap.Medium, -Gap.Small, CardWidth, CardWidth * ClubCard.Tallness);
        return view;
    }

    static SceneObject Role(string term, out Toggle toggle)
    {
        var option = Option(Term(term), out toggle);
        toggle.Selectable = true;
        // Both marks start inactive and are left to the toggle. The dark plate is added after the
        // rim and so covers the option when it is locked.
        toggle.SelectedMark = option.Add(Rim(White).Inset(-Gap.Tiny).Inactive());
        toggle.LockedMark = option.Add(Plate(Navy.Faded(0.65f)).Inactive());
        return option;
    }

    static SceneObject Figure(string term, out Text? value) => Plate(Night.Faded(0.55f), null,
        Column(Gap.None, Headline("", 32).Take(out value), Label(Term($"PlayerCardDetails/{term}"), TextSize.Small, Palette.Ice))
            .Padded(Gap.Tiny)).Growing();
}
