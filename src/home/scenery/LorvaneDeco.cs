/// <summary>Loads the scenery of a level.</summary>
[NotBuilt]
public partial class LorvaneDeco : Component
{
    /// <summary>The next load holds the frame; the caller sets it just before.</summary>
    [NotStored]
    public bool requestSyncLoad;

    private string loadedDecoSceneName = "";

    public static LorvaneDeco? Inst { get; protected set; }

    public bool IsDecoOn => false;

    public string GetLoadedDecoScene() => loadedDecoSceneName;

    public CoroutineHandle? LoadDecoScene(string sceneName, bool show) => null;

    public void ShowDeco()
    {
    }

    public void HideDeco(bool evenIfLoading)
    {
    }

    public void FindDecoAll()
    {
    }

    public void FirstTimeStart()
    {
    }
}
