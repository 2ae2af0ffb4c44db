namespace Blueline.Desktop;

/// <summary>Draws what the cameras see: those with targets first, then the main one.</summary>
/// <param name="showLast">Called as late as may be before the screen is drawn on again.</param>
sealed unsafe class SceneDrawing(Painter painter, Action showLast)
{
    /// <summary>So many triangles of characters are handed to a software renderer's other threads at a time.</summary>
    const int Instalment = 25000;

    readonly DrawList list = new(painter);
    readonly GroundPass ground = new(painter);
    readonly CoverPass covers = new(painter);
    readonly ImageEffects effects = new(painter);
    readonly EdgeSmoothing smoothing = new(painter);
    readonly Material outline = new("Outline"), copy = new("Copy") { DepthTest = false };
    readonly StillPicture still = new();
    readonly CardTimer card = new();
    ShadowMap? shadowMap;
    HighRangeTarget? highRange;
    RenderTarget? small;

    /// <summary>Whether the low class takes the time to smooth its edges.</summary>
    public bool SmoothsEdges = true;

    /// <summary>How long a graphics card worked on the scene lately, up to where it may have to wait for the screen.</summary>
    public double CardSeconds => card.Seconds;

    /// <summary>A player is watching: a picture may be shown again while game time stands still.</summary>
    public bool KeepsStills;

    /// <summary>Game time stands still, and the picture is one to keep.</summary>
    bool IsStill => KeepsStills && Time.Delta == 0 && !list.TakesEverything;

    public void Draw(GraphicsDevice settings)
    {
        painter.Samplers.SetFiltering(fine: settings.Anisotropy != Anisotropy.Off, painter.IsSoftwareRenderer);
        if (!painter.IsSoftwareRenderer && !list.TakesEverything) card.Start();
        foreach (var camera in World.Running<Camera>())
            if (camera.Target is not null && IsDue(camera)) DrawToTarget(camera, camera.Target);

        if (Camera.Main is { } main) DrawMain(main, settings);
        else DrawNothing();
        card.Stop();
    }

    public void DrawNothing()
    {
        showLast();
        RenderTarget.BindScreen();
        Painter.Clear(Color.Black);
    }

    /// <summary>Draws all that there is, seen or not, so that the driver has made what it needs before play.</summary>
    public void Rehearse(GraphicsDevice settings, Rehearsal rehearsal)
    {
        list.TakesEverything = true;
        painter.Rehearse(rehearsal);
        Draw(settings);
        painter.Rehearse(null);
        list.TakesEverything = false;
    }

    bool IsDue(Camera camera) => !camera.OnDemand || camera.RenderRequested || list.TakesEverything;

    static View ViewOf(Camera camera) => new(camera.View * camera.Projection, camera.PixelSize)
    {
        Eye = camera.Owner.Position, Light = Diorama.Around(camera)?.Light ?? Light.Main,
    };

    void DrawMain(Camera camera, GraphicsDevice settings)
    {
        if (IsStill && still.Shows(camera))
        {
            showLast();
            still.Show();
            return;
        }
        var target = effects.Begin(camera, all: list.TakesEverything);
        if (settings.IsRich) DrawHigh(camera, settings.Samples, target);
        else if (target is null && settings.SceneScale < 1 && !list.TakesEverything) DrawSmall(camera);
        else DrawLow(camera, target);
        if (target is not null) effects.Finish();
        if (IsStill) still.Take(camera);
    }

    // A texture has its top row first and a framebuffer its bottom row, so the picture is drawn upside down.
    public void DrawToTarget(Camera camera, Texture target)
    {
        // What a rehearsal draws is no picture to show.
        camera.RenderRequested = list.TakesEverything;
        var view = ViewOf(camera);
        view.ViewProjection *= Matrix4x4.CreateScale(1, -1, 1);
        view.Flipped = true;
        list.Collect(camera, coarseOnGround: true);
        ground.LeaveOut();
        painter[target].Target.Bind();
        Painter.Clear(camera.Background);
        DrawPlain(view);
    }

    // The canvases follow on the screen itself, and stay sharp.
    void DrawSmall(Camera camera)
    {
        var size = SceneSize(camera);
        if (small?.Size != size)
        {
            small?.Dispose();
            small = new((int)size.X, (int)size.Y, Gl.Rgba8, stencil: true);
        }
        DrawLow(camera, small);
        card.Stop();
        painter.Fill(null, copy, small);
    }

