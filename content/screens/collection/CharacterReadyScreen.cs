using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The popup for a character whose bar of tokens is full.</summary>
static class CharacterReadyScreen
{
    const float CardWidth = 190, Width = 660, HaloSize = 380;

    public static SceneObject Add(FrontEnd front)
    {
        var navigation = front.Navigation;
        var fanfare = new AudioSource
        {
            Clip = Sounds.One("character_ready"), Group = AudioGroup.Interface, PlayWhenShown = true,
        };
        var entry = RosterEntry.Build(CardWidth).Rotated(4).Popping(0.2f, delay: 0.15f, seconds: 0.4f);
        var stage = Box("Stage", fanfare, RewardSelectScreen.Halo(Gold, HaloSize), entry)
            .Sized(RosterEntry.Size(CardWidth) + new Vector2(2 * Gap.Huge, Gap.Medium));
        var popup = Popup("", Width, navigation.ClosePopup,
            Row(Gap.Large, stage,
                Column(Gap.Huge,
                    Paragraph("").Take(out Text body),
                    PushButton(Term("ArcadeCharacterReady/Go"), Gold, size: TextSize.Heading).Take(out Button ok)).Growing()));

        var ready = new ArcadeCharacterReadyPopup
        {
            MenuNavigation = navigation, Name = popup.Below<Text>()!, Body = body, CloseButton = popup.Named("Close")!,
            Character = entry.Get<ArcadeRosterCharacter>()!, ArcadePlayerUpgrade = front.Menu(MenuNames.PlayerUpgrade),
        };
        ok.OnClick.Add(ready, ready.OnOkPressed);
        navigation.CustomBackMenus.Add(popup);
        return front.AddPopup("CharacterReady", popup, ready);
    }
}
