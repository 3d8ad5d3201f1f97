/// <summary>Passes on that the application was paused or resumed.</summary>
public class SystemPause : Component
{
    private static SystemPause? sInst;

    /// <summary>Given true for a pause.</summary>
    public Action<bool>? onPause;

    public static SystemPause Inst => sInst.OrNull() ?? new GameObject("SystemPause(Clone)").AddComponent<SystemPause>();

    public static bool InstExists => sInst.Exists();

    protected override void OnCreated() => sInst = this;

    protected override void OnAppPause(bool paused) => onPause?.Invoke(paused);

    protected override void OnDestroyed()
    {
        if (sInst == this)
            sInst = null;
    }
}
