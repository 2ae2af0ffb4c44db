namespace Blueline.Engine;

// What keys and pad do while the field is edited. A pad writes as on an arcade machine, by its stick or its cross: up and down
// turn the letter before the caret, and right at the end adds one.
public sealed partial class TextField
{
    const float RepeatInterval = 0.05f, PadRepeatInterval = 0.12f;
    const string PadLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789 ";

    Key? repeating;
    KeyRepeat repeat;

    static bool Shift => Input.Held(Key.LeftShift) || Input.Held(Key.RightShift);
    static bool Control => Input.Held(Key.LeftControl) || Input.Held(Key.RightControl);

    internal void TakeKeys()
    {
        if (!IsUsable)
        {
            EndEditing();
            return;
        }

        // Some systems report AltGr as Control, and a letter that is written with it is no shortcut.
        if (!Input.Typed.IsEmpty) Insert(Input.Typed);
        else if (Control) TakeShortcuts();
        TakeCaretKeys();
        TakePad();
        if (Takes(Key.Escape) || Takes(Key.PadEast))
        {
            Value = before;
            SelectAll();
            EndEditing();
        }
        else if (Takes(Key.Enter) || Takes(Key.PadSouth))
        {
            EndEditing();
            isEntered = true;
            OnEntered.Raise();
        }
    }

    /// <summary>The key that ends the editing must not also close the popup.</summary>
    static bool Takes(Key key)
    {
        if (!Input.WentDown(key)) return false;
        Input.Swallow(key);
        return true;
    }

    void TakeShortcuts()
    {
        if (Input.WentDown(Key.A)) SelectAll();
        if (Input.WentDown(Key.V)) Insert(Input.Feed.Clipboard.Text);
        if (caret == anchor) return;
        if (Input.WentDown(Key.C) || Input.WentDown(Key.X)) Input.Feed.Clipboard.Text = Value[SelectionStart..SelectionEnd];
        if (Input.WentDown(Key.X)) Erase(0);
    }

    void TakeCaretKeys()
    {
        if (Fires(Key.Backspace) || Fires(Key.PadWest)) Erase(-1);
        if (Fires(Key.Delete)) Erase(1);
        if (Fires(Key.Left) || Fires(Key.PadLeft, -Vector2.UnitX))
            MoveCaret(caret == anchor || Shift ? BesideCaret(-1) : SelectionStart, Shift);
        if (Fires(Key.Right)) MoveCaret(caret == anchor || Shift ? BesideCaret(1) : SelectionEnd, Shift);
        if (Input.WentDown(Key.Home)) MoveCaret(0, Shift);
        if (Input.WentDown(Key.End)) MoveCaret(Value.Length, Shift);
    }

    void TakePad()
    {
        if (Fires(Key.PadUp, Vector2.UnitY)) TurnLetter(1);
        if (Fires(Key.PadDown, -Vector2.UnitY)) TurnLetter(-1);
        if (!Fires(Key.PadRight, Vector2.UnitX)) return;
        bool isAtEnd = SelectionEnd == Value.Length;
        MoveCaret(caret == anchor && !isAtEnd ? BesideCaret(1) : SelectionEnd, selecting: false);
        if (isAtEnd) InsertPadLetter(after: -1, direction: 1);
    }

    void TurnLetter(int direction)
    {
        int end = SelectionEnd;
        int present = end == 0 ? -1 : PadLetters.IndexOf(char.ToUpperInvariant(Value[end - 1]));
        MoveCaret(end - 1, selecting: false);
        MoveCaret(end, selecting: true);
        InsertPadLetter(present, direction);
    }

    /// <summary>Inserts the next of the pad's letters that the validator accepts.</summary>
    void InsertPadLetter(int after, int direction)
    {
        for (int step = 1; step <= PadLetters.Length; step++)
        {
            int index = (after + step * direction + 2 * PadLetters.Length) % PadLetters.Length;
            if (Insert(PadLetters.AsSpan(index, 1))) return;
        }
    }

    /// <param name="stickWay">Where the pad's stick does the same; nowhere by default.</param>
    bool Fires(Key key, Vector2 stickWay = default)
    {
        var stick = UiInput.Current.Stick;
        bool isPushed = stickWay != Vector2.Zero && stick.Now == stickWay;
        if (!Input.WentDown(key) && !(isPushed && stick.IsFresh))
        {
            return key == repeating && (isPushed || Input.Held(key))
                && repeat.Fires(key >= Key.PadSouth ? PadRepeatInterval : RepeatInterval);
        }
        repeating = key;
        repeat.Begin();
        return true;
    }
}
