/// <summary>The marker's object in the scene, which travels from one level's node to the next.</summary>
public interface IPlayerMarkerView
{
    void SetPlayerMarkerType(PlayerMarkerType type);

    void TogglePortraitMarker(bool visibility);

    /// <summary>False without a place for characters.</summary>
    bool TryToggleCharacterMarker(bool visibility);

    void SetPortraitMarkerRectTransform(bool isNodeAZuvTreasureNode);

    void SetPortraitPlayerPic();

    IPlayerMarkerCharacterSpawner? CharacterSpawner { get; }

    IPlayerMarkerPortraitController? PortraitController { get; }

    /// <summary>Where it rests within a node.</summary>
    Vector3 DefaultPos { get; }

    RectTransform RectTransform { get; }

    void SetRectTransform(RectTransform target);

    void ResetRectTransform(bool resetParent, bool resetAnchor, bool resetAnchor3D, bool resetScale);

    void ForceUpdateCanvases();

    void UpdateCanvasSortingOrder(bool overrideSortingOrder);

    void PlayJumpLandSFX();
}

public interface IPlayerMarkerCharacterSpawner
{
    void LoadAndShowCharacter(string characterId, Action<IPlayerMarkerCharacter>? onLoadedCallback);

    void UnloadCharacter();
}

public interface IPlayerMarkerCharacter
{
    GameObject CharacterGO { get; }

    IPlayerMarkerAnimData? AnimData { get; }

    void PlayRandomIdleOrDanceAnim();

    void PlayAnim(string? anim);

    void PlayJumpAnim(Vector2 startPos, float jumpTime, bool ignoreJumpTime, bool jumpInPlace);
}

public interface IPlayerMarkerPortraitController
{
    IPlayerMarkerAnimData? AnimData { get; }

    /// <param name="jumpTime">The part of the jump that is over.</param>
    void PlayPortraitMarkerJumpAnim(float jumpTime);
}

/// <summary>How one look of the marker moves.</summary>
public interface IPlayerMarkerAnimData
{
    string[] IdleAnims { get; }

    string[] DanceAnims { get; }

    string JumpStartAnimName { get; }

    string JumpMidLeftAnimName { get; }

    string JumpMidRightAnimName { get; }

    string JumpEndAnimName { get; }

    float JumpHeight { get; }

    float MinJumpTime { get; }

    float MaxJumpTime { get; }

    float MinDistance { get; }

    float MaxDistance { get; }

    float JumpFinishWaitTime { get; }

    float InitialJumpHeight { get; }

    float JumpStartEndPercentage { get; }

    float JumpMidEndPercentage { get; }
}
