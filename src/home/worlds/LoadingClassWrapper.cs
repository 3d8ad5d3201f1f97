/// <summary>The clouds for those who are handed what they use.</summary>
public class LoadingClassWrapper : ILoadingClouds
{
    /// <summary>
    /// Without clouds, reading gives false and logs an error through Clouds().
    /// </summary>
    public bool IsAnimating => Clouds()?.IsAnimating ?? false;

    public bool IsCloudClosing => Clouds()?.IsCloudClosing ?? false;

    public bool IsWaiting
    {
        get => Clouds()?.IsWaiting ?? false;
        // Setting bypasses Clouds(), so without clouds it does nothing and logs nothing.
        set => LoadingClouds.Inst.OrNull()?.IsWaiting = value;
    }

    public void StartLoading(bool wait, CoroutineHandle? waitForCoro, bool reveruvTransition) =>
        LoadingClouds.Inst.OrNull()?.StartLoading(wait, waitForCoro, reveruvTransition);

    /// <summary>
    /// OrNull makes a destroyed instance a real null, on which the callers' ?. depends.
    /// </summary>
    private static LoadingClouds? Clouds()
    {
        if (!LoadingClouds.Inst.Exists())
            HOKU.Error("LoadingClassWrapper accessing too early!", HOKU.Topic.MISC);
        return LoadingClouds.Inst.OrNull();
    }
}
