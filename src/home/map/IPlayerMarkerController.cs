/// <summary>The mark of the player on the map: a picture or a character.</summary>
[GameService]
public interface IPlayerMarkerController
{
    void ChangeMarkerType(PlayerMarkerType playerMarkerType, string? characterId);

    void UnloadCharacter();

    /// <summary>
    /// Goes to a bare RectTransform and so has no alwaysDropFromSky, which the overload for a level
    /// node offers. The handle may be null, and a caller that waits for the move must allow for
    /// that.
    /// </summary>
    CoroutineHandle? MoveMarker(RectTransform targetRectTransform, bool needToWaitAfterMoving, bool alwaysShowAnimation,
        bool useOverrideSortingOrder, bool resetTypeToDefault);

    CoroutineHandle? MoveMarker(IMokuLevelNodeBase levelNode, bool needToWaitAfterMoving, bool alwaysDropFromSky, bool alwaysShowAnimation,
        bool useOverrideSortingOrder, bool resetTypeToDefault);

    /// <summary>
    /// Needs the concrete MokuLevelNode, while MoveMarker takes any IMokuLevelNodeBase.
    /// </summary>
    CoroutineHandle? Show(MokuLevelNode levelNode, bool alwaysDropFromSky, bool resetTypeToDefault);

    CoroutineHandle? JumpInPlace(bool doNodeReact, bool waitAfterJump, bool resetTypeToDefault);

    void HideMarkers();

    bool IsMarkerJumping();

    void ExitToWorldMap();

    bool IsCharacterLoaded();

    /// <summary>
    /// May be null, as CurrentCharacter may: test it before use.
    /// </summary>
    IMokuLevelNodeBase? CurrentLevelNode { get; }

    IPlayerMarkerCharacter? CurrentCharacter { get; }
}

public interface IPlayerMarkerCharacter
{
    GameObject CharacterGO { get; }

    void PlayRandomIdleOrDanceAnim();

    void PlayAnim(string anim);

    void PlayJumpAnim(Vector2 startPos, float jumpTime, bool ignoreJumpTime, bool jumpInPlace);
}
