using TollmarkTouch;

namespace TollmarkGameControls;

/// <summary>Follows one finger from down to up and measures its path, in scaled units and milliseconds.</summary>
public sealed class TouchSwipe
{
    public const int kMaxNumberPointsInSwipe = 100;
    public const float kSwipeMinMoveDistance = 10, kHoldScreenDetectMinTime = 1 / 15f;

    /// <summary>A finger that has gone less far counts as still.</summary>
    const float StationaryDistance = 5;

    readonly record struct SwipePoint(long Time, Vector2 ScreenPosition, Vector2 ScaledPosition);

    readonly List<SwipePoint> points = new(kMaxNumberPointsInSwipe);
    readonly SwipeLine trail = new();
    Camera? camera = Camera.Main;
    Plane projectionPlane;
    bool inUse, completed, consumed, swipesAllowed;
    int touchID, autoConsumeCountdown;
    float totalLength, firstPointTime, lastPointTime;

    public TouchSwipe(SceneObject parent, Material? lineMaterial)
    {
        if (lineMaterial is not null) trail.SharedMaterial = lineMaterial;
        parent.Add(Building.New("SwipeLine", trail));
        ResetSwipe();
    }

    public bool IsUsingTouch(in TouchUpdate touch) => inUse && touch.PointerID == touchID;
    public bool HasBeenConsumed() => !CanBeConsumed();
    public bool CanBeConsumed() => inUse && !consumed;
    public bool HasEnded() => inUse && completed;

    /// <summary>The finger rests where it came down.</summary>
    public bool IsHeldTouch() =>
        CanBeConsumed() && !completed && points.Count == 1 && Time.Now - firstPointTime > kHoldScreenDetectMinTime;

    public float GetCurrentScaledLength() => totalLength;
    public Vector2 GetScreenStartPosition() => points is [var first, ..] ? first.ScreenPosition : Vector2.Zero;
    public Vector2 GetScreenEndPosition() => points is [.., var last] ? last.ScreenPosition : Vector2.Zero;
    public Vector2 GetScreenDirectionVector() => Way.Normalized();

    /// <summary>Degrees on the screen: 0 is up, 90 right, -90 left.</summary>
    public float GetAngle() => (float)double.RadiansToDegrees(Math.Atan2(Way.X, Way.Y));

    Vector2 Way => GetScreenEndPosition() - GetScreenStartPosition();

    /// <summary>Over the second half of the path, so that a slow start doesn't count.</summary>
    public float GetScaledSpeed()
    {
        if (points.Count < 2) return 0;
        double duration = points[^1].Time - GetSwipePointTimeAtNormalisedDistance(0.5f, out var middle);
        return Vector2.Distance(middle, points[^1].ScaledPosition) / (duration == 0 ? float.Epsilon : (float)duration);
    }

    /// <summary>When and where the finger had gone a share of its path.</summary>
    public double GetSwipePointTimeAtNormalisedDistance(float share, out Vector2 position)
    {
        float goal = share * totalLength, gone = 0;
        for (int i = 1; i < points.Count && share is >= 0 and <= 1; i++)
        {
            var from = points[i - 1];
            var to = points[i];
            float length = GetLengthBetweenScaledPoints(i - 1, i);
            if (length > 0 && gone + length >= goal)
            {
                float between = (goal - gone) / length;
                position = Vector2.Lerp(from.ScaledPosition, to.ScaledPosition, between);
                return from.Time + (double)between * (to.Time - from.Time);
            }
            gone += length;
        }
        var first = points.Count > 0 ? points[0] : default;
        position = first.ScaledPosition;
        return first.Time;
    }

    /// <summary>The point at which the finger set off: never the last, so that there is a way from it.</summary>
    public int GetStartSwipePointIgnoringStationary()
    {
        for (int i = 1; i < points.Count; i++)
            if (GetLengthBetweenScaledPoints(0, i) >= StationaryDistance) return Math.Min(i, points.Count - 2);
        return 0;
    }

