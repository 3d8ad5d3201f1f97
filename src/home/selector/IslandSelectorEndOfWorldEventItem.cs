using static IslandSelectorDB.IslandSelectorStickerData;

/// <summary>The end of the world in the selector: its season, and the way there.</summary>
public class IslandSelectorEndOfWorldEventItem : IslandSelectorBaseItem
{
    public const string AVAILABLE_SOON_TEXT_KEY = "eoc_available_soon";
    public const string SEASON_TEXT_KEY = "eoc_season";
    public const string EXPIRED_TIMER_KEY = "event_center_card_expired_timer";

    /// <summary>The announcement for those who come too late.</summary>
    public string END_OF_WORLD_SEASON_END_ANNOUNCEMENT_ID = "eoc_end_test";
    public Label? currentSeasonNumberText;
    public EndOfWorldThemeGroup[] endOfWorldThemeGrps = [];
    public IslandSelectorPlayButton? playButton;

    private IEndOfWorldManager? eowManager;
    private IEndOfWorldAnalytics? eowAnalytics;
    private ITextWrapper? textWrapper;

    public override bool IsUnlocked(bool showDialogIfLocked)
    {
        var season = eowManager!.GetCurrentSeason(false);
        var timeLeft = season == null ? "" : Services.Of<ITimerTextUtils>().GetTimerText(season.EndTime, EXPIRED_TIMER_KEY);
        if (timeLeft == EXPIRED_TIMER_KEY)
        {
            IslandSelectorController.LoadAndCall(static selector => selector.OrNull()?.OnCloseButtonClicked(), true, true);
            AnnouncementController.Inst.OrNull()?.ShowAnnouncementById(
                END_OF_WORLD_SEASON_END_ANNOUNCEMENT_ID, showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);
            return false;
        }
        if (eowManager.CanAccessEndOfWorld())
            return true;
        if (showDialogIfLocked)
            BottomHudFtueUIController.LoadAndCall(Introduce, true, true);
        return false;
    }

    public override void OnClick()
    {
        if (!IsUnlocked(true))
            return;
        // He is there already.
        if (eowManager!.IsIslandViewStateShowing())
        {
            IslandSelectorController.Inst.OrNull()?.OnCloseButtonClicked();
            return;
        }
        eowManager.ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, null, EndOfWorldShowViewSource.IslandSelector);
        IslandSelectorController.Inst.OrNull()?.WaitHide();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        eowManager ??= Services.Of<IEndOfWorldManager>();
        eowAnalytics ??= Services.Of<IEndOfWorldAnalytics>();
        textWrapper ??= Services.Of<ITextWrapper>();
        var season = eowManager.GetCurrentSeason(false);
        ShowSeason(season);
        var isOpen = !eowManager.IsCurrentSeasonEnded() && eowManager.CanAccessEndOfWorld();
        playButton.OrNull()?.Show(isOpen);
        if (eowManager.IsIslandViewStateShowing())
            AddMarkerSticker();
        if (isOpen && ZuvsTreasure.Inst != null && ZuvsTreasureConfig.Inst.IsFeatureEnabled())
            AddSticker(IslandSelectorStickerType.ZUV);
        if (season is { Theme: not ("" or null) and var theme })
            foreach (var group in endOfWorldThemeGrps)
                group.themeObj.OrNull()?.SetActive(group.themeId == theme);
        if (isOpen)
            AddFeatureStickers(null, true);
    }

    /// <summary>Between two seasons, the one that ran an hour ago still gives its name.</summary>
    private void ShowSeason(IEndOfWorldSeason? season)
    {
        var name = season != null ? season.SeasonName : eowManager!.TryGetSeasonNameByTime(CurrentTime.Now().AddHours(-1));
        currentSeasonNumberText.OrNull()?.Text = string.IsNullOrEmpty(name)
            ? textWrapper!.TranslateIfContains(AVAILABLE_SOON_TEXT_KEY, [])
            : $"{textWrapper!.TranslateIfContains(SEASON_TEXT_KEY, [])} {name}";
    }

    private void Introduce(BottomHudFtueUIController? guide)
    {
        if (!guide.Exists())
            return;
        eowAnalytics!.SendFtueAnalytic();
        guide.InitializeFtueAndShow(FtueType.FTUE_END_OF_WORLD, false, null);
    }

    public class EndOfWorldThemeGroup
    {
        public string themeId = "";
        public GameObject? themeObj;
    }
}
