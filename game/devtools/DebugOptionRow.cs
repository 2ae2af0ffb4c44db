/*
 * Puts an option's name beside one widget, which it switches on and ties to the option. The others
 * stay as the template has them, so they must start hidden. DebugPanel makes a new row for each
 * option; a second Show would add listeners to the first.
 */
namespace ZazovaZido;

/// <summary>Shows one debug option, in the one of its widgets that suits it.</summary>
public sealed class DebugOptionRow : Component
{
    public required Text Name, Reading;
    public required Button Action;
    public required Chooser Choice;
    public required TextField Number;

    public void Show(DebugOption option)
    {
        Name.Value = option.Name;
        // Actions go first: IsReadOnly and Choices cast the member to a property, which fails for
        // a method.
        if (option.IsAction) ShowAction(option);
        else if (option.IsReadOnly) ShowReading(option);
        else if (option.Choices is []) ShowNumber(option);
        else ShowChoice(option);
    }

    void ShowAction(DebugOption option)
    {
        Action.Owner.SetActive(true);
        Listen(Action.OnClick, option.Invoke);
    }

    void ShowReading(DebugOption option)
    {
        Reading.Owner.SetActive(true);
        Reading.Value = option.Value;
    }

    void ShowNumber(DebugOption option)
    {
        Number.Owner.SetActive(true);
        Number.Value = option.Value;
        Listen(Number.OnEndEdit, written =>
        {
            option.Value = written;
            // Read back, since a bad text changes nothing and a setter may limit the number.
            Number.Value = option.Value;
        });
    }

    void ShowChoice(DebugOption option)
    {
        Choice.Owner.SetActive(true);
        Choice.Fill(option.Choices, Array.IndexOf(option.Choices, option.Value));
        Listen(Choice.OnChanged, index => option.Value = Choice.Options[index]);
    }
}
