using System.Collections;

namespace Engine;

/// <summary>An object that falls, and stands on the colliders below it. Nothing pushes it from the side.</summary>
public sealed class Rigidbody : Component
{
    private const float Gravity = 9.81f;

    /// <summary>It climbs what is no higher.</summary>
    private const float Step = 0.3f;

    public float Mass = 1;
    public Vector3 Velocity;

    /// <summary>Moved by others only.</summary>
    public bool IsKinematic;

    protected internal override void OnEnabled() => StartRoutine(Fall());

    private IEnumerator Fall()
    {
        while (true)
        {
            yield return new WaitForFixedStep();
            if (!IsKinematic)
                Move(Clock.FixedStep);
        }
    }

    private void Move(float seconds)
    {
        Velocity += Vector3.down * (Gravity * seconds);
        var way = Velocity * seconds;
        if (Velocity.y < 0 && GetComponentInChildren<Collider>() is { } shape && GroundBelow(shape, Step - way.y) is { } ground)
            (way.y, Velocity.y) = (ground, 0);
        Transform.Position += way;
    }

    /// <summary>How far it has to go to stand, downwards below 0; null if nothing is near enough.</summary>
    private float? GroundBelow(Collider shape, float reach)
    {
        var bounds = shape.Bounds;
        var ray = new Ray(new Vector3(bounds.Center.x, bounds.Min.y + Step, bounds.Center.z), Vector3.down);
        foreach (var hit in Colliders.RaycastAll(ray))
            if (!hit.Collider.IsTrigger && !hit.Collider.Transform.IsChildOf(Transform))
                return hit.Distance <= reach ? Step - hit.Distance : null;
        return null;
    }
}
