using static Blueline.Content.Palette;

namespace Blueline.Content;

// What is more than a flat picture: gradients, sparkles, the tutorial's spotlight, and characters in the round.
public static partial class Style
{
    /// <summary>A light in the middle that falls off into the night.</summary>
    public static SceneObject Glow(Color color) => Wash(White).With(new UIGradientPlus
    {
        Type = UIGradientPlus.GradientType.Radial,
        EffectGradient = new((0, Night), (0.45f, Color.Lerp(color, Navy, 0.6f)), (1, color)),
    });

    /// <summary>A band of colour that fades out to the right, along the lean of the headlines.</summary>
    public static SceneObject Streak(Color color, float height) => Wash(White).High(height).With(new UIGradientPlus
    {
        Skew = Lean * height,
        EffectGradient = new([(0, color), (1, Navy)], [(0.3f, 1), (1, 0)]),
    });

    /// <summary>The layer on which all <see cref="ParticlePlayer"/>s of a scene play. A scene has one.</summary>
    public static SceneObject Sparkles() =>
        Screen("Sparkles", ScreenOrder.Sparkles, new ParticleCanvas { ParticleTemplate = new(Sparkle) });

    /// <summary>Darkens all but one control, which alone can be used. Put it over everything else of its screen.</summary>
    public static SceneObject Spotlight(SceneObject control, float alpha = 0.8f) => Veil(alpha).With(new UITutorialHighlighter
    {
        HighlightedRect = control.Rect, Margin = Gap.Small + Gap.Tiny, RectCornerRadius = Gap.Large,
    });

    public static SceneObject Waiting() => Picture("spinner", Sky).With(new Spinner { TimePerRotation = 0.08f });

    /// <summary>
    /// Shows whoever is put on its turntable from head to skates, over what comes before it on the screen and under what
    /// comes after. Dragging turns him, and so do left and right.
    /// </summary>
    public static SceneObject Showcase(out SceneObject turntable)
    {
        const float DegreesAcrossScreen = -900, FacingDegrees = 185, RoomForStick = 70;
        turntable = New("Turntable").Turned(0, FacingDegrees, 0);
        var camera = new Camera { FieldOfView = 24 };
        var carousel = new SwipeCarousel
        {
            RotateTransform = turntable, RotationScaleFactors = new(0, DegreesAcrossScreen, 0), Deceleration = 0.05f,
        };
        var arrows = Box("Arrows",
            Picture("chevron").Place(Anchor.Left, 0, 0, Gap.Huge, Gap.Huge).Mirrored(),
            Picture("chevron").Place(Anchor.Right, 0, 0, Gap.Huge, Gap.Huge)).Inactive();
        var keys = new CarouselKeys { Carousel = carousel, Swipe = 0.012f, SelectedMark = arrows };
        var view = MenuCharacters.View(camera, turntable, New("Camera", camera).At(0, 1.5f, -6).Turned(5, 0, 0))
            .Inset(-RoomForStick, 0);
        return Box("Showcase", new PointerArea(), carousel, keys, view, arrows);
    }

    static SceneObject Sparkle()
    {
        const int Stars = 28;
        var stars = new ParticleSystem
        {
            Duration = 0.05f, Bursts = [(0, Stars)], MaxParticles = Stars, Emitter = Emitter.Disc(radius: 30),
            StartLifetime = (0.5f, 0.9f), StartSpeed = (180, 620), StartSize = (22, 48), StartAngle = (0, 360),
            Spin = (-300, 300), Gravity = 420, Drag = 3.5f, SizeOverLife = Particles.Shrinks, ColorOverLife = Gradient.White,
        };
        var look = UiMaterials.New("Unlit").With("_MainTex", Assets.RequireFile<Texture>("Textures/Effects/star"));
        return Box("Sparkle", stars, new UiParticles { Material = look }).Sized(Vector2.One);
    }
}
