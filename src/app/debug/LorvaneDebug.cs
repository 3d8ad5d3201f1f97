[NotBuilt]
public partial class LorvaneDebug : Dispatcher
{
    public static LorvaneDebug? Inst { get; protected set; }

    public void ShowDebugMenuButton(Dispatcher? sender)
    {
    }

    public void HideDebugMenuButton(Dispatcher? sender)
    {
    }
}
