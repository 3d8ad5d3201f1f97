using static LorvaneFtueCfgDB;
using static LorvaneFtueKeys;

/// <summary>What the guide shows new players on the map and in its features: each tip once, pointing at the thing itself.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float ArrowAboveLastRow = 0.15f;

    private static readonly Gift LeagueGift = new(RewardType.RSB, "tip_league_booster", static () =>
    {
        StoreInventory.Inst.ApplyRsbDelta(2, "onboarding_leaderboard_ftue", true);
        LeaderboardV2UIController.Inst?.bannerController.OrNull()?.SetRedStarCount();
    });

    private static IslandPanel? MapPanel => IslandController.CurrentController.OrNull()?.islandPanel.OrNull();

    private static int LevelOnMap => MapPanel != null ? UnlockedLevelOnMap : -1;

    private static int UnlockedLevelOnMap => Lorvane.Inst!.GetUnlockedLevel(IslandController.CurrentController!.trackID);

    private static string LevelOnMapAsText => AsText(LevelOnMap);

    private static LorvaneFtueController Tutorials => Locator.Inst.GetRequiredService<LorvaneFtueController>();

    public bool HasIslandNodeFtueTriggered() => !IsUnfinished(ISLAND0a_MAP);

    /// <summary>Who has opened it himself knows it, too.</summary>
    public bool HasIslandInboxFtueTriggered() => FlagInventory.Inst.InboxTutorialDone || !IsUnfinished(ISLAND_INBOX);

    /// <summary>Whoever has asked the dog himself would get no second answer.</summary>
    public bool HasIslandZuvFtueTriggered(string key) =>
        key == ISLAND0a_ZUV && ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data || !IsUnfinished(key);

    public bool HasOnboardingLeaderboardFtueTriggered() => Tutorials.CheckShow(ONBOARDING_LB_TUTORIAL) == null;

    /// <summary>The way to the next level.</summary>
    public void TryTriggerIslandMapFtue()
    {
        if (EntryOf(ISLAND0a_MAP) is not { } entry || MapPanel is not { } map)
            return;
        var level = UnlockedLevelOnMap;
        if (Lorvane.savedData?.GetOrCreateLevelStatus(IslandController.CurrentController!.trackID, level) is { completed: true })
            level++;
        if (map.GetLevelNode(level) is not MokuLevelNode node || !node.Exists())
            return;
        entry.clickException = node.Name;
        entry.highlightObjs = NameAfter(node, node.HighlightObj);
        if (node.ftueFingerManager.OrNull()?.GetComponent<FtueFingerTapManager>() is { } finger)
        {
            finger.SetLocationContext($"{node.Name}ftueFinger");
            entry.fingerLocationContext = finger.locationContext;
        }
        ShowTip(entry, new IslandMapNodeFTUEEventParams(AsText(level)), null,
            () => (entry.highlightObjs, entry.fingerLocationContext, entry.clickException) = ([], "", ""));
    }

    /// <summary>Only a touch of the button answers him, so it has to be there.</summary>
    public void TryTriggerIslandInboxFtue()
    {
        if (EntryOf(ISLAND_INBOX) is { } entry && InboxHudButtonUIController.Inst.OrNull()?.IsShowing() == true)
            ShowTip(entry, new IslandInboxFTUEEventParams(LevelOnMapAsText), null, static () => { });
    }

    public void TryTriggerZuvFtue(string key)
    {
        if (EntryOf(key) is not { } entry || MapPanel is not { } map || ZuvsTreasure.Inst is not { } treasure
            || map.GetLevelNode(treasure.levelNum) is not MokuLevelNode node || !node.Exists())
            return;
        entry.highlightObjs = NameAfter(node, node.ZuvHighlightObj);
        isZuvIslandTutorialActive = true;
        var (funnel, afterTap) = key == ISLAND0a_ZUV ? ("island_zuv_ftue", ShowTreasure)
            : key == ISLAND0a_ZUV_2 ? ("island_zuv_ftue_2", EndTreasureTip)
            : ("", (Action?)null);
        LorvaneFtueView.LoadAndCall(view =>
        {
            if (view == null)
            {
                isZuvIslandTutorialActive = false;
                return;
            }
            view.ShowWithCfg(entry, afterTap == null ? null : (_, _) =>
            {
                LorvaneFtueView.Inst.OrNull()?.Hide();
                entry.highlightObjs = [];
                afterTap();
            }, null, "");
            FTUEAnalyticHelper.SendEventForParams(new IslandZuvFTUEEventParams(funnel, LevelOnMapAsText));
        }, true, true);
    }

    public void TryTriggerIslandFriendCenterFtue()
    {
        if (EntryOf(ONBOARDING_FC_TUTORIAL) is { } entry && MapPanel != null && FriendCenterHudIconView.Inst.OrNull() is { panel.ActiveInHierarchy: true })
            ShowTip(entry, new IslandFriendCenterFTUEEventParams(LevelOnMapAsText), null, static () => { });
    }

    public void TryTriggerOnboardingQuestFtue()
    {
        if (EntryOf(ONBOARDING_QUEST_TUTORIAL) is { } entry)
            ShowTip(entry, new OnboardingQuestFTUEEventParams(LevelOnMapAsText), null, static () => { });
    }

    /// <param name="content">Holds the rows of the league.</param>
    public void TryTriggerOnboardingLeaderboardFtue(GameObject content)
    {
        if (Tutorials.CheckShow(ONBOARDING_LB_TUTORIAL) is not { } entry)
            return;
        if (entry.id == ONBOARDING_LB_TUTORIAL_FIRST_CFG_KEY)
            PointAtOwnRow(entry, content);
        LorvaneFtueView.LoadAndCall(view =>
        {
            if (view == null)
                return;
            view.ShowWithCfg(entry, LeaderboardFtueClickHandler, null, "");
            FTUEAnalyticHelper.SendEventForParams(new OnboardingLeaderboardFTUEEventParams(LevelOnMapAsText));
        }, false, true);
    }

    private static string AsText(int level) => level.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Every node has such a part; only the one that is meant may be lit.</summary>
    private static string[] NameAfter(MokuLevelNode node, GameObject? part)
    {
        if (!part.Exists())
            return [];
        if (!part.Name.StartsWith(node.Name, StringComparison.Ordinal))
            part.Name = node.Name + part.Name;
        return [part.Name];
    }

    private static void PointAtOwnRow(LorvaneFtueCfg entry, GameObject content)
    {
        var rows = content.GetComponentsInChildren<LeaderboardV2ListItemUIController>(true);
        if (Array.Find(rows, static row => row.currPlayerListItemIndex >= 0) is not { ftueHighlightObj: { } highlight } own)
            return;
        var index = own.currPlayerListItemIndex;
        if (own.ftueArrowObj.OrNull()?.Transform is { } arrow && own.rsbPointsObj.OrNull()?.Transform is { } points)
            arrow.Position = new Vector3(points.Position.x, arrow.Position.y + (own == rows[^1] ? ArrowAboveLastRow : 0), arrow.Position.z);
        highlight.Name = $"{highlight.Name}-{index}";
        entry.highlightObjs = [highlight.Name];
        if (own.ftueArrowCtrl.Exists())
            entry.arrowLocation = own.ftueArrowCtrl.context = $"LBFtueArrow-{index}";
        if (index == 0)
            entry.locator = "loc_middle";
    }

    private void LeaderboardFtueClickHandler(LorvaneFtueCfg entry, object? extraData)
    {
        if (entry.id == ONBOARDING_LB_TUTORIAL_FIRST_CFG_KEY)
        {
            (entry.highlightObjs, entry.arrowLocation) = ([], "");
            entry.onFtueCfgFinished?.Invoke();
        }
        if (Tutorials.CheckShow(entry.category) is not { } next)
        {
            LorvaneFtueView.Inst.OrNull()?.Hide();
            return;
        }
        // Before he speaks of it.
        if (next.id == ONBOARDING_LB_TUTORIAL_SECOND_CFG_KEY)
            Offer(LeagueGift, next);
        LorvaneFtueView.LoadAndCall(view => view?.ShowWithCfg(next, LeaderboardFtueClickHandler, GameObject, ""), false, true);
    }

    private void ShowTreasure()
    {
        if (Services.Of<IZuvIslandControllerService>().GetController() is { } treasure)
            treasure.ShowFtue(EndTreasureTip);
        else
            EndTreasureTip();
    }

    private void EndTreasureTip() => isZuvIslandTutorialActive = false;
}
