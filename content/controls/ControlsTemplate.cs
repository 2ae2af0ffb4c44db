using TollmarkGameControls;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The human's controls in a match: the router with its panels, and what is drawn on the ice for him.</summary>
public static class ControlsTemplate
{
    /// <summary>The palette's gold is too pale on ice.</summary>
    static readonly Color Amber = Color.Hex("#FFA200");

    public static void Register()
    {
        Binding.BindAll();
        Assets.AddTemplate("HumanControls", Build);
    }

    static SceneObject Build()
    {
        var specialPanel = SpecialButtonTemplate.Panel().Take(out SpecialButton special);
        var controls = new HumanGameControls
        {
            PossessionCircleTint = Amber, NonPossessionCircleTint = Color.Hex("#12C45C"), TeamCircleTint = Blue.Faded(0.3f),
            OffscreenPlayerMarkerPrefab = new(Arrow),
            SpecialButton = special,
            SpecialAbilityGroupSprites = [new("Sprites/icon_shoot"), new("Sprites/icon_check"), new("Sprites/icon_sprint")],
        };
        var router = new GameControls { NormalAlpha = 0.95f, FadedOutAlpha = 0.85f, FadeOutDelay = 4, FadeOutDuration = 1 };
        var all = New("Human controls",
            router, new GameControlsData(), new HumanController(), specialPanel, controls,
            Aiming(), NameTag(), Joypad(), LessonCards.Tips(controls)).With([.. ControlPanels.All()]);
        return DebugPanel.Instance is null ? all : all.With(FingerMarks(router));
    }

    /// <summary>Who has the debug panel also sees his fingers.</summary>
    static SceneObject FingerMarks(GameControls router)
    {
        SceneObject[] marks =
        [
            .. Enumerable.Range(0, DebugVisualiseTouches.kMaxNumberDebugTouches)
                .Select(_ => Picture("joypad_ring").Sized(64, 64)),
        ];
        var visualiser = new DebugVisualiseTouches { TouchImages = [.. marks.Select(mark => mark.Get<Image>()!)] };
        router.DebugVisualiseTouchesComp = visualiser;
        return Screen("Fingers", ScreenOrder.Debug, visualiser).With(marks);
    }

    static SceneObject Joypad()
    {
        // One may drag right where one's skater is.
        const float AlphaOverPlayer = 0.35f;
        var knob = Picture("joypad_knob").Sized(54, 54).Take(out Image nupsee);
        var ring = Picture("joypad_ring").Place(Anchor.BottomLeft, 110, 110, 150, 150).Pivoted(Anchor.Center)
            .FadingOverPlayers(AlphaOverPlayer).Take(out Image surround);
        var area = Box("Area", ring.With(knob)).Pivoted(Anchor.BottomLeft);
        area.Rect.AnchorMax = Vector2.One;
        return Screen(PanelNames.Movement, ScreenOrder.Controls, new CanvasGroup(), new DeviceHint { Mouse = area }, area,
            new JoypadPanel
        {
            PhysicalHorizAxis = AxisNames.Horizontal, PhysicalVertAxis = AxisNames.Vertical,
            Area = area.Rect, JoypadSurround = surround, JoypadNupsee = nupsee,
        }).Inactive();
    }

    static SceneObject NameTag()
    {
        var tag = Headline("", 17).Sized(200, 22).Pivoted(Anchor.Top).Inactive().Take(out Text name);
        return Screen("Name", ScreenOrder.OverPlayers, tag, new ControlledPlayerName { Tag = tag, Name = name });
    }

    static SceneObject Aiming()
    {
        var marker = new MeshRenderer(Mesh.Quad, SeenThroughAll("shot_marker", Red.Faded(0.85f))) { Enabled = false };
        var aiming = new IceAiming
        {
            PassLineRenderer = Line(), ShotLineRenderer = Line(), PuckLineRenderer = Line(), ShotMarker = marker,
            MarkGoalWithPassLine = true,
            LowIntensityLockedPassColor = Amber.Faded(0.7f), HighIntensityLockedPassColor = Amber,
            LowIntensityUnlockedPassColor = Steel.Faded(0.3f), HighIntensityUnlockedPassColor = Steel.Faded(0.6f),
            ShotColor = Red.Faded(0.7f),
        };
        return New("Aiming", aiming, aiming.PassLineRenderer, aiming.ShotLineRenderer, aiming.PuckLineRenderer,
            New("Goal marker", marker).Scaled(1.3f));
    }

    static LineRenderer Line() => new()
    {
        Flat = true, StartWidth = 0.2f, EndWidth = 0.32f, Enabled = false,
        SharedMaterial = Material.Decal(Texture("pass_line"), White),
    };

    /// <summary>Its tip is its origin, so that at the edge of the picture the whole arrow lies inside.</summary>
    static SceneObject Arrow()
    {
        var mesh = new Mesh("Arrow");
        mesh.AddQuad(new(0, 0, -0.4f), Vector3.UnitX * 0.3f, Vector3.UnitZ * 0.35f, White, new(0, 0, 1, 1));
        return New("Off-screen marker", new ObjectHighlighter(),
            new MeshRenderer(mesh, SeenThroughAll("arrow_offscreen", White)));
    }

    static Material SeenThroughAll(string sprite, Color tint)
    {
        var material = Material.Effect(Texture(sprite));
        material.Tint = tint;
        material.DepthTest = false;
        material.Order = 10;
        return material;
    }

    static Texture Texture(string sprite) => Assets.RequireFile<Texture>($"Sprites/{sprite}");
}
