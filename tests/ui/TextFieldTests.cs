using static Blueline.Engine.UiBuilding;
using static Blueline.Tests.Hands;

namespace Blueline.Tests;

public class TextFieldTests : UiTest
{
    readonly TextField field;
    readonly List<string> ended = [];

    public TextFieldTests()
    {
        Open(Column(10, Style.Field("Name", characterLimit: 8).Take(out field), Pressable("ok").High(50)).Sized(300, Auto));
        field.OnEndEdit.Add(this, ended.Add);
        field.Value = "old";
        Tap(Key.Enter);
    }

    [Fact]
    public void KeysWriteMoveSelectAndErase()
    {
        Type("Žo 42");
        Tap(Key.S, Key.Space, Key.Left, Key.Backspace, Key.Home, Key.Delete);
        Assert.Equal("o 2", field.Value);
        Holding(Key.LeftShift, Key.Right, Key.Right);
        Type("<b>");
        Tap(Key.Enter, Key.Down, Key.Enter);
        Assert.Equal(["<b>2"], ended);
        Assert.Equal(["ok"], Clicks);
    }

    [Fact]
    public void ALetterBeginsToWriteAndAfterEnterGoesOnUnlessItSteers()
    {
        int entered = 0;
        field.OnEntered.Add(this, () => entered++);
        Tap(Key.Escape);
        Type("a");
        Type("b");
        Tap(Key.Enter);
        Type("c");
        Tap(Key.Enter, Key.S, Key.W);
        Type("w");
        Assert.Equal(("abc", 2, false), (field.Value, entered, field.IsEditing));
    }

    [Fact]
    public void TheKeyThatLeadsDownLeadsOutOfIt()
    {
        Type("new");
        Tap(Key.Down, Key.Enter);
        Assert.Equal(["new"], ended);
        Assert.Equal(["ok"], Clicks);
    }

    [Fact]
    public void NamesAreWrittenInAllLettersThatCanBeShownAndInNoOthers()
    {
        Type("Νίκ氷ος ễ");
        Assert.Equal("Νίκος ễ", field.Value);
    }

    [Fact]
    public void APastedMegabyteIsValidatedAndCutToTheLimit()
    {
        field.Validator = (text, place, added) => char.IsDigit(added) ? TextField.Refused : char.ToUpperInvariant(added);
        Input.Feed.Clipboard.Text = "a1\nb" + new string('c', 1 << 20);
        Holding(Key.LeftControl, Key.V);
        Assert.Equal("ABCCCCCC", field.Value);
    }

    [Theory]
    [InlineData("a🏒b", "ab", Key.End, Key.Left, Key.Backspace)]
    [InlineData("a🏒b", "ab", Key.Home, Key.Right, Key.Delete)]
    [InlineData("a🏒b", "a🏒", Key.Home, Key.Right, Key.Right, Key.Delete)]
    [InlineData("1234567🏒", "1234567")]
    public void ALetterOfTwoHalvesIsNeverParted(string given, string left, params Key[] keys)
    {
        field.Value = given;
        Tap(keys);
        Assert.Equal(left, field.Value);
    }

    [Fact]
    public void ALetterThatIsWrittenWithAltGrIsNoShortcut()
    {
        Input.Feed.Clipboard.Text = "pasted";
        Input.Feed.Type("@");
        Holding(Key.LeftControl, Key.V);
        Assert.Equal("@", field.Value);
    }

    [Fact]
    public void AFieldThatIsLockedTakesNoMoreLetters()
    {
        field.Interactable = false;
        Type("new");
        Assert.Equal(["old"], ended);
    }

    [Fact]
    public void EscapeBringsTheOldTextBackAndGoesNoFurther()
    {
        Type("new");
        Input.Feed.Press(Key.Escape);
        Frames();
        Assert.False(Input.WentDown(Key.Escape));
        Assert.Equal(["old"], ended);
    }

    [Fact]
    public void TheMouseSelectsAndAClickElsewhereEndsTheEditing()
    {
        var label = field.Label.Rect.ScreenBounds;
        Drag(label.Center with { X = label.X + field.Label.WidthOfFirst(1) }, label.Center with { X = 1200 });
        Type("k");
        Click(Vector2.Zero);
        Assert.Equal(["ok"], ended);
    }

    [Fact]
    public void APadWritesLetterByLetter()
    {
        Tap(Key.PadWest, Key.PadUp, Key.PadUp, Key.PadRight, Key.PadDown, Key.PadDown, Key.PadSouth);
        Assert.Equal(["B9"], ended);
    }

    /// <summary>A thumb rarely pushes straight.</summary>
    [Fact]
    public void TheStickWritesAsWellAndADiagonalPushDoesOneThing()
    {
        Tap(Key.PadWest);
        foreach (var push in (Vector2[])[new(0.69f, 0.72f), new(-0.5f, 0.8f), new(0.72f, 0.69f), new(0.69f, -0.72f), new(0, -1)])
        {
            foreach (float share in (float[])[0.5f, 0.9f, 1, 0.9f, 0.5f, 0])
            {
                Input.Feed.Stick = share * push;
                Frames();
            }
        }
        Tap(Key.PadSouth);
        Assert.Equal(["B9"], ended);
    }

    static void Type(string characters)
    {
        Input.Feed.Type(characters);
        Frames();
    }

    static void Holding(Key held, params ReadOnlySpan<Key> tapped)
    {
        Input.Feed.Press(held);
        Tap(tapped);
        Input.Feed.Release(held);
    }
}
