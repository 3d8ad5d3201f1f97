/// <summary>Where new touches are handed out.</summary>
[NotBuilt]
public partial class InputMgr : Component
{
    private static InputMgr? cInst;

    public ChainOfCommand onTouchBegin = new();

    public static InputMgr Inst => cInst.Exists() ? cInst! : cInst = new GameObject("InputMgr").AddComponent<InputMgr>();

    public static bool InstEnabled => cInst.Exists();

    /// <summary>Hands over the touches that are already in progress.</summary>
    public void KickInSubscriber(Action<TouchRef> callback)
    {
    }
}
