using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A button that says, by its little screen, that an advert comes before the reward.</summary>
static class AdvertButton
{
    public static SceneObject Build(string term, float size, out Button button)
    {
        float icon = 1.5f * size;
        var box = PushButton(Term(term), Green, size: size).Take(out button);
        box.Below<Text>()!.Owner.Inset(icon + 0.7f * size, 0.38f * size + 7, 0.6f * size, 0.38f * size);
        return box.With(Picture("Objectives/advert").Place(Anchor.Left, 0.45f * size, 2, icon, icon));
    }
}
