namespace ZazovaZido;

/// <summary>Lets a finger or the mouse drag a puck over the ice, and throw it by letting go.</summary>
public sealed class PuckTouch : Component
{
    const float DragHeight = 0.2f, HighestThrow = 10;

    static readonly Plane Ice = new(Vector3.UnitY, 0);

    Body body = null!;
    int? finger;
    Vector2 screenPoint;
    bool _touching;
    Vector3 _dragStartPosition;
    float _dragTime;

    protected override void Created() => body = Owner.Get<Body>()!;

    /// <summary>The first finger drags; others are ignored until it is gone.</summary>
    protected override void Step()
    {
        foreach (var record in Input.Pointers)
        {
            if (record.Phase == PointerPhase.Down) finger ??= record.Finger;
            if (record.Finger != finger) continue;
            screenPoint = record.Position;
            if (record.Phase is PointerPhase.Up or PointerPhase.Cancel or PointerPhase.Invalid) finger = null;
        }
    }

    protected override void PhysicsStep()
    {
        if (finger is not null) Drag();
        else if (_touching) LetGo();
    }

    void Drag()
    {
        if (Camera.Main?.ScreenRay(screenPoint) is not { } ray || !ray.Meets(Ice, out float distance)) return;
        Owner.Position = ray.At(distance) with { Y = DragHeight };
        if (_touching)
        {
            // Gravity would add up while he holds it still.
            body.Velocity = Vector3.Zero;
            _dragTime += Time.PhysicsDelta;
            return;
        }
        _touching = true;
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        _dragStartPosition = Owner.Position;
        _dragTime = 0;
    }

    void LetGo()
    {
        _touching = false;
        _dragTime += Time.PhysicsDelta;
        var way = Owner.Position - _dragStartPosition;
        body.Velocity = (way / _dragTime) with { Y = Rng.Cosmetic.Range(0f, HighestThrow) };
    }
}
