/// <summary>The marker's object. It hangs below the node that it stands on, and goes home when it leaves a map.</summary>
public class PlayerMarkerView : Component, IPlayerMarkerView
{
    /// <summary>
    /// Local z of the portrait on ordinary nodes; SetPortraitMarkerRectTransform uses 0 on a
    /// treasure node instead.
    /// </summary>
    private const float PortraitDepth = -0.2f;

    public PlayerMarkerType markerType;
    public Vector3 defaultScaling = Vector3.one;
    public Vector3 defaultPos;
    public Canvas? canvas;
    public int sortingOrderOverride;

    /// <summary>The portrait's look as a whole.</summary>
    public GameObject? portraitMarkerWaypointGO;
    public LevelMarkerPortrait? portraitMarker;
    public PlayerMarkerPortraitController? portraitController;
    public PlayerMarkerCharacterSpawner? characterSpawner;

    /// <summary>
    /// Read from the canvas and the transform in OnCreated; the resets below go back to these two
    /// values.
    /// </summary>
    private int _defaultSortingOrder;
    private Transform? _defaultParent;
    private IPlayerMarkerController? _controller;

    public IPlayerMarkerCharacterSpawner? CharacterSpawner => characterSpawner.OrNull();

    public IPlayerMarkerPortraitController? PortraitController => portraitController.OrNull();

    public Vector3 DefaultPos => defaultPos;

    public RectTransform RectTransform => GameObject.RectTransform;

    /// <summary>
    /// Only stores the type. What is visible changes through TogglePortraitMarker and
    /// TryToggleCharacterMarker.
    /// </summary>
    public void SetPlayerMarkerType(PlayerMarkerType type) => markerType = type;

    public void TogglePortraitMarker(bool visibility) => portraitMarkerWaypointGO.OrNull()?.SetActive(visibility);

    /// <summary>
    /// Returns false when there is no spawner, so the caller can tell that nothing was toggled.
    /// </summary>
    public bool TryToggleCharacterMarker(bool visibility)
    {
        if (!characterSpawner.Exists())
            return false;
        characterSpawner.GameObject.SetActive(visibility);
        return true;
    }

    public void SetPortraitMarkerRectTransform(bool isNodeAZuvTreasureNode) =>
        portraitMarkerWaypointGO.OrNull()?.Transform.SetLocalPositionZ(isNodeAZuvTreasureNode ? 0 : PortraitDepth);

    public void SetPortraitPlayerPic() => portraitMarker.OrNull()?.SetPlayerPicIdIfNotAlready();

    /// <summary>
    /// Sets no position or scale of its own; ResetRectTransform does that.
    /// </summary>
    public void SetRectTransform(RectTransform target)
    {
        Transform.SetParent(target);
        Transform.LocalRotation = Quaternion.identity;
    }

    public void ResetRectTransform(bool resetParent, bool resetAnchor, bool resetAnchor3D, bool resetScale)
    {
        // The parent goes first, because the position and scale set below are relative to it.
        if (resetParent)
            Transform.SetParent(_defaultParent);
        // Either anchor flag restores x and y, but z needs resetAnchor3D. With defaultPos (10, 20,
        // 5), resetAnchor alone gives x 10 and y 20 and sets no z, while resetAnchor3D also sets z
        // to 5.
        if (resetAnchor || resetAnchor3D)
            RectTransform.AnchoredPosition = defaultPos;
        if (resetAnchor3D)
            Transform.SetLocalPositionZ(defaultPos.z);
        if (resetScale)
            Transform.LocalScale = defaultScaling;
    }

    public void ForceUpdateCanvases()
    {
    }

    public void UpdateCanvasSortingOrder(bool overrideSortingOrder)
    {
        // Without the override the canvas returns to the order it had at creation, not to the one
        // it had just before the last call.
        if (canvas.Exists())
            canvas.SortingOrder = overrideSortingOrder ? sortingOrderOverride : _defaultSortingOrder;
    }

    public void PlayJumpLandSFX() => Services.Of<IJukeboxWrapper>().PlaySFX("SFX_jump_land", 1);

    protected override void OnCreated()
    {
        _defaultParent = Transform.Parent;
        _defaultSortingOrder = canvas.OrNull()?.SortingOrder ?? 0;
        _controller ??= Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        // Registration comes last, so the controller receives a view whose home parent and sorting
        // order are already recorded.
        _controller.RegisterView(this);
    }
}
