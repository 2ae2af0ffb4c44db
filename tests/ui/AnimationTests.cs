/*
 * Checks animation clips and state graphs by the pictures they give after a known number of
 * frames. Each test describes clips on the shared card, opens it and steps the world, then reads
 * the card's transform or the drawn corners. xUnit makes a new instance for each test, so the card
 * and the graph start out fresh. States must be added to the graph before the card is opened with
 * it.
 */
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public sealed class AnimationTests : UiTest
{
    readonly SceneObject card = Box("Card", new Image()).Sized(100, 100);
    readonly StateGraph graph = new(MachineRole.Interface);

    Animator Animator => card.Get<Animator>()!;

    [Fact]
    public void AClipMovesScalesTurnsTintsAndFadesFromTheFirstPictureOnWithoutAllocating()
    {
        Open(card.Inactive().Playing(
            card.Moves(new(200, 0)).To(Vector2.Zero, 1, Ease.Linear),
            card.Scales(3).Hold(0.5f).To(1, 0.5f),
            card.Turns(0).To(180, 1),
            card.Tints(Color.Black).To(Color.White, 1),
            card.Fades(0).To(1, 1)));
        card.SetActive(true);
        // Laid out without a step, so this is the very first picture. The fade starts at 0, and
        // nothing may flash up before it.
        Ui.Current.LayOut();
        Assert.Empty(Drawn);

        // The first frame shows time 0, so 31 frames reach 0.5 seconds. The card has then moved
        // 100, still has scale 3 and is turned by 90 degrees. Its lower left corner, at (-150,
        // -150) from the centre, has turned to (150, -150).
        Frames(31);
        var corner = Drawn[0];
        Assert.Equal(0, Vector2.Distance(Middle + new Vector2(100 + 150, -150), corner.Position), 0.1f);
        Assert.Equal(0, Vector4.Distance(new(0.5f), corner.Color.ToVector()), 0.001f);
        Assert.Equal(0, Allocated(30, _ => { }));
        Assert.True(Animator.IsFinished);

        Frames();
        // A finished clip must stop writing, or it would set the scale back to 1.
        card.Rect.Scale = new(2);
        Frames();
        Assert.Equal(new(2), card.Rect.Scale);
    }

    [Theory]
    [InlineData(AnimatorUpdateMode.Normal, 0)]
    [InlineData(AnimatorUpdateMode.Unscaled, 90)]
    public void OnlyRealTimeGoesOnInAPause(AnimatorUpdateMode clock, float degrees)
    {
        graph.Base.State("Turn").Animates(card.Turns(0).To(90, 0.5f));
        Time.Scale = 0;
        Open(card.Animated(graph, clock));
        Seconds(1);
        Assert.Equal(degrees, card.Rect.Rotation);
    }

    [Fact]
    public void AParameterLeadsToAStateThatBlendsInAndWhatItLeavesAloneGoesBackToRest()
    {
        graph.Bools("Open");
        graph.Base.State("Shut").Animates(card.Turns(40)).To("Open", "Open").Blend(0.5f);
        graph.Base.State("Open").Animates(card.Scales(3));
        Open(card.Rotated(10).Animated(graph));
        Animator.SetBool("Open", true);
        // Sixteen frames are 0.25 seconds, half of the blend. The rotation is halfway from 40 to
        // its rest at 10, and the scale halfway from 1 to 3.
        Frames(16);
        Assert.Equal(25, card.Rect.Rotation, 0.01f);
        Assert.Equal(2, card.Rect.Scale.X, 0.01f);
        Seconds(1);
        Assert.Equal(10, card.Rect.Rotation);
    }

    [Fact]
    public void EnablingPlaysTheDefaultStateUnlessAnotherWasJustAskedFor()
    {
        graph.Base.State("First").Animates(card.Turns(1).To(2, 0.25f));
        graph.Base.State("Second").Animates(card.Turns(3).To(4, 0.5f));
        Open(card.Animated(graph));
        Assert.Equal(0.25f, Animator.FirstClipLength);
        Seconds(1);
        Animator.Play("Second");
        Assert.False(Animator.IsFinished);
        Seconds(1);
        // Switching off and on goes back to the default state, although Second was the last one
        // played.
        Animator.Enabled = false;
        Animator.Enabled = true;
        Assert.Equal(1, card.Rect.Rotation);

        Animator.Enabled = false;
        // Asked for while switched off, the state must survive the enabling, which would otherwise
        // choose First.
        Animator.Play("Second");
        Animator.Enabled = true;
        Frames();
        Assert.Equal(3, card.Rect.Rotation);
    }

    [Fact]
    public void EventsComeOnceAndInOrderAlsoInALongFrameThatHidesTheBox()
    {
        graph.Base.State("Closing", new DisableAnimatorParent()).Tagged("OUT").Animates(card.Fades(1).To(0, 0.1f))
            .Raises(0.05f, () => Clicks.Add("half")).Raises(0.1f, () => Clicks.Add("end")).To("Closing", Condition.Ended);
        Open(card.Animated(graph));
        // One step of 0.2 seconds passes both events and the end of the state, which leads back
        // into itself. Neither the repeat nor the hiding of the box may drop or double an event.
        World.Current.Step(0.2f);
        Assert.False(card.ActiveSelf);
        Assert.Equal(["half", "end"], Clicks);
        Assert.Throws<ContentException>(() => graph.Base.State("Short").Lasts(1).Raises(2, () => { }));
    }

    [Fact]
    public void AClosingDialogTakesNoClickHidesItselfAndOpensAgain()
    {
        var dialog = Style.Dialog("Sure?", Pressable("Yes").Take(out Button yes));
        Open(dialog);
        dialog.Get<Animator>()!.Play(PopupStates.Out);
        Frames();
        Assert.False(yes.IsUsable);
        Seconds(0.5f);
        Assert.False(dialog.ActiveSelf);

        dialog.SetActive(true);
        Seconds(0.5f);
        Assert.True(yes.IsUsable);
        Assert.Equal(1, dialog.Get<CanvasGroup>()!.Alpha);
    }
}
