/*
 * Passes a finger's moves and its end to the registered elements and keeps track of who owns the
 * touch. Register fills the list and may name an owner. With each Move the first element that
 * answers true owns the touch, and an owner that answers false loses it. End asks them a last time
 * and leaves the owner as it is.
 */
namespace Jorn.V1_0;

/// <summary>One finger, from its touch until it is lifted, and the elements that care for it.</summary>
public class euTouchProcess
{
    public int fingerId;
    public Touch touch;

    /// <summary>All positions are pixels.</summary>
    public Vector3 currentPostion;
    public Vector3 lastPosition;
    public Vector3 startPosition;

    /// <summary>The finger is no longer reported.</summary>
    public bool missing;
    public readonly List<euBase> handlers = [];

    /// <summary>Who owns the touch at present.</summary>
    public euBase? currentHandler;

    public bool IsHandling(euBase element) => currentHandler == element;

    public void Register(euBase element, bool isFirstToHandle)
    {
        if (isFirstToHandle)
        {
            if (currentHandler.Exists())
                Log.Error("??????????");
            currentHandler = element;
        }
        handlers.Add(element);
    }

    public void Move(Vector3 screenPos)
    {
        // Set before the handlers run, as euView measures from it how far the finger has gone;
        // lastPosition still holds the previous place until they are done.
        currentPostion = screenPos;
        var isFirst = true;
        foreach (var handler in OwnerFirst())
        {
            var keeps = handler.HandleTouchMove(this, handler.GetLocalTouchPosition(screenPos), isFirst);
            if (isFirst && keeps)
                (currentHandler, isFirst) = (handler, false);
            else if (IsHandling(handler))
                currentHandler = null;
        }
        lastPosition = screenPos;
    }

    public void End(Vector3 screenPos, bool cancel)
    {
        var isFirst = true;
        foreach (var handler in OwnerFirst())
            isFirst &= !handler.HandleTouchEnd(this, handler.GetLocalTouchPosition(screenPos), cancel, isFirst);
        lastPosition = screenPos;
    }

    private euBase[] OwnerFirst()
    {
        // A copy, so handlers may register others during the walk.
        var owner = currentHandler;
        return [.. handlers.Where(handler => handler == owner).Take(1).Concat(handlers.Where(handler => handler != owner)).Where(static handler => handler.Exists())];
    }
}
