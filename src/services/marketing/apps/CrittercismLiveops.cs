/// <summary>Settings for crash reports that the live configuration can change. Nothing reads them yet.</summary>
public class CrittercismLiveops : Component
{
    public bool disableCrittercism;
    public float queueFillPercentToStopSendingAnalyticsLogs = 0.3f;

    public static CrittercismLiveops? Inst { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Inst.Exists())
        {
            Log.Error("duplicated instance");
            Destroy(GameObject);
            return;
        }
        Inst = this;
        SceneManager.KeepAcrossLoads(GameObject);
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        GameObject.Name = nameof(CrittercismLiveops);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
        base.OnDestroyed();
    }
}
