using System.Collections;

/// <summary>How the island goes, for good or under another screen.</summary>
public partial class IslandController
{
    public CoroutineHandle? CSHide()
    {
        Hide();
        return null;
    }

    public void Hide()
    {
        showCo?.Stop();
        flowing = null;
        if (!this.Exists())
            return;
        ClubPerkTributeIslandUIController.Inst.OrNull()?.HideAll();
        islandPanel.OrNull()?.GameObject.SetActive(false);
        HideBackButton();
        Enter(IslandControllerState.HIDE, OnHide);
        UnregisterBackButton();
    }

    /// <summary>Leaves the island and lets its template go.</summary>
    public CoroutineHandle? ExitToWorldMap(bool withAnimation)
    {
        showCo?.Stop();
        flowing = null;
        showMokuCo?.Stop();
        if (CurrentController == this)
            CurrentController = null;
        HideBackButton();
        islandPanel.OrNull()?.GetComponent<BetterGraphicRaycaster>()?.Enabled = false;
        if (LeaderboardV2HUDUIController.IsShowing)
            LeaderboardV2HUDUIController.Inst.OrNull()?.Hide();
        return UpdateMgr.Inst.StartSequence(GameObject, DoExitToWorldMap(withAnimation), runWhileInactive: true);
    }

    public void Refresh()
    {
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        if (IslandBackButtonController.Inst is { CanShow: true } button && button.Exists())
            button.TryShow();
        islandPanel.OrNull()?.Refresh(null);
    }

    CoroutineHandle? IFullScreenObject.Show(string? previousScreenKey, object? showCfgForScreenUnderneath)
    {
        CameraExtensionTool.HideOrShowMaps(true);
        UpdateIndicators();
        if (showCfgForScreenUnderneath is ShowConfig || !IsShowing())
            return ContextSwitch.PresentBaseUI<IslandController>(null, showCfgForScreenUnderneath as ShowConfig);
        SetGameState(GameStateMachine.State.Island);
        // It came between a tapped level and the screen before it, which has gone meanwhile.
        if (State == IslandControllerState.ENTERING_GAME && enterPregameCo is not { IsDone: false } && LorvanePreGame.Inst.OrNull()?.IsShowing() != true)
            Enter(IslandControllerState.IDLE, OnIdle);
        return CoroutineHandle.COMPLETEDCOROUTINE;
    }

    /// <summary>Another screen covers the island, which goes on beneath it.</summary>
    void IFullScreenObject.Hide() => CameraExtensionTool.HideOrShowMaps(false);

    public void RemovedFromCurrentlyHiddenList()
    {
    }

    private IEnumerator DoExitToWorldMap(bool withAnimation)
    {
        if (withAnimation && contentRect.Exists())
            yield return Zoom(contentRect.LocalScale.x, exitIslandZoomEnd, exitIslandZoomTime, exitIslandZoomThreshold, 0, null);
        ClubPerkTributeIslandUIController.Inst.OrNull()?.HideAll();
        Scroller?.RestoreDefault();
        islandPanel.OrNull()?.GameObject.SetActive(false);
        RestCamera();
        Enter(IslandControllerState.HIDE, OnHide);
        _playerMarkerController.ExitToWorldMap();
        UnregisterBackButton();
        PrefabInstance.UnloadInstance(this);
    }

    /// <summary>Back asks whether to leave the game. An island that is shown again has asked for it already.</summary>
    private void RegisterBackButton()
    {
        UnregisterBackButton();
        if (IslandBackButtonController.Inst is { } button && button.Exists())
            hardwareEventUtils.RegisterBackButtonEvent(BackContext, button.ShowExitGamePopup);
    }

    private void UnregisterBackButton()
    {
        if (IslandBackButtonController.Inst is { } button && button.Exists())
            hardwareEventUtils.UnregisterBackButtonEvent(BackContext, button.ShowExitGamePopup);
    }

    private static void HideBackButton()
    {
        if (IslandBackButtonController.Inst is { } button && button.Exists())
            button.Hide();
    }
}
