namespace Blueline.Engine;

/// <summary>
/// Looks along its object's z axis. Viewport points run from 0 to 1 and screen points in pixels, both from the bottom left;
/// their z is the distance ahead in metres.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>A window narrower than this shows more above and below, not less at the sides.</summary>
    public const float NarrowestAspect = 1.5f;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60;
    public float Near = 0.3f, Far = 250;
    public bool Orthographic;

    /// <summary>Half the height of an orthographic view, in metres.</summary>
    public float OrthographicSize = 5;
    public int LayerMask = ~0;
    public Color Background = Color.Hex("#0B1330");

    /// <summary>Of the cameras that draw to the screen, the one with the highest priority is the main one.</summary>
    public int Priority;

    /// <summary>A <see cref="Texture.RenderTarget"/> to draw into, in place of the screen.</summary>
    public Texture? Target;

    /// <summary>A camera with a target then draws only in frames in which <see cref="RenderRequested"/> was set.</summary>
    public bool OnDemand;
    public bool RenderRequested;

    /// <summary>The shaders of its image effects may read "Depths", where the device has depth textures.</summary>
    public bool KeepsDepths;

    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in World.Running<Camera>())
                if (camera.Target is null && (main is null || camera.Priority >= main.Priority)) main = camera;
            return main;
        }
    }

    public Vector2 PixelSize => Target?.Size ?? World.Current.ScreenSize;
    public float Aspect => PixelSize.X / PixelSize.Y;
    public Matrix4x4 View => Matrix4x4.CreateTranslation(-Owner.Position)
        * Matrix4x4.CreateFromQuaternion(Owner.Rotation.Inverse());
    public Frustum Frustum => new(View * Projection);

    /// <summary>To depths from -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var scale = Vector2.One / HalfView;
            float depth = Far - Near;
            return Orthographic
                ? new(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    Vector2 HalfView => Orthographic ? Shaped(OrthographicSize) : HalfViewOf(FieldOfView);

    /// <summary>Half the width and height of what such a field of view shows one metre ahead.</summary>
    public Vector2 HalfViewOf(float fieldOfView) => Shaped(MathF.Tan(fieldOfView / 2 * Maths.DegreesToRadians));

    public bool Sees(in Bounds box) => Frustum.Touches(box);

    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = Owner.InverseTransformDirection(point - Owner.Position);
        if (!Orthographic && local.Z == 0) return new(0.5f, 0.5f, 0);
        return new(local.AsVector2() / (HalfView * (Orthographic ? 2 : 2 * local.Z)) + new Vector2(0.5f), local.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var across = (point.AsVector2() * 2 - Vector2.One) * HalfView * (Orthographic ? 1 : point.Z);
        return Owner.Position + Owner.TransformDirection(new(across, point.Z));
    }

    public Vector3 ViewportToScreen(Vector3 point) => point * new Vector3(PixelSize, 1);
    public Vector3 ScreenToViewport(Vector3 point) => point / new Vector3(PixelSize, 1);
    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));
    public Ray ScreenRay(Vector2 point) => ViewportRay(point / PixelSize);

    /// <summary>Starts on the near plane.</summary>
    public Ray ViewportRay(Vector2 point)
    {
        var start = ViewportToWorld(new(point, Near));
        return new(start, ViewportToWorld(new(point, Near + 10)) - start);
    }

    Vector2 Shaped(float halfHeight)
    {
        if (Target is null) halfHeight *= MathF.Max(1, NarrowestAspect / Aspect);
        return new(halfHeight * Aspect, halfHeight);
    }
}