    static Vector2 SceneSize(Camera camera) => Vector2.Round(camera.PixelSize * GraphicsDevice.Current.SceneScale);

    void DrawLow(Camera camera, RenderTarget? target)
    {
        var view = ViewOf(camera) with { PixelSize = target?.Size ?? camera.PixelSize };
        list.Collect(camera, coarseOnGround: true);
        ground.Draw(list, view);
        showLast();
        if (target is null) RenderTarget.BindScreen();
        else target.Bind();
        Painter.Clear(camera.Background);

        // The panels over a picture that is kept may go before it does.
        if ((target is null || target == small) && painter.IsSoftwareRenderer && !IsStill) covers.Draw();
        DrawPlain(view);

        // The only effect of the low class is the worn tape, on which no edge is clean anyway.
        if (list.TakesEverything || SmoothsEdges && target is null) smoothing.Draw(list, ViewOf(camera));
    }

    void DrawPlain(in View view)
    {
        painter.Begin(view);
        DrawAll(list.First);
        if (painter.IsSoftwareRenderer) DrawInInstalments();
        else
        {
            DrawAll(list.Opaque);
            DrawAll(list.Blended);
        }
        DrawAll(list.Last);
    }

    // A software renderer works out vertices on this thread, and its other threads idle until they are told to fill pixels.
    // So the stadium, which has few vertices and many pixels, goes first, and is filled while the characters are worked out.
    void DrawInInstalments()
    {
        DrawRigid();
        foreach (var item in list.Blended)
            if (item.Material.Order <= Material.DecalOrder) item.Draw(painter);
        DrawCharacters();
        foreach (var item in list.Blended)
            if (item.Material.Order > Material.DecalOrder) item.Draw(painter);
    }

    void DrawRigid()
    {
        // Before it reads a picture that it has drawn itself, it waits for all pixels so far: best while there are none.
        foreach (var item in list.Opaque)
            if (item.ShowsRenderTarget && !item.IsSkinned) item.Draw(painter);
        foreach (var item in list.Opaque)
        {
            if (item.ShowsRenderTarget || item.IsSkinned) continue;
            item.Draw(painter);
            if (item.Material.Order == Material.GroundOrder) Gl.Flush();
        }
    }

    void DrawCharacters()
    {
        int handOverAt = 0;
        foreach (var item in list.Opaque)
        {
            if (!item.IsSkinned) continue;
            if (painter.Triangles >= handOverAt)
            {
                Gl.Flush();
                handOverAt = painter.Triangles + Instalment;
            }
            item.Draw(painter);
        }
    }

    void DrawHigh(Camera camera, int samples, RenderTarget? target)
    {
        var variant = samples > 0 ? Variant.High | Variant.Sampled : Variant.High;
        var view = ViewOf(camera) with { PixelSize = SceneSize(camera), Variant = variant };
        if (highRange?.Fits(view.PixelSize, samples) != true)
        {
            highRange?.Dispose();
            highRange = new(painter, (int)view.PixelSize.X, (int)view.PixelSize.Y, samples);
        }
        list.Collect(camera, coarseOnGround: false);
        ground.Draw(list, view);
        shadowMap ??= new(painter);
        view.ToShadowMap = shadowMap.Draw(list, camera, view.ToLight);
        highRange.Bind();
        Painter.Clear(camera.Background);
        painter.Begin(view);
        DrawAll(list.First);
        DrawAll(list.Opaque);
        DrawOutlines();
        DrawAll(list.Blended);
        DrawAll(list.Last);
        showLast();
        if (camera.KeepsDepths) highRange.ProvideDepths();
        highRange.Resolve();
        card.Stop();
        highRange.Develop(target);
    }

    void DrawAll(List<DrawList.Item> items)
    {
        foreach (var item in items) item.Draw(painter);
    }

    // An outline is the inside of a slightly larger copy.
    void DrawOutlines()
    {
        Gl.CullFace(Gl.Front);
        foreach (var item in list.Opaque)
            if (item.Renderer.Outlined) item.Draw(painter, outline);
        Gl.CullFace(Gl.Back);
    }
}
