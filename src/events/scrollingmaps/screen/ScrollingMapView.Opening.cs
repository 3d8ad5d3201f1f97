using System.Collections;

namespace GenericScrollableBackground;

/// <summary>The steps of opening.</summary>
public abstract partial class ScrollingMapView
{
    protected abstract CoroutineHandle? MovePlayerMarker(IStripNode node, bool dropFromSky, bool useJumpAnimation);

    protected static IEnumerator DoWaitFor(CoroutineHandle? handle)
    {
        while (handle is { IsDone: false })
            yield return null;
    }

    /// <summary>Lets the clouds part, if they are closed.</summary>
    protected static IEnumerator DoOpenLoadingClouds()
    {
        if (LoadingClouds.Inst is not { IsWaiting: true } clouds || !clouds.Exists())
            yield break;
        clouds.IsWaiting = false;
        while (clouds.Exists() && clouds.IsAnimating)
            yield return null;
    }

    protected IEnumerator DoDropPlayerMarkerFromSky()
    {
        if (PlayerMarkerInitialNode is not { } node)
            yield break;
        if (!HasPlayerMarkerFallenFromSky)
        {
            movingPlayerMarker = MovePlayerMarker(node, true, false);
            yield return DoWaitFor(movingPlayerMarker);
            HasPlayerMarkerFallenFromSky = true;
        }
        else if (Services.Of<IPlayerMarkerController>().CurrentLevelNode != node)
        {
            // The level on which it stood has been won meanwhile.
            movingPlayerMarker = MovePlayerMarker(node, false, true);
            yield return DoWaitFor(movingPlayerMarker);
        }
        node.OnMokuJumpOnMe();
    }

    protected IEnumerator DoMovePlayerMarkerToTarget()
    {
        if (PlayerMarkerTargetNode is not { } target || target.LevelIndex == PlayerMarkerInitialNode?.LevelIndex)
            yield break;
        movingPlayerMarker = MovePlayerMarker(target, false, true);
        yield return DoWaitFor(movingPlayerMarker);
    }

    /// <summary>Pays what waits on a node, and ends when the player has seen it: as soon as it shows, or once it is gone again.</summary>
    protected static IEnumerator DoPay(Action<Action, Action> claim, bool yieldUntilShow, bool yieldUntilHide)
    {
        var (isShown, isHidden) = (false, false);
        claim(() => isShown = true, () => isHidden = true);
        while (yieldUntilShow && !isShown && !isHidden || yieldUntilHide && !isHidden)
            yield return null;
    }
}
