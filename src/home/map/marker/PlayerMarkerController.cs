/// <summary>The look of the marker and its place; see <see cref="IPlayerMarkerController"/>.</summary>
public partial class PlayerMarkerController(
    IZuvsTreasure zuvsTreasure, IIslandManager islandManager, IUpdateMgrService updateMgr, ICustomLogger logger) : IPlayerMarkerController
{
    private const string ClassName = "PlayerMarkerController";

    private readonly IZuvsTreasure _zuvsTreasure = zuvsTreasure;
    private readonly IIslandManager _islandManager = islandManager;
    private readonly IUpdateMgrService _updateMgr = updateMgr;
    private readonly ICustomLogger _logger = logger;
    /// <summary>
    /// Can be a destroyed object once its scene is gone, so it is tested with Exists and not just
    /// for null.
    /// </summary>
    private IPlayerMarkerView? _view;
    private IMokuLevelNodeBase? _curLevelNode;
    /// <summary>
    /// The latest move or jump; it stays here when done, and its IsDone tells whether another may
    /// start.
    /// </summary>
    private CoroutineHandle? _markerJumpRoutine;
    private PlayerMarkerType _currentMarkerType = PlayerMarkerType.Portrait;
    private IPlayerMarkerCharacter? _playerMarkerCharacter;
    private bool _isCharacterLoaded;

    /// <summary>
    /// A destroyed node reads as null, so the next move treats the marker as coming from nowhere.
    /// </summary>
    public IMokuLevelNodeBase? CurrentLevelNode => _curLevelNode.OrNull();

    public IPlayerMarkerCharacter? CurrentCharacter => _playerMarkerCharacter.OrNull();

    public void RegisterView(IPlayerMarkerView view) => _view = view;

    public void RegisterCharacter(IPlayerMarkerCharacter character)
    {
        // A character can arrive twice, by registering itself and by the load callback; the second
        // time needs no work.
        if (CurrentCharacter != character)
            OnCharacterLoaded(character);
    }

    /// <summary>
    /// Portrait takes effect at once. For a character the portrait stays visible until
    /// OnCharacterLoaded hides it. An empty id or a view without a place for characters leads back
    /// here through UsePortrait; that call takes the portrait branch, so it goes no deeper.
    /// </summary>
    public void ChangeMarkerType(PlayerMarkerType playerMarkerType, string? characterId)
    {
        if (!HasView(nameof(ChangeMarkerType)))
            return;
        _currentMarkerType = playerMarkerType;
        _view!.SetPlayerMarkerType(playerMarkerType);
        if (playerMarkerType == PlayerMarkerType.Portrait)
        {
            (_playerMarkerCharacter, _isCharacterLoaded) = (null, false);
            // The reference is dropped before this, so nothing here still uses the character while
            // it is unloaded.
            _view.CharacterSpawner?.UnloadCharacter();
            _view.TryToggleCharacterMarker(false);
            _view.SetPortraitPlayerPic();
            _view.TogglePortraitMarker(true);
        }
        else if (string.IsNullOrEmpty(characterId))
            UsePortrait("Trying to load character but characterId is null");
        else if (!_view.TryToggleCharacterMarker(true))
            UsePortrait("Tried to toggle character marker but character marker spawner gameobject is null");
        else
            _view.CharacterSpawner!.LoadAndShowCharacter(characterId, OnCharacterLoaded);
    }

    public void UnloadCharacter()
    {
        // Does nothing while a character is still loading, because the flag is set only on its
        // arrival.
        if (!_view.Exists() || _view.CharacterSpawner is not { } spawner || !_isCharacterLoaded)
            return;
        spawner.UnloadCharacter();
        // The type stays Character, so a later move waits for a character again.
        _isCharacterLoaded = false;
    }

    public void HideMarkers()
    {
        if (!_view.Exists())
            return;
        _view.TogglePortraitMarker(false);
        _view.TryToggleCharacterMarker(false);
    }

    /// <summary>
    /// False before the first move, when there is no routine yet.
    /// </summary>
    public bool IsMarkerJumping() => _markerJumpRoutine is { IsDone: false };

    public void ExitToWorldMap()
    {
        if (!HasView(nameof(ExitToWorldMap)))
            return;
        // Changing the type shows the portrait, so the hiding has to come last.
        ChangeMarkerType(PlayerMarkerType.Portrait, null);
        _view!.ResetRectTransform(true, false, true, false);
        // With no current node, the next move to a level drops from the sky.
        _curLevelNode = null;
        HideMarkers();
    }

    public bool IsCharacterLoaded() => _isCharacterLoaded;

    private void UsePortrait(string reason)
    {
        _logger.WarnLog($"{ClassName}.{nameof(ChangeMarkerType)}() - {reason}");
        ChangeMarkerType(PlayerMarkerType.Portrait, null);
    }

    private void OnCharacterLoaded(IPlayerMarkerCharacter character)
    {
        if (!HasView(nameof(OnCharacterLoaded)))
            return;
        // Releases a move that waits in WaitForCharacterToLoadBeforeMove.
        _isCharacterLoaded = true;
        // Only now does the portrait give way, so the marker isn't empty during loading.
        _view!.TogglePortraitMarker(false);
        _playerMarkerCharacter = character;
    }

    /// <summary>The view lives and dies with its scene.</summary>
    private bool HasView(string operation)
    {
        if (_view.Exists())
            return true;
        _logger.ErrorLog($"{ClassName}.{operation}() - view is null");
        return false;
    }
}
