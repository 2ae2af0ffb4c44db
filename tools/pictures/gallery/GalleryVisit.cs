using System.Runtime.CompilerServices;

namespace Blueline.Pictures;

/// <summary>One way through the gallery, with the checks that all ways share.</summary>
abstract class GalleryVisit(Studio studio, Gallery gallery, string name)
{
    /// <summary>It looks like a tag, and must not be read as one.</summary>
    protected const string LineName = "<b>Ice 9";

    protected Studio Studio => studio;
    protected Gallery Gallery => gallery;
    protected float Scrolled => gallery.List.Scrolled.Y;
    protected UiRect Showcase => gallery.Turntable.Above<SwipeCarousel>()!.Owner.Rect;

    static bool Sparkles => World.Running<ParticleSystem>().Exists(burst => burst.Count > 0);

    public abstract void Play();

    protected static void Check(bool holds, string what, [CallerArgumentExpression(nameof(holds))] string? test = null)
    {
        if (!holds) throw new InvalidOperationException($"It is not so that {what} ({test}).");
    }

    protected void Save(string moment) =>
        studio.Save($"gallery-{World.Current.ScreenSize.X}x{World.Current.ScreenSize.Y}-{name}-{moment}");

    protected void CheckScouted()
    {
        studio.Seconds(0.3f);
        var card = gallery.List.Content.Owner.Children[Gallery.ScoutedIndex].Rect;
        Check(!gallery.Spotlight.ActiveSelf, "the spotlight lets its control be used");
        Check(MathF.Abs(card.ScreenCenter.Y - gallery.List.Viewport.ScreenCenter.Y) < 1, "the scouted card is in the middle");
    }

    protected void CheckPut(int place, SceneObject card)
    {
        studio.Seconds(0.25f);
        Check(gallery.Line[place].Player == card.Get<DraggedCard>()!.Player, "the card is in its place");
        Check(Sparkles, "it sparkles");
        Save($"put-{place + 1}");
        studio.Seconds(1);
        var fitted = gallery.Line[place].Card.Owner.Parent!.Rect;
        var spare = gallery.Line[place].Box.Rect.ScreenBounds.Size - fitted.ScreenBounds.Size;
        Check(MathF.Abs(MathF.Min(spare.X, spare.Y)) < 1, "the card just fits its place");
    }

    /// <summary>What the character's camera drew is fetched from the graphics card, by way of a picture file.</summary>
    protected void CheckTurning(Action turn)
    {
        var before = gallery.Turntable.LocalRotation;
        turn();
        studio.Seconds(1);
        Check(Rotations.Angle(before, gallery.Turntable.LocalRotation) > 20, "the character turns");

        studio.Frames(1, draw: true);
        var target = Showcase.Owner.Below<DioramaView>()!.Camera.Target!;
        var picture = Texture.FromPicture("Character", target.ToPng())!;
        Check(AlphaAt(picture, new(0.5f, 0.45f)) == 255 && AlphaAt(picture, new(0.02f)) == 0, "the character is cut out");
        target.Release();
        Check(AlphaAt(target.ReadBack(), new(0.5f, 0.45f)) == 0, "a released picture is gone");
    }

    protected void CheckSigning(Action sign, Action leave)
    {
        Check(gallery.Name.Value == LineName, "the name is in its field");
        Save("ready");
        sign();
        Check(gallery.Signed.ActiveSelf && !gallery.Done.IsUsable, "the popup opens, and waits for its clip");
        studio.Seconds(0.75f);
        Check(Sparkles && gallery.Done.IsUsable, "the clip raises its event and ends");
        Save("signed");
        leave();
        studio.Seconds(0.5f);
        Check(!gallery.Signed.ActiveSelf, "the popup closes itself");
        Console.WriteLine($"The gallery can be worked by {name}.");
    }

    static byte AlphaAt(Texture picture, Vector2 share) =>
        picture.Pixels[((int)(share.Y * picture.Height) * picture.Width + (int)(share.X * picture.Width)) * 4 + 3];
}
