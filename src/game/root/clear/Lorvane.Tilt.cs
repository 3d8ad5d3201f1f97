/// <summary>The table answers to the tilt of the device, and forgets a tilt that lasts.</summary>
public partial class Lorvane
{
    private Vector3 lightlySmoothedAcceleration;
    private Vector3 heavilySmoothedAcceleration;

    public bool ShouldDisableAccelerometer() =>
        LorvaneOnboardingConfig.ShouldDisableAccelerometer() || screenTrackingController?.LastScreenCategory != "level";

    /// <summary>As if the device were held at half a right angle.</summary>
    public static Vector3 GetInputAcceleration() => Quaternion.Euler(45, 0, 0) * Input.Acceleration;

    /// <summary>The rates carry each other's names.</summary>
    public Vector3 UpdateAndGetSmoothAutoRevertingAcceleration()
    {
        var tilt = GetInputAcceleration();
        heavilySmoothedAcceleration = Ease.Towards(heavilySmoothedAcceleration, tilt, lightlySmoothedAccelerationRate);
        lightlySmoothedAcceleration = Ease.Towards(lightlySmoothedAcceleration, tilt, heavilySmoothedAccelerationRate);
        return lightlySmoothedAcceleration - heavilySmoothedAcceleration;
    }

    public static void ParallaxRotate(Transform rotor, Vector3 tilt, Quaternion defaultRotation) =>
        rotor.LocalRotation = defaultRotation * Quaternion.Euler(1.5f * tilt.y, -1.5f * tilt.x, 0);

    public static float GetZCoordOfCardClosestToCamera(PlayfieldData level) =>
        level.cardData.Aggregate(float.MaxValue, static (nearest, slot) => MathF.Min(nearest, slot.cardPos.z));

    public static float GetZCoordOfCardFarthestFromCamera(PlayfieldData level) =>
        level.cardData.Aggregate(float.MinValue, static (farthest, slot) => MathF.Max(farthest, slot.cardPos.z));

    public void SetupWildUI()
    {
        if (LorvaneWildUI.Inst is { } wild && wild.Exists())
            wildUICamAngleDiffBeforeUpdate = wild.camAngleDiffBeforeUpdate;
    }

    /// <summary>How strongly this layout tilts: deep ones more, far ones less.</summary>
    private void CacheCurrentLevelParallaxSettings(PlayfieldData level)
    {
        var (near, far) = (GetZCoordOfCardClosestToCamera(level), GetZCoordOfCardFarthestFromCamera(level));
        accelerationCardsCurrentLevelAngleFactor =
            MathUtil.Clamp01((far - near) * accelerationCardRangeFactor) / Math.Clamp(near, 1, 2.5f);
    }
}
