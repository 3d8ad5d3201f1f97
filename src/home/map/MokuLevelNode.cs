/// <summary>
/// Describes a level on the map in three layers. IMokuLevelNodeBase is what the marker and the
/// panel work with. MokuLevelNodeBase is the shared component: it gives the optional steps a
/// default that does nothing, and leaves number, state, click and jumps to its subclasses.
/// MokuLevelNode fills those in. A null CoroutineHandle means that there is nothing to wait for.
/// </summary>
public interface IMokuLevelNodeBase
{
    int LevelNum { get; }

    int LevelNumForFacebookScore { get; }

    string LevelNumAsString { get; }

    RectTransform GetRectTransform();

    void DisableAnimator();

    bool IsInProgress();

    CoroutineHandle? OnClick();

    void OnMokuJumpFromMe();

    void OnMokuJumpOnMe();

    void Refresh();

    CoroutineHandle? PlayUnlockAnimation();
}

/// <summary>What every level on a map has in common.</summary>
[NotBuilt]
public abstract partial class MokuLevelNodeBase : Component, IMokuLevelNodeBase
{
    public GameObject? HighlightObj;
    public GameObject? ZuvHighlightObj;
    public GameObject? ftueFingerManager;

    public abstract int LevelNum { get; }

    public abstract int LevelNumForFacebookScore { get; }

    /// <summary>
    /// Built from LevelNum on each call, so a subclass overrides only the number.
    /// </summary>
    public string LevelNumAsString => LevelNum.ToString();

    /// <summary>
    /// The cast throws if the node's Transform is not a RectTransform.
    /// </summary>
    public virtual RectTransform GetRectTransform() => (RectTransform)Transform;

    public virtual void DisableAnimator()
    {
    }

    public abstract bool IsInProgress();

    /// <summary>
    /// Not part of IMokuLevelNodeBase, so code that holds only the interface cannot ask this.
    /// </summary>
    public abstract bool IsUnlocked();

    public abstract CoroutineHandle? OnClick();

    public abstract void OnMokuJumpFromMe();

    public abstract void OnMokuJumpOnMe();

    public virtual void Refresh()
    {
    }

    public virtual CoroutineHandle? PlayUnlockAnimation() => null;
}

[NotBuilt]
public partial class MokuLevelNode : MokuLevelNodeBase
{
    public override int LevelNum => 0;

    public override int LevelNumForFacebookScore => 0;

    public IslandController? IslandCtrl => null;

    public override bool IsInProgress() => false;

    public override bool IsUnlocked() => false;

    public override CoroutineHandle? OnClick() => null;

    public override void OnMokuJumpFromMe()
    {
    }

    public override void OnMokuJumpOnMe()
    {
    }
}
