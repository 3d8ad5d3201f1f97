/*
 * Moves the marker to a node or rectangle and plays the jump that brings it there. The public
 * methods check that a view exists and no jump is running, put the marker into its new parent and
 * start a coroutine. That waits for a character still loading, carries the marker along an arc to
 * its rest place, then lands it and tells the current node. The coroutine's handle is stored in
 * _markerJumpRoutine, which is what refuses a second move meanwhile. Since the view can vanish
 * with its scene between two frames, the coroutines check for it again.
 */
using System.Collections;

/// <summary>The marker's way from level to level: along an arc, or from the sky where it comes from nowhere.</summary>
public partial class PlayerMarkerController
{
    private const float PLAYER_MARKER_CHARACTER_LOAD_TIME_OUT = 10;

    /// <summary>Tells how to move where a look doesn't.</summary>
    private static readonly IPlayerMarkerAnimData Fallback = new PlayerMarkerAnimData
    {
        minDistance = 5, maxDistance = 10, minJumpTime = 1, maxJumpTime = 2,
        jumpHeight = 10, jumpFinishWaitTime = 1, initialJumpHeight = 0.3f,
    };

    /// <summary>
    /// Read anew at each use, as the look can change. A character that hasn't loaded yet has no
    /// data, so the fallback serves.
    /// </summary>
    private IPlayerMarkerAnimData AnimData => (_currentMarkerType == PlayerMarkerType.Character
        ? CurrentCharacter?.AnimData
        : _view?.PortraitController?.AnimData).OrNull() ?? Fallback;

    /// <summary>
    /// Only for use after HasView has succeeded.
    /// </summary>
    private Vector2 RestPlace => _view!.DefaultPos;

    public CoroutineHandle? MoveMarker(RectTransform? targetRectTransform, bool needToWaitAfterMoving, bool alwaysShowAnimation,
        bool useOverrideSortingOrder, bool resetTypeToDefault)
    {
        if (!CanMove(targetRectTransform.Exists(), nameof(targetRectTransform)))
            return null;
        if (resetTypeToDefault)
            ChangeMarkerType(PlayerMarkerType.Portrait, null);
        _view!.SetRectTransform(targetRectTransform!);
        // The current level node stays as it was, so that node is the one told of the landing.
        return Start(alwaysShowAnimation, needToWaitAfterMoving, useOverrideSortingOrder);
    }

    public CoroutineHandle? MoveMarker(IMokuLevelNodeBase? levelNode, bool needToWaitAfterMoving, bool alwaysDropFromSky,
        bool alwaysShowAnimation, bool useOverrideSortingOrder, bool resetTypeToDefault)
    {
        if (!CanMove(levelNode.Exists(), nameof(levelNode)))
            return null;
        // Comes before the drop height is read below, because that depends on the look.
        if (resetTypeToDefault)
            ChangeMarkerType(PlayerMarkerType.Portrait, null);
        // The parent is changed first, so that the position set below counts within the new node.
        _view!.SetRectTransform(levelNode!.GetRectTransform());
        var withAnimation = alwaysShowAnimation;
        // Without a former node there is nowhere to jump from, so the marker starts straight above
        // its rest place: at a height of 500 and a rest place of (0, 0) it starts at (0, 500).
        if (alwaysDropFromSky || CurrentLevelNode is not { } old)
        {
            _view.RectTransform.AnchoredPosition = RestPlace + new Vector2(0, AnimData.InitialJumpHeight);
            withAnimation = true;
        }
        else if (old.LevelNum != levelNode.LevelNum)
        {
            // Only a node that is really left reacts. The same level again gives no jump unless
            // the caller insists.
            old.OnMokuJumpFromMe();
            withAnimation = true;
        }
        // Set after the comparison with the old node, but before Start, which looks at the current
        // node for the treasure; the landing reports to it as well.
        _curLevelNode = levelNode;
        return Start(withAnimation, needToWaitAfterMoving, useOverrideSortingOrder);
    }

    public CoroutineHandle? Show(MokuLevelNode? levelNode, bool alwaysDropFromSky, bool resetTypeToDefault)
    {
        if (!levelNode.Exists())
        {
            HideMarkers();
            _logger.ErrorLog("PlayerMarkerController.MoveMarker() - level node is null");
            return null;
        }
        if (resetTypeToDefault)
            ChangeMarkerType(PlayerMarkerType.Portrait, null);
        // The handle covers the whole showing, as DoShow waits for the move it starts.
        return _updateMgr.StartSequence(DoShow(levelNode, alwaysDropFromSky));
    }

    public CoroutineHandle? JumpInPlace(bool doNodeReact, bool waitAfterJump, bool resetTypeToDefault)
    {
        if (IsMarkerJumping() || !HasView(nameof(JumpInPlace)))
            return null;
        if (resetTypeToDefault)
            ChangeMarkerType(PlayerMarkerType.Portrait, null);
        if (CurrentLevelNode is { } node)
        {
            // Puts the marker back under its node, in case it was moved into another rectangle
            // since.
            _view!.SetRectTransform(node.GetRectTransform());
            if (doNodeReact)
                node.OnMokuJumpFromMe();
        }
        return _markerJumpRoutine = _updateMgr.StartSequence(DoJumpInPlace(waitAfterJump));
    }

    private bool CanMove(bool hasTarget, string target)
    {
        if (IsMarkerJumping() || !HasView(nameof(MoveMarker)))
            return false;
        if (!hasTarget)
            _logger.ErrorLog($"{ClassName}.{nameof(MoveMarker)}() - {target} is null");
        return hasTarget;
    }

