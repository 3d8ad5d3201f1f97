/// <summary>Reveruv's plane, which waits on the last island of a world.</summary>
[NotBuilt]
public partial class ReveruvOnIsland : Component
{
    public RectTransform? reveruvNode;

    public void PlayReveruvTakeOffAnim()
    {
    }
}

/// <summary>The plane that crosses the clouds.</summary>
[NotBuilt]
public partial class ReveruvTransitionView : Component
{
    public static ReveruvTransitionView? Inst { get; protected set; }

    public void CloseView()
    {
    }
}

[NotBuilt]
public partial class ReveruvTransitionSpawner : Component
{
    public CoroutineHandle? ShowReveruvTransitionView() => null;
}
