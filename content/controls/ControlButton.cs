using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>One button of a panel: its picture and its keys raise the same actions, so the two can't drift apart.</summary>
sealed record ControlButton(SceneObject? Picture, Binding? Keys, params VirtualButton.Action[] Actions)
{
    const float Size = 60, Pitch = 86, AlphaOverPlayer = 0.12f;

    /// <summary>A round button in the lower right corner; the places 0 to 2 lie as the three keys do.</summary>
    public static ControlButton Round(int place, string icon, Color color, string term, Binding keys,
        params VirtualButton.Action[] actions) =>
        Round(place, Style.Picture($"icon_{icon}").Place(0, 2, Size * 0.6f, Size * 0.6f), color, term, keys, actions);

    public static ControlButton Round(int place, SceneObject emblem, Color color, string term, Binding keys,
        params VirtualButton.Action[] actions)
    {
        var face = new Sprite("Sprites/action_button");
        var lit = Color.Lerp(color, White, 0.5f);
        var picture = Box(term,
            new Image(),
            new VirtualButton { NormalImage = face, PressedImage = face, NormalColor = color, PressedColor = lit },
            emblem,
            Headline(Term($"Controls/{term}"), 15).Place(Anchor.Bottom, 0, -20, Pitch, 18),
            Hint(keys, 21).Place(Anchor.Top, 0, 17, Size, 24))
            .FadingOverPlayers(AlphaOverPlayer);
        return new(AtPlace(picture, place), keys, actions);
    }

    /// <summary>Lays a box where a round button lies, or so far around it.</summary>
    public static SceneObject AtPlace(SceneObject box, int place, float margin = 0) =>
        box.Place(Anchor.BottomRight, margin - 24 - (2 - place) * Pitch, 32 - margin, Size + 2 * margin, Size + 2 * margin);

    /// <summary>The keys, the pad's button or the mouse's, whichever is in the player's hands.</summary>
    public static SceneObject Hint(Binding keys, float height, SceneObject? mouse = null)
    {
        var size = new Vector2(height * 1.45f);
        if (keys.MousePicture is { } picture) mouse ??= Style.Picture(picture).Sized(size);
        var hint = new DeviceHint
        {
            Keyboard = Caps(height, keys.Shown), Pad = Style.Picture(keys.PadPicture).Sized(size), Mouse = mouse,
        };
        return Box("Hint", hint, hint.Keyboard, hint.Pad).With(mouse is null ? [] : [mouse]);
    }

    public static SceneObject Caps(float height, params Key[] keys) =>
        Row(height * 0.12f, [.. keys.Select(key => KeyCap(Keyboard.NameOf(key), height))]);

    /// <summary>A panel that is off until the game enables it.</summary>
    public static SceneObject PanelOf(string name, string group, params ControlButton[] buttons)
    {
        var panel = new ActionButtonPanel
        {
            ExclusivityGroup = group,
            PhysicalButtons = [.. buttons.SelectMany(button => button.PhysicalButtons)],
            VirtualButtons = [.. buttons.Select(button => button.Wired()).OfType<VirtualButton>()],
        };
        return Screen(name, ScreenOrder.Controls, new CanvasGroup(), panel)
            .With([.. buttons.Select(button => button.Picture).OfType<SceneObject>()]).Inactive();
    }

    IEnumerable<PhysicalButton> PhysicalButtons => Keys is null ? [] : Actions.Select(action => new PhysicalButton
    {
        InputName = Keys.Name, ActionIdentifier = action.ActionIdentifier, ActionTrigger = action.ActionTrigger,
        MinimumHoldTime = action.MinimumHoldTime, MaximumHoldTime = action.MaximumHoldTime, IgnoreCarryOver = true,
    });

    VirtualButton? Wired()
    {
        var button = Picture?.Get<VirtualButton>();
        button?.ButtonActions = Actions;
        return button;
    }
}