    private CoroutineHandle Start(bool withAnimation, bool waitAfterMoving, bool useOverrideSortingOrder)
    {
        // Only a level node that belongs to an island can hold the treasure; with any other target
        // the portrait gets its usual place.
        if (_currentMarkerType == PlayerMarkerType.Portrait)
            _view!.SetPortraitMarkerRectTransform(CurrentLevelNode is MokuLevelNode { IslandCtrl: { } island } node
                && _zuvsTreasure.IsZuvOnNode(new TrackAndLevel(island.trackID, node.LevelNum)));
        _view!.UpdateCanvasSortingOrder(useOverrideSortingOrder);
        // Waiting for the character and the pause after landing belong to this routine, so the
        // marker counts as jumping during them too.
        return _markerJumpRoutine = _updateMgr.StartSequence(DoMoveMarker(withAnimation, waitAfterMoving));
    }

    private IEnumerator DoShow(MokuLevelNode node, bool alwaysDropFromSky)
    {
        // The marker pauses after landing only if the level's unlock animation has been played; an
        // unknown island counts as not played.
        var island = _islandManager.GetIIslandInfoThroughLevelNum(node.IslandCtrl?.trackID ?? 0, node.LevelNum, true);
        var moving = MoveMarker(node, island?.IsLevelUnlockAnimationPlayed(node.LevelNum) ?? false, alwaysDropFromSky, false, false, true);
        // A refused move gives null, which ends the waiting at once.
        while (moving is { IsDone: false })
            yield return null;
    }

    private IEnumerator DoMoveMarker(bool withJumpAnimation, bool needToWaitAfterJump)
    {
        if (!HasView(nameof(DoMoveMarker)))
            yield break;
        if (_currentMarkerType == PlayerMarkerType.Character)
            yield return WaitForCharacterToLoadBeforeMove();
        else
            _view!.SetPortraitPlayerPic();
        if (withJumpAnimation)
        {
            yield return DoJumpMarker(false);
            yield return DoJumpLanded(needToWaitAfterJump);
            yield break;
        }
        // Without a jump the marker is put in its place directly, and the node isn't told of a
        // landing.
        _view!.ResetRectTransform(false, false, true, true);
        CurrentCharacter?.PlayRandomIdleOrDanceAnim();
    }

    private IEnumerator DoJumpInPlace(bool waitAfterJump)
    {
        yield return DoJumpMarker(true);
        yield return DoJumpLanded(waitAfterJump);
    }

    /// <summary>The marker moves on even if its character never comes.</summary>
    private IEnumerator WaitForCharacterToLoadBeforeMove()
    {
        // Ends as soon as OnCharacterLoaded sets the flag. When the limit is passed, the jump
        // follows without a character.
        for (var waited = 0f; !_isCharacterLoaded;)
        {
            waited += MathF.Min(Clock.RealDelta, Clock.MaxDelta);
            if (waited > PLAYER_MARKER_CHARACTER_LOAD_TIME_OUT)
                yield break;
            yield return 0.1f;
        }
    }

    private IEnumerator DoJumpMarker(bool jumpInPlace)
    {
        if (!HasView(nameof(DoJumpMarker)))
            yield break;
        // Only the scale is reset. The position must stay, since it is the start of the arc.
        _view!.ResetRectTransform(false, false, false, true);
        var (data, start) = (AnimData, _view.RectTransform.AnchoredPosition);
        // The limits are squared distances, which spares a root. With the fallback, a start at (3,
        // 4) gives 25, beyond the limit of 10, so the jump takes the full 2 seconds.
        var seconds = MathUtil.RescaleClamped(start.sqrMagnitude, data.MinDistance, data.MaxDistance, data.MinJumpTime, data.MaxJumpTime);
        // Starts the first clip at once, without regard to the share; the calls in the loop then
        // bring the later phases.
        if (_isCharacterLoaded)
            CurrentCharacter?.PlayJumpAnim(start, 0, true, false);
        for (var share = 0f; share < 1; share += Clock.Delta / seconds)
        {
            if (!_view.Exists())
                yield break;
            // The sine is 0 at both ends and 1 halfway, so at a share of 0.5 the marker is the
            // full jump height above the straight way.
            _view.RectTransform.AnchoredPosition =
                Vector2.Lerp(start, RestPlace, share) + new Vector2(0, data.JumpHeight * MathF.Sin(MathF.PI * share));
            if (_currentMarkerType == PlayerMarkerType.Character)
                CurrentCharacter?.PlayJumpAnim(start, share, false, jumpInPlace);
            else
                _view.PortraitController?.PlayPortraitMarkerJumpAnim(share);
            yield return null;
        }
    }

    private IEnumerator DoJumpLanded(bool needToWaitAfterJump)
    {
        if (!HasView(nameof(DoJumpLanded)))
            yield break;
        _view!.ResetRectTransform(false, true, false, true);
        _view.PlayJumpLandSFX();
        // The pause comes before the idle animation and the node's reaction, so both are held back
        // by it.
        if (needToWaitAfterJump)
            yield return AnimData.JumpFinishWaitTime;
        if (_currentMarkerType == PlayerMarkerType.Character)
            CurrentCharacter?.PlayRandomIdleOrDanceAnim();
        CurrentLevelNode?.OnMokuJumpOnMe();
    }
}
