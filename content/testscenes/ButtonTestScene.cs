using TollmarkGames.RateAndShare;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The question for a rating at the press of a button, and a record written as text.</summary>
static class ButtonTestScene
{
    /// <summary>The game asks nobody where it has no page for ratings; this is none, and no browser opens it.</summary>
    const string NoPage = "about:blank";

    public static IEnumerable<SceneObject> Build()
    {
        var rating = RateAndShareManager.Instance!;
        if (rating.GooglePlayUrl == "") rating.GooglePlayUrl = NoPage;

        var force = PushButton("Force the question", Gold).With(new TestButtonScript());
        var prompt = Panel("Rating", Column(Gap.Large,
            Headline("RATING", color: Sky),
            Paragraph("The game asks at the next moment that a menu allows, however often it has asked before."),
            force.High(72),
            PushButton("Allow it now", Blue, rating.AllowShowPromptThisFrame).High(72)).Padded(Gap.Large).Aligned(Anchor.Top));

        var record = new TestClass { myString = "A line of text", go = prompt, somePosition = new(1, 2.5f, -3), color = Gold };
        var text = Label("", color: Palette.Ice, align: Anchor.TopLeft).Take(out Text written);
        var writer = Panel("Record", Column(Gap.Large, Headline("RECORD", color: Sky), text.Growing()).Padded(Gap.Large));
        return
        [
            New("Writer", new TestClassWriter { Record = record, Written = written }),
            Screen("Page", ScreenOrder.Menus, Backdrop("menu_backdrop"), MenuPage("BUTTON AND RECORD", back: null,
                Row(Gap.Large, prompt.Growing(), writer.Growing()))),
        ];
    }
}