    public float GetLengthBetweenScaledPoints(int p1Index, int p2Index) =>
        Vector2.Distance(points[p1Index].ScaledPosition, points[p2Index].ScaledPosition);

    public void SetActiveCamera(Camera active) => camera = active;
    public void SetSwipeProjectionPlane(Vector3 point, Vector3 normal) =>
        projectionPlane = new(normal, -Vector3.Dot(normal, point));

    public Vector3 ProjectScreenToWorld(Vector2 screenPosition) =>
        camera?.ScreenRay(screenPosition) is { } ray && ray.Meets(projectionPlane, out float distance)
            ? ray.At(distance)
            : Vector3.Zero;

    public void ResetSwipe()
    {
        inUse = false;
        completed = false;
        consumed = false;
        swipesAllowed = true;
        touchID = -1;
        autoConsumeCountdown = 2;
        totalLength = 0;
        points.Clear();
    }

    public void ConsumeSwipe(bool forceReset)
    {
        if (completed || forceReset) ResetSwipe();
        else consumed = true;
    }

    /// <summary>Says whether this tracker takes the finger.</summary>
    public bool ProcessTouchNewSwipe(in TouchUpdate touch, bool swipesAllowed)
    {
        if (inUse || touch.Phase != TouchManager.kTouchDown) return false;
        inUse = true;
        touchID = touch.PointerID;
        this.swipesAllowed = swipesAllowed;
        firstPointTime = lastPointTime = Time.Now;
        trail.Begin();
        trail.Add(camera, touch.Position);
        Record(touch);
        return true;
    }

    /// <summary>
    /// Says whether the touch belongs to this swipe; a finished one has no claim on the next finger of the same number.
    /// </summary>
    public bool ProcessTouch(in TouchUpdate touch)
    {
        if (!IsUsingTouch(touch) || completed) return false;
        if (touch.Phase == TouchManager.kTouchMove) Move(touch);
        else if (touch.Ends) End(touch);
        else return false;
        return true;
    }

    /// <summary>A finished swipe that no gesture wants is given one more routing.</summary>
    public void UpdateSwipe()
    {
        if (HasEnded() && !consumed)
        {
            autoConsumeCountdown--;
            if (autoConsumeCountdown <= 0) ResetSwipe();
        }
        trail.Fade(Time.Now - firstPointTime, Time.Now - lastPointTime, !inUse || completed);
    }

    /// <summary>In whole pixels, and the same in scaled units.</summary>
    public static Vector2 TransformToSwipePosition(float x, float y) => new(MathF.Floor(x), MathF.Floor(y));
    public static Vector2 TransformToScaledSwipePosition(float x, float y) =>
        GameControls.ToScaledUnits(TransformToSwipePosition(x, y));

    bool HasRoomFor(in TouchUpdate touch) =>
        points.Count < kMaxNumberPointsInSwipe
        && new Rect(0, 0, World.Current.ScreenSize.X, World.Current.ScreenSize.Y).Contains(touch.Position);

    void Move(in TouchUpdate touch)
    {
        lastPointTime = Time.Now;
        float pixels = Vector2.Distance(TransformToSwipePosition(touch.X, touch.Y), points[^1].ScreenPosition);
        bool inDeadZone = points.Count == 1 && GameControls.ToScaledUnits(new(pixels, 0)).X < kSwipeMinMoveDistance;
        if (!swipesAllowed || inDeadZone) return;
        if (pixels == 0) points[^1] = points[^1] with { Time = touch.Time };
        else if (HasRoomFor(touch))
        {
            Record(touch);
            trail.Add(camera, touch.Position);
        }
    }

    void End(in TouchUpdate touch)
    {
        if (HasRoomFor(touch)) Record(touch);
        completed = true;
        if (consumed) ResetSwipe();
    }

    void Record(in TouchUpdate touch)
    {
        points.Add(new(touch.Time,
            TransformToSwipePosition(touch.X, touch.Y), TransformToScaledSwipePosition(touch.X, touch.Y)));
        if (points.Count > 1) totalLength += GetLengthBetweenScaledPoints(points.Count - 2, points.Count - 1);
    }
}
