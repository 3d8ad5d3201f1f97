/*
 * Builds and keeps the tree that layout, touches and rendering walk through. InitializeRecursively
 * goes from the top down: it finds the children, runs the element's own Initialize and Layout,
 * repeats this for the children and finishes with AfterChildInitialized. The arrays it fills are a
 * snapshot, so objects added later are unknown until it runs again. RecursivelyReInitializeLayout
 * and EnableRendering work on that snapshot.
 */
using System.Collections;

namespace Jorn.V1_0;

/// <summary>
/// An element of the older interface, which is drawn as meshes before a camera. The nearest elements below it are its children, whatever
/// plain objects lie between.
/// </summary>
public abstract partial class euBase : Dispatcher
{
    public euClickBehavior clickBehavior;

    /// <summary>Keeps a touch that has moved on.</summary>
    public bool stickyButton = true;

    /// <summary>Hides it as soon as the texts are there.</summary>
    public bool disableRenderingAfterInit;

    [NotStored]
    public euBase? parent;

    [NotStored]
    public euBase[] children = [];

    /// <summary>Those children that are views, the nearest to the camera first.</summary>
    [NotStored]
    public euView[] childViews = [];

    /// <summary>Itself and all below it.</summary>
    [NotStored]
    public euBase[] allChildren = [];

    [NotStored]
    public MeshRenderer[] meshRenderers = [];

    /// <summary>In pixels of the screen.</summary>
    [NotStored]
    public float width;

    [NotStored]
    public float height;

    [NotStored]
    public float distanceFromCamera;

    [NotStored]
    public Anim2d? anim2d;

    [NotStored]
    public bool isRenderingEnabled = true;

    private euCanvas? _canvas;

    public Transform root => Transform;

    /// <summary>
    /// Asks the element found above for its canvas, which climbs on until a euCanvas returns
    /// itself. The answer is cached; without a canvas above it is null and the search is repeated
    /// next time.
    /// </summary>
    public virtual euCanvas? canvas => _canvas.OrNull()
        ?? (_canvas = SceneHelper.SearchUpwardsFor<euBase>(Transform.Parent)?.canvas);

    /// <summary>Finds the elements below it anew and lays them out.</summary>
    public void InitializeRecursively(euBase? parentView, bool forEditor, euCanvas? canvas)
    {
        if (canvas.Exists())
            _canvas = canvas;
        var found = new List<euBase>();
        CollectChildren(Transform, found);
        children = [.. found];
        // In the editor, views that are already listed stay as they are.
        if (!forEditor || childViews.Length == 0)
            childViews = [.. found.OfType<euView>()];
        allChildren = GetComponentsInChildren<euBase>(true);
        anim2d = GetComponent<Anim2d>();
        // A view takes the nearest view above it as its parent and then stands in for it below;
        // other elements hand the parent view through unchanged.
        if (this is euView view)
            (view.parentView, parentView) = (parentView, view);
        // The element comes before its children, since they may measure themselves against it.
        Initialize(forEditor);
        Layout(forEditor);
        foreach (var child in children)
            child.InitializeRecursively(parentView, forEditor, canvas);
        Array.Sort(childViews, static (a, b) => a.distanceFromCamera.CompareTo(b.distanceFromCamera));
        AfterChildInitialized(forEditor);
        // Gathered last, because elements below may add their renderers while they initialize, as
        // euLabel does.
        meshRenderers = GetComponentsInChildren<MeshRenderer>(true);
    }

    public void RecursivelyReInitializeLayout()
    {
        Layout(false);
        foreach (var child in children)
            child.OrNull()?.RecursivelyReInitializeLayout();
    }

    public void EnableRendering(bool enable)
    {
        // The flag reaches the whole subtree, but the active state changes on this object alone.
        foreach (var element in allChildren)
            element.OrNull()?.isRenderingEnabled = enable;
        if (GameObject.ActiveSelf != enable)
            GameObject.SetActive(enable);
    }

    public void EnableRendering(Dispatcher sender) => EnableRendering(true);

    public void DisableRendering(Dispatcher sender) => EnableRendering(false);

    public void MakeClickable(Dispatcher sender) => clickBehavior = euClickBehavior.Clickable;

    public void MakeClickableInverted(Dispatcher sender) => clickBehavior = euClickBehavior.ClickableInverted;

    public void MakeClickIgnored(Dispatcher sender) => clickBehavior = euClickBehavior.Ignore;

    public void MakeClickPassThrough(Dispatcher sender) => clickBehavior = euClickBehavior.PassThrough;

    protected virtual void Initialize(bool forEditor)
    {
    }

    protected virtual void Layout(bool forEditor)
    {
    }

    protected virtual void AfterChildInitialized(bool forEditor)
    {
    }

    protected virtual bool NeedToUpdateLocator() => false;

    protected override void OnFirstStep()
    {
        if (!disableRenderingAfterInit)
            return;
        // Cleared so that hiding happens once.
        disableRenderingAfterInit = false;
        // The flags drop at once, while the object stays active until the sequence has seen the
        // texts ready.
        foreach (var element in allChildren)
            element.isRenderingEnabled = false;
        UpdateMgr.Inst.StartSequence(DoDisableRenderingAfterInit());
    }

    private IEnumerator DoDisableRenderingAfterInit()
    {
        while (!Text.Inst.isReady)
            yield return null;
        yield return null;
        // The element may have been destroyed during the wait.
        if (this.Exists())
            EnableRendering(false);
    }

    /// <summary>
    /// Descends through plain objects and stops at those with elements. With A over a plain object
    /// over B over C, A gets B, while C is left for B to find.
    /// </summary>
    private void CollectChildren(Transform below, List<euBase> found)
    {
        foreach (var child in below.Children)
        {
            var elements = child.GetComponents<euBase>();
            foreach (var element in elements)
                element.parent = this;
            found.AddRange(elements);
            if (elements.Length == 0)
                CollectChildren(child, found);
        }
    }
}
