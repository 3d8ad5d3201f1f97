/*
 * Carries a touch down the tree of elements. CanRespondToTouch merely asks, while
 * HandleTouchStartRecursively delivers the touch and registers its takers with the euTouchProcess.
 * Both let Candidates pick the direct children that the touch hits, and go down into them before
 * the element itself gets its turn. Subclasses opt in by overriding GetInputDistance,
 * CanHandleTouch and the Handle methods, whose defaults refuse.
 */
namespace Jorn.V1_0;

/// <summary>A touch reaches the frontmost and deepest elements first; who takes it first owns it, the others may follow it.</summary>
public abstract partial class euBase
{
    private const float SameDistance = 0.0001f;

    private bool IsClickable => clickBehavior is euClickBehavior.Clickable or euClickBehavior.ClickableInverted;

    /// <summary>A pixel in the element's own space.</summary>
    public Vector3 GetLocalTouchPosition(Vector3 screenPos)
    {
        if (canvas?.cam is not { } camera)
            return Vector3.zero;
        // The pixel is cast to the depth of the element's own position, so the result lies on the
        // plane through it that faces the camera.
        var depth = camera.WorldToViewport(Transform.Position).z;
        return Transform.InverseTransformPoint(camera.ScreenToWorld(new Vector3(screenPos.x, screenPos.y, depth)));
    }

    /// <summary>Whether anything here would take a touch.</summary>
    public bool CanRespondToTouch(Vector3 screenPos, Vector3 localTouch)
    {
        if (clickBehavior == euClickBehavior.Ignore)
            return false;
        foreach (var node in Candidates(screenPos))
            if (node.IsAlive && node.target.CanRespondToTouch(screenPos, node.localTouch))
                return true;
        return IsClickable && CanHandleTouch(localTouch);
    }

    /// <summary>
    /// The whole walk shares isFirstToHandle: it stays true until an element accepts, so that one
    /// is registered with true and later ones with false.
    /// </summary>
    public void HandleTouchStartRecursively(euTouchProcess process, Vector3 screenPos, Vector3 localTouch, ref bool isFirstToHandle)
    {
        if (clickBehavior == euClickBehavior.Ignore)
            return;
        var candidates = Candidates(screenPos);
        // CompareTo reads what FindSorting stores, so this must run before the sort.
        foreach (var node in candidates)
            node.FindSorting();
        candidates.Sort();
        // IsAlive is asked right before the call, because a handler that ran earlier in the loop
        // may have destroyed or hidden this one.
        foreach (var node in candidates)
            if (node.IsAlive)
                node.target.HandleTouchStartRecursively(process, screenPos, node.localTouch, ref isFirstToHandle);
        if (!IsClickable || !HandleTouchStart(process, localTouch, isFirstToHandle))
            return;
        process.Register(this, isFirstToHandle);
        isFirstToHandle = false;
    }

    /// <summary>How near the middle a touch is; nothing and less is beside the element.</summary>
    protected virtual float GetInputDistance(Vector3 localTouch) => -1;

    protected virtual bool CanHandleTouch(Vector3 localTouch) => false;

    /// <returns>Whether the element cares for the touch.</returns>
    protected internal virtual bool HandleTouchStart(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle) => false;

    /// <inheritdoc cref="HandleTouchStart"/>
    protected internal virtual bool HandleTouchMove(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle) => false;

    /// <inheritdoc cref="HandleTouchStart"/>
    protected internal virtual bool HandleTouchEnd(euTouchProcess process, Vector3 localTouch, bool cancel, bool isFirstToHandle) => false;

    private List<Node> Candidates(Vector3 screenPos)
    {
        var nodes = new List<Node>();
        // A distance of 0 or less drops the child together with everything below it.
        foreach (var child in children)
            if (child.Exists() && child.GetLocalTouchPosition(screenPos) is var local && child.GetInputDistance(local) is > 0 and var dist)
                nodes.Add(new Node(child, local, dist, nodes.Count));
        return nodes;
    }

    /// <summary>An element that a touch may be meant for.</summary>
    private sealed class Node(euBase target, Vector3 localTouch, float dist, int place) : IComparable<Node>
    {
        public readonly euBase target = target;
        public readonly Vector3 localTouch = localTouch;
        private int sortLayerValue = int.MinValue;
        private int sortOrderInLayer;

        public bool IsAlive => target.Exists() && target.GameObject.ActiveInHierarchy;

        public void FindSorting()
        {
            var drawnBy = target.GetComponentInChildren<Renderer>(true) ?? target.GetComponentInParent<Renderer>(true);
            if (drawnBy != null)
                (sortLayerValue, sortOrderInLayer) = (SortingLayers.ValueOf(drawnBy.SortingLayer), drawnBy.SortingOrder);
        }

        /// <summary>
        /// A negative result puts this node first: of layers 2 and 5, the 5 wins, as 2.CompareTo(5)
        /// is negative. After that the higher order wins, then the greater distance, then the
        /// earlier child. The last step is needed because List.Sort doesn't keep the order of
        /// equals.
        /// </summary>
        public int CompareTo(Node? other)
        {
            var order = other!.sortLayerValue.CompareTo(sortLayerValue);
            if (order == 0)
                order = other.sortOrderInLayer.CompareTo(sortOrderInLayer);
            if (order == 0 && !MathUtil.NearEqual(dist, other.Distance, SameDistance))
                order = other.Distance.CompareTo(dist);
            return order != 0 ? order : place.CompareTo(other.Place);
        }

        /// <summary>
        /// Constructor parameters can't be read from another instance, so CompareTo needs this
        /// property and the next.
        /// </summary>
        private float Distance => dist;

        private int Place => place;
    }
}
