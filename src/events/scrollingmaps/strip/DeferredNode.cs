namespace GenericScrollableBackground;

/// <summary>Stands for a node of a long strip until somebody asks what only the node itself can tell.</summary>
public abstract class DeferredNode<TNode>(LevelNodeData slot, LevelNodeType type, int levelIndex) : IDeferredStripNode where TNode : MapLevelNode
{
    private readonly LevelNodeData slot = slot.levelNodeType == type ? slot : throw new ArgumentException(
        $"{type} expected but got {slot.levelNodeType}.", nameof(slot));

    private TNode? actual;

    public int LevelIndex => levelIndex;

    public int LevelNum => levelIndex + 1;

    public int LevelNumForFacebookScore => -1;

    public string LevelNumAsString => $"{LevelNum}";

    protected TNode Actual
    {
        get
        {
            Show();
            return actual!;
        }
    }

    public void Show()
    {
        if (actual.Exists())
            return;
        actual = EngineObject.Instantiate(slot.prefab!, slot.levelNodeLocator!).GetComponent<TNode>()!;
        Prepare(actual);
        actual.InitLevelInfo(levelIndex);
        actual.Refresh();
    }

    public void Hide()
    {
        if (actual.Exists())
            EngineObject.Destroy(actual.GameObject);
        actual = null;
    }

    public RectTransform GetRectTransform() => Actual.GetRectTransform();

    public bool IsInProgress() => Actual.IsInProgress();

    public bool IsClickAllowed() => Actual.IsClickAllowed();

    public CoroutineHandle? OnClick() => Actual.OnClick();

    public void OnMokuJumpFromMe() => Actual.OnMokuJumpFromMe();

    public void OnMokuJumpOnMe() => Actual.OnMokuJumpOnMe();

    public void Refresh() => Actual.Refresh();

    public CoroutineHandle? PlayUnlockAnimation() => Actual.PlayUnlockAnimation();

    public void DisableAnimator()
    {
    }

    /// <summary>Gives the new node what it works with.</summary>
    protected abstract void Prepare(TNode node);
}
