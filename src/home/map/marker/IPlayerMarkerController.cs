/// <summary>The mark of the player on every map: a picture or a character that hops from level to level.</summary>
public interface IPlayerMarkerController
{
    /// <summary>The latest view counts.</summary>
    void RegisterView(IPlayerMarkerView view);

    void RegisterCharacter(IPlayerMarkerCharacter character);

    void ChangeMarkerType(PlayerMarkerType playerMarkerType, string? characterId);

    void UnloadCharacter();

    /// <summary>Into any rectangle. Answers null while the marker is on its way already.</summary>
    CoroutineHandle? MoveMarker(RectTransform? targetRectTransform, bool needToWaitAfterMoving, bool alwaysShowAnimation,
        bool useOverrideSortingOrder, bool resetTypeToDefault);

    CoroutineHandle? MoveMarker(IMokuLevelNodeBase? levelNode, bool needToWaitAfterMoving, bool alwaysDropFromSky, bool alwaysShowAnimation,
        bool useOverrideSortingOrder, bool resetTypeToDefault);

    CoroutineHandle? Show(MokuLevelNode? levelNode, bool alwaysDropFromSky, bool resetTypeToDefault);

    CoroutineHandle? JumpInPlace(bool doNodeReact, bool waitAfterJump, bool resetTypeToDefault);

    void HideMarkers();

    bool IsMarkerJumping();

    void ExitToWorldMap();

    bool IsCharacterLoaded();

    IMokuLevelNodeBase? CurrentLevelNode { get; }

    IPlayerMarkerCharacter? CurrentCharacter { get; }
}
