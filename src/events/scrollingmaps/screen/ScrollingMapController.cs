using System.Collections;

namespace GenericScrollableBackground;

/// <summary>What a map needs of the game around it.</summary>
public sealed record MapSurroundings(IUpdateMgrService UpdateMgr, IUiFullScreenManager FullScreens, IHardwareEventUtils BackButton,
    IPlayerMarkerController Marker, IGameStateMachine GameStateMachine, ILorvaneApp App, IGameModeManager GameModes)
{
    public static MapSurroundings Find(IServiceDiscovery services) => new(services.GetRequiredService<IUpdateMgrService>(),
        services.GetRequiredService<IUiFullScreenManager>(), services.GetRequiredService<IHardwareEventUtils>(),
        services.GetRequiredService<IPlayerMarkerController>(), services.GetRequiredService<IGameStateMachine>(),
        services.GetRequiredService<ILorvaneApp>(), services.GetRequiredService<IGameModeManager>());
}

/// <summary>Moves the marker on a map that scrolls, and leads from its nodes into their levels.</summary>
public abstract class ScrollingMapController<TView>(MapSurroundings surroundings, IStripSource source)
    : FullScreenViewController<TView>(surroundings.FullScreens, surroundings.BackButton) where TView : ScrollingMapView
{
    private const float PreGameTime = 0.5f;

    private readonly BackButtonGuard enteringGuard = new(surroundings.BackButton, "EnterLevelFromMap");
    private CoroutineHandle? enteringLevel;

    /// <summary>Where the marker was last sent to.</summary>
    protected IStripNode? CurrentMarkerNode { get; private set; }

    protected MapSurroundings Game => surroundings;

    protected CoroutineHandle? EnteringLevel => enteringLevel;

    public bool IsEnteringLevel => enteringLevel is { IsDone: false };

    protected abstract GameStateMachine.State MapState { get; }

    protected abstract string GameModeKey { get; }

    /// <summary>The marker keeps the event's own look.</summary>
    protected abstract bool ResetsMarkerType { get; }

    protected abstract TrackAndLevel? GetTrackAndLevel(int levelIndex);

    protected abstract void StartRide();

    public CoroutineHandle? MovePlayerMarker(IStripNode node, bool dropFromSky, bool useJumpAnimation)
    {
        if (useJumpAnimation)
        {
            _view!.PlayerMarkerJumped();
            _view.scrollingListView!.CenterOnTarget(node.GetRectTransform());
        }
        CurrentMarkerNode = node;
        return Game.Marker.MoveMarker(node, true, dropFromSky, useJumpAnimation, true, ResetsMarkerType);
    }

    protected override void ViewRegistered() => _view!.ViewInited += BuildStrip;

    protected override void ViewDestroyed()
    {
        _view!.ViewInited -= BuildStrip;
        enteringGuard.Release();
    }

    /// <summary>Further clicks join the first one.</summary>
    protected CoroutineHandle? EnterLevel(IStripNode node, bool forceJumpAnimation)
    {
        _view!.LevelLoaded();
        if (IsEnteringLevel)
            return enteringLevel;
        enteringGuard.Pause();
        return enteringLevel = Game.UpdateMgr.StartCoroutine(DoEnterLevel(node, forceJumpAnimation || node.LevelIndex != CurrentMarkerNode?.LevelIndex));
    }

    /// <summary>Something else than a game may wait on a node.</summary>
    protected virtual IEnumerator DoEnter(TrackAndLevel level, IStripNode node)
    {
        Game.GameModes.EnableGameMode(GameModeKey);
        Game.App.SetLevelToBeLoaded(level.trackId, level.level, true, false, node.LevelIndex, false, "");
        yield return PreGameTime;
    }

    private void BuildStrip() => _view!.scrollingListView!.Init(_view, source);

    private IEnumerator DoEnterLevel(IStripNode node, bool useJumpAnimation)
    {
        yield return new RunAfterCurrentCoroutine(_ => enteringGuard.Resume());
        yield return InputBlocker.Hold();
        if (Game.GameStateMachine.GetState() != MapState || GetTrackAndLevel(node.LevelIndex) is not { } level)
            yield break;
        Game.App.SetLevelToBeLoaded(level.trackId, level.level, false, true, node.LevelIndex, false, "");
        StartRide();
        var moving = MovePlayerMarker(node, false, useJumpAnimation);
        while (moving is { IsDone: false })
            yield return null;
        // Another screen may have been on its way already.
        if (Game.GameStateMachine.GetState() == MapState)
            yield return DoEnter(level, node);
    }
}
