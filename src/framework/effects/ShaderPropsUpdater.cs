namespace Jorn.V1_1;

/// <summary>Tells all materials the time and the shape of the screen.</summary>
public class ShaderPropsUpdater : Component
{
    private const float durationShort = 1;
    private const float durationLong = 960;
    private const float VirtualHeight = 512;

    private Vector4 time;
    private (int Width, int Height, float Near, float Far) published;

    protected override void OnStep()
    {
        UpdateWrappedTime();
        UpdateCustomScreenParams();
    }

    private void UpdateWrappedTime()
    {
        time = new Vector4(
            MathUtil.Wrap0N(time.x + RealTime.DeltaTime, durationShort), MathUtil.Wrap0N(time.y + RealTime.DeltaTime, durationLong),
            MathUtil.Wrap0N(time.z + Clock.Delta, durationShort), MathUtil.Wrap0N(time.w + Clock.Delta, durationLong));
        Material.SetForAll("_WrappedTime", time);
    }

    private void UpdateCustomScreenParams()
    {
        var camera = SceneHelper.GetMainCamera();
        var now = (DeviceInfo.ScreenWidth, DeviceInfo.ScreenHeight, camera?.NearPlane ?? 0.001f, camera?.FarPlane ?? 9999);
        if (now == published)
            return;
        published = now;
        var (width, height, near, far) = now;
        var scale = VirtualHeight / height;
        Material.SetForAll("_CustomScreenParams", new Vector4(1 / (scale * width), 1 / (scale * height), width / (float)height, 2 * far / (far / near + 1)));
    }
}
