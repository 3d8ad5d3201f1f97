/*
 * Keeps the page on show in step with the chosen track. Apply binds the track and its length
 * before the screen appears, and the page methods then work from currentPageStartLevel, the number
 * of the page's first level. Whatever changes that number has to call RefreshLevelNodes
 * afterwards, which redraws the nodes and the arrows from it. Close is the shared way out for the
 * close button and for entering a level.
 */
using System.Collections;

/// <summary>What the case shows, and how it closes.</summary>
public partial class NewBonusCaseController
{
    /// <summary>
    /// With 25 levels the page from 11 has a next one, as 21 &lt;= 25, and the page from 21 has
    /// none, as 31 &gt; 25.
    /// </summary>
    private bool HasNextPage => currentPageStartLevel + LevelsPerPage <= availableLevelsInTrack;

    private void Apply(BonusCaseShowConfig showConfig)
    {
        // Comes first, because HighestLevel further down finds its track through this field.
        _showConfig = showConfig;
        var track = showConfig.trackId;
        Lorvane.TrackId = track;
        availableLevelsInTrack = PlayfieldDataDB.GetLastLevelOnTrack(track);
        // Behind the last island the number of the latest level there stays, and this track may be shorter.
        if (Lorvane.bonusLevelId < 1 || Lorvane.bonusLevelId > availableLevelsInTrack)
            Lorvane.SetBonusLevel(1);
        // The nodes treat a level without a status as locked, so the track's levels get theirs
        // before a page is drawn.
        for (var level = 1; level <= availableLevelsInTrack; level++)
            Lorvane.savedData?.GetOrCreateLevelStatus(track, level);
        bonusCaseTitleText?.Text = Text.Inst.TranslateIfContains(track switch
        {
            PlayfieldDataDB.ZUV_TRACK_ID => "zuv_title",
            PlayfieldDataDB.MOKU_TRACK_ID => "moku_title",
            _ => "expert_levels",
        });
        // The highest unlocked level is not yet won, hence the minus one: level 13 of 25 open
        // reads 12 / 25.
        completionText?.Text = $"{Text.Inst.TranslateIfContains("completed")} {Math.Clamp(HighestLevel - 1, 0, availableLevelsInTrack)} / {availableLevelsInTrack}";
        if (Array.Find(newBonusCaseSkins, skin => skin.trackId == track) is { } skin)
            skin.Dress([expertRenderer, hinge1Renderer, hinge2Renderer], [case1Renderer, case2Renderer]);
    }

    private IEnumerator DoOpenPage(int levelNum)
    {
        yield return null;
        // Whole division finds the page. With level 13 the highest of 25, a call with 13 gives
        // min(13, 12) = 12, then 12 / 10 * 10 + 1 = 11. With all 25 open, a call with 20 gives 20
        // / 10 * 10 + 1 = 21, the page after the one that level 20 ends.
        currentPageStartLevel = Math.Min(levelNum, Math.Min(HighestLevel, availableLevelsInTrack) - 1) / LevelsPerPage * LevelsPerPage + 1;
        ShowPage();
        RefreshLevelNodes();
        if (_showConfig?.enablePageButtons == true)
            ShowPageButtons(true);
    }

    private void TurnTo(int start)
    {
        currentPageStartLevel = Math.Max(1, start);
        RefreshLevelNodes();
    }

    private void ShowPage()
    {
        CaseLayoutGroupGO?.SetActive(false);
        LevelLayoutGroupGO?.SetActive(true);
    }

    private void RefreshLevelNodes()
    {
        var start = Math.Max(1, currentPageStartLevel);
        for (var place = 0; place < levelNodes.Length; place++)
            levelNodes[place].GetComponent<NewBonusCaseLevelNode>()?.Refresh(start + place);
        SetArrows(start > 1, HasNextPage);
    }

    private void SetArrows(bool left, bool right)
    {
        leftButtonOrangeGO?.SetActive(left);
        leftButtonGrayGO?.SetActive(!left);
        rightButtonOrangeGO?.SetActive(right);
        rightButtonGrayGO?.SetActive(!right);
    }

    private void ShowPageButtons(bool on)
    {
        leftButtonGO?.SetActive(on);
        rightButtonGO?.SetActive(on);
    }

    /// <summary>There has to be an overview to go back to.</summary>
    private void SetBackButtonEnable(bool show)
    {
        if (!show || CaseLayoutGroupGO.Exists() && ShortcutCases.Length > 0)
            BackButtonGO?.SetActive(show);
    }

    /// <summary>A level that is entered needs its track.</summary>
    private CoroutineHandle Close(bool resetTrackId)
    {
        // Clears what an earlier Hide(true) may have left, so that OnDestroyed can roll the game
        // state back.
        suppressGameStateRollbackUponDestroy = false;
        if (resetTrackId)
            NewUICompatibilityHelper.Inst.OrNull()?.ResetLorvaneTrackId();
        // WaitHide may have no handle to give, and callers still get one they can wait for.
        return WaitHide() ?? CoroutineHandle.COMPLETEDCOROUTINE;
    }
}
