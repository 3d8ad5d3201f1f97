using System.Collections;

/// <summary>One glowing blob, which flies in an arc and then waits, out of sight, for the next time.</summary>
public class BlueJuiceFX : Component
{
    public Interpolator interpolator = new(1, Interpolator.SlopeType.Linear, Interpolator.SlopeType.Slow, 0);

    /// <summary>How far half of the way lies off the straight line.</summary>
    public Vector3 peakDisplacement;

    /// <summary>Nearer to the camera it shrinks, so that it looks the same all the way.</summary>
    public float fullSizeDistance = 12.5f;

    [NotStored]
    public Vector3 targetOffset;

    [NotStored]
    public Transform? target;

    private Vector3 origPos;
    private Vector3 lastPos;

    public void Activate()
    {
        GameObject.SetActive(true);
        origPos = lastPos = Transform.Position;
        interpolator.t = 0;
        interpolator.Init();
        foreach (var particles in GetComponentsInChildren<ParticleSystem>(true))
            particles.Clear();
        StopAllRoutines();
        StartRoutine(Fly());
    }

    /// <summary>Where the target goes, the flight follows; without one it ends where it would have.</summary>
    public void UpdatePosition()
    {
        var end = target.Exists() ? target.Position + targetOffset : lastPos;
        lastPos = interpolator.Advance(Clock.Delta, origPos, end);
        Transform.Position = lastPos + peakDisplacement * MathF.Sin(interpolator.t * MathF.PI);
        if (Camera.Main is { } camera)
            Transform.LocalScale = Vector3.one * (camera.DistanceTo(Transform.Position) / fullSizeDistance);
    }

    private IEnumerator Fly()
    {
        while (!interpolator.AtEnd)
        {
            UpdatePosition();
            yield return null;
        }
        GameObject.SetActive(false);
    }
}
