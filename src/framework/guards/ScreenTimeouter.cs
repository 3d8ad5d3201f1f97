/// <summary>Keeps the screen awake until the player has done nothing for some minutes.</summary>
public class ScreenTimeouter : Component
{
    private const int NeverSleep = -1;
    private const int SystemSetting = -2;

    private static ScreenTimeouter? _inst;

    public int iOSTimeout = 5;

    /// <summary>In minutes.</summary>
    public int AndroidExtraTime = 3;

    private DateTime startTime;

    public int GetTime() => AndroidExtraTime;

    protected override void OnCreated()
    {
        if (_inst.Exists())
        {
            SceneHelper.DestroyComponent_AndGoIfAlone(this);
            return;
        }
        _inst = this;
        SceneHelper.Immortalize(GameObject);
    }

    protected override void OnFirstStep()
    {
        startTime = DateTime.Now;
        Device.SleepTimeout = NeverSleep;
    }

    protected override void OnStep()
    {
        if (Input.AnyHeld)
        {
            startTime = DateTime.Now;
            Device.SleepTimeout = NeverSleep;
        }
        else if (Device.SleepTimeout == NeverSleep && DateTime.Now - startTime >= TimeSpan.FromMinutes(GetTime()))
            Device.SleepTimeout = SystemSetting;
    }

    protected override void OnDestroyed()
    {
        if (_inst == this)
            _inst = null;
    }
}
