/*
 * Builds the popup for a change of tier and the ArcadeTierChangePopup component behind it. Title,
 * body, arrow and cards are made without content and handed over with one colour for up and one
 * for down.
 */
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The news of a step up or down a mode's ladder, with the cards of those who can be won from now on.</summary>
static class TierChangeScreen
{
    /// <summary>
    /// Six cards of 104 with five gaps of 12 take 684 of the popup's 760.
    /// </summary>
    const int MostCards = 6;
    const float Width = 760, CardWidth = 104;

    public static void Add(FrontEnd front)
    {
        // Each card starts 0.08 after the one before, from 0.35 to 0.75 for the sixth. The holder
        // has a fixed size, so the row keeps its layout while cards grow from nothing.
        SceneObject[] holders = [.. Enumerable.Range(0, MostCards).Select(index =>
            Box("Holder", CharacterCard.Build(CardWidth).Popping(0, delay: 0.35f + 0.08f * index))
                .Sized(CardWidth, CardWidth * CharacterCard.Tallness))];
        var rewards = Column(Gap.Medium, Headline(Term("ArcadeTierChange/Rewards"), 26, Sky), Row(12, holders));
        var rays = Picture("Characters/rays", Sky).Sized(210, 210);
        var arrow = Picture("Characters/tier_arrow").Sized(130, 130).Take(out Image arrowImage);
        var emblem = Box("Emblem", rays.Looping(rays.Turns(0).To(-360, 30, Ease.Linear)), arrow.Pulsing(0.06f)).Sized(170, 140);
        var buttons = Row(Gap.Large,
            PushButton(Term("ArcadeTierChange/Later"), Blue).Wide(PopupButtonWidth).Take(out Button later),
            PushButton(Term("ArcadeTierChange/Modes"), Gold).Wide(PopupButtonWidth).Take(out Button modes));
        // Closing the popup clicks Later, so both ways out run the handler added to that button
        // below.
        var popup = Popup("", Width, later.Click,
            Row(Gap.Medium, emblem, Paragraph("").Growing().Take(out Text body)), rewards, buttons).Take(out Text title);
        var news = new ArcadeTierChangePopup
        {
            GameModeController = front.Get<GameModeController>(), MenuNavigation = front.Navigation,
            Title = title, Body = body, Arrow = arrowImage, TierUpColor = Green, TierDownColor = Red,
            GameModes = front.Menu(MenuNames.ModeSelect), Rewards = rewards,
            ArcadeCharacterCards = [.. holders.Select(holder => holder.Below<ArcadeCharacterCard>()!)],
        };
        later.OnClick.Add(news, news.Hide);
        modes.OnClick.Add(news, news.GoToGameModes);
        front.Navigation.CustomBackMenus.Add(front.AddPopup(nameof(ArcadeTierChangePopup), popup.StartingAt(modes), news));
        // The hub gets the popup's scene object, not the component.
        front.Later(() => front.Get<ArcadeHUB>().ArcadeTierChangePopup = popup);
    }
}
