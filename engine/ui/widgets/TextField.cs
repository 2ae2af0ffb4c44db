namespace Blueline.Engine;

/// <summary>
/// One line that the player can write. A click, the confirming key or a letter begins the editing; Enter or a click elsewhere
/// ends it, and Escape ends it with the text as it was. What is written replaces a text to which the selection has just come.
/// A second Enter is for the menu's default.
/// </summary>
public sealed partial class TextField : Widget, IDragHandler, IPlacementListener
{
    const float BlinkSeconds = 1, CaretRoom = 4;

    /// <summary>As wide as its words, at the left of a masked box in which it slides to show the caret.</summary>
    public required Text Label;

    /// <summary>Graphics that are pinned to the left of the label's parent, and as high as they should be.</summary>
    public required Graphic Caret, Highlight;

    /// <summary>Is shown while there is no text.</summary>
    public Graphic? Placeholder;
    public int CharacterLimit = 32;

    /// <summary>
    /// Is given the text, the place and each character that is typed or pasted. It answers with the character to put there,
    /// or with <see cref="Refused"/>.
    /// </summary>
    public Func<string, int, char, char>? Validator;

    /// <summary>At every change, also one made by code; and when the editing ends.</summary>
    public readonly Event<string> OnChanged = new(), OnEndEdit = new();

    /// <summary>Enter has ended the editing, so the player is ready to go on.</summary>
    public readonly Event OnEntered = new();

    string before = "";
    float blinkingSince;

    /// <summary>Enter has ended the editing, and the selection is still here.</summary>
    bool isEntered;

    /// <summary>The selection reaches from the anchor to the caret, which each stand before the letter of that index.</summary>
    int caret, anchor;

    public const char Refused = '\0';

    public string Value
    {
        get;
        set
        {
            if (value.Length > CharacterLimit) value = value[..LetterStart(value, CharacterLimit)];
            if (value == field) return;
            field = value;
            caret = LetterStart(value, caret);
            anchor = LetterStart(value, anchor);
            if (!IsEditing) SelectAll();
            OnChanged.Raise(value);
        }
    } = "";

    public bool IsEditing => UiInput.Current.Typing == this;

    int SelectionStart => Math.Min(caret, anchor);
    int SelectionEnd => Math.Max(caret, anchor);

    /// <summary>Takes the keyboard.</summary>
    public void BeginEditing()
    {
        if (IsEditing || !IsUsable) return;
        UiInput.Current.Typing?.EndEditing();
        UiInput.Current.Typing = this;
        Select();
        before = Value;
        isEntered = false;
        blinkingSince = Time.RealNow;
    }

    public void EndEditing()
    {
        if (!IsEditing) return;
        UiInput.Current.Typing = null;
        OnEndEdit.Raise(Value);
    }

    public override void Pressed(PointerEvent pointer)
    {
        BeginEditing();
        MoveCaret(IndexAt(pointer.Position), selecting: false);
    }

    public void Drag(PointerEvent pointer) => MoveCaret(IndexAt(pointer.Position), selecting: true);

    public override void Clicked(PointerEvent pointer) { }

    void IPlacementListener.Placed()
    {
        Label.Rich = false;
        Label.Value = Value;
        bool editing = IsEditing;
        float slide = editing ? SlideToCaret() : 0;
        Label.Rect.Position.X = slide;
        Caret.Rect.Position.X = slide + Label.WidthOfFirst(caret);
        Highlight.Rect.Position.X = slide + Label.WidthOfFirst(SelectionStart);
        Highlight.Rect.Size.X = Label.WidthOfFirst(SelectionEnd) - Label.WidthOfFirst(SelectionStart);
        Highlight.Enabled = editing || IsSelected;
        Caret.Enabled = editing && (Time.RealNow - blinkingSince) % BlinkSeconds < BlinkSeconds / 2;
        Placeholder?.Enabled = Value == "" && !editing;
    }

    protected internal override void Step()
    {
        base.Step();
        if (IsSelected || IsEditing) return;
        isEntered = false;
        SelectAll();
    }

    protected internal override bool Submit()
    {
        var next = Owner.Above<FocusScope>()?.Default;
        if (isEntered && next != this && next is { IsUsable: true, Costs: false }) return false;
        BeginEditing();
        return true;
    }

    protected internal override void WhenDisabled()
    {
        base.WhenDisabled();
        EndEditing();
    }

    /// <summary>The nearest place in a text, up to an index, that does not part the two halves of a letter.</summary>
    static int LetterStart(string text, int index)
    {
        index = Math.Clamp(index, 0, text.Length);
        return index > 0 && char.IsSurrogatePair(text, index - 1) ? index - 1 : index;
    }

    /// <summary>The place one letter before (-1) or after (1) the caret.</summary>
    int BesideCaret(int direction)
    {
        bool beforePair = caret < Value.Length && char.IsSurrogatePair(Value, caret);
        return caret + (direction > 0 && beforePair ? 2 : direction);
    }

    float SlideToCaret()
    {
        float room = Label.Owner.Parent!.Rect.Bounds.Width - CaretRoom;
        float caretAt = Label.WidthOfFirst(caret);
        float slide = Maths.Clamp(Label.Rect.Position.X, -caretAt, room - caretAt);
        return Maths.Clamp(slide, MathF.Min(room - Label.PreferredWidth, 0), 0);
    }

    int IndexAt(Vector2 screenPoint)
    {
        float x = Label.Rect.ScreenToLocal(screenPoint).X - Label.Rect.Bounds.X;
        int index = 0;
        while (index < Value.Length && (Label.WidthOfFirst(index) + Label.WidthOfFirst(index + 1)) / 2 < x) index++;
        return index;
    }

    void SelectAll()
    {
        MoveCaret(0, selecting: false);
        MoveCaret(Value.Length, selecting: true);
    }

    void MoveCaret(int index, bool selecting)
    {
        caret = LetterStart(Value, index);
        if (!selecting) anchor = caret;
        blinkingSince = Time.RealNow;
    }

    /// <summary>Puts what is allowed of some characters in place of the selection, which stays if all are refused.</summary>
    bool Insert(ReadOnlySpan<char> characters)
    {
        int place = SelectionStart;
        string text = Value.Remove(place, SelectionEnd - place);
        foreach (char offered in characters)
        {
            if (text.Length >= CharacterLimit) break;
            if (char.IsControl(offered) || !Label.Font.Has(offered)) continue;
            char accepted = Validator?.Invoke(text, place, offered) ?? offered;
            if (accepted == Refused) continue;
            text = text.Insert(place, accepted.ToString());
            place++;
        }
        if (place == SelectionStart) return false;
        Replace(text, place);
        return true;
    }

    /// <summary>Erases the selection, or without one the letter before (-1) or after (1) the caret.</summary>
    void Erase(int direction)
    {
        if (caret == anchor) MoveCaret(BesideCaret(direction), selecting: true);
        Replace(Value.Remove(SelectionStart, SelectionEnd - SelectionStart), SelectionStart);
    }

    void Replace(string text, int newCaret)
    {
        Value = text;
        MoveCaret(newCaret, selecting: false);
    }
}
