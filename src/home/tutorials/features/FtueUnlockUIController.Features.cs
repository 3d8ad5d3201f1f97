/*
 * Holds what differs from feature to feature in the unlock celebration. DoShowUnlockSequence takes
 * the feature's name and analytics text from the first table and keeps the feature in
 * unlockFtueType. When the panel starts to hide, OnClickUnlockButton looks that feature up in the
 * second table, checks that its action can run, records the close and runs it. PictureIndex ties a
 * feature to its place in unlockPrefabs, so the order of that array and the numbers here must
 * change together.
 */
using static FtueType;

/// <summary>What the celebration calls each feature, and how it leads into it.</summary>
public partial class FtueUnlockUIController
{
    private readonly IReadOnlyDictionary<FtueType, UnlockSequenceEntry> _unlockSequenceData = new Dictionary<FtueType, UnlockSequenceEntry>
    {
        [FTUE_CLUBS] = new("clubs_label", "clubs_island"),
        [FTUE_QUESTS] = new("quests_label", "quest"),
        [FTUE_LB] = new("rsl_label", "leaderboard"),
        [FTUE_FRIEND_CENTER] = new("friendCenter_label", "friend_center"),
        [FTUE_EVENT_CENTER] = new("event_center_main_title", "event_center"),
        [FTUE_EVENTS_WITH_QUESTS] = new("event_center_main_title", "event_center"),
        [FTUE_STAR_BONUS] = new("star_bonus_main_title", "star_bonus"),
        [FTUE_ANIMAL_SANCTUARY] = new("animal_sanctuary_unlock_ftue_title", "animal_sanctuary"),
    };

    /// <summary>
    /// The lambdas read Inst when they are called, not when the table is built, so a HUD button
    /// that appears later is still found.
    /// </summary>
    private readonly IReadOnlyDictionary<FtueType, ClickUnlockButtonEntry> _onClickUnlockButtonData = new Dictionary<FtueType, ClickUnlockButtonEntry>
    {
        [FTUE_CLUBS] = new(static () => ClubHudButtonController.Inst.Exists(), static () => ClubHudButtonController.Inst!.OnClicked(null), "clubs_island"),
        [FTUE_LB] = new(static () => LeaderboardV2HUDUIController.Inst.Exists(), OnClickLeaderboard, "leaderboard"),
        [FTUE_FRIEND_CENTER] = new(static () => FriendCenterHudIconView.Inst.Exists(), OnClickFriendCenter, "friend_center"),
        [FTUE_EVENT_CENTER] = new(Always, EventHubHudButtonView.LoadAndShowHubFromUnlockFtue, "event_center"),
        [FTUE_EVENTS_WITH_QUESTS] = new(Always, EventHubHudButtonView.LoadAndShowHubFromUnlockFtue, "event_center_quests"),
        [FTUE_STAR_BONUS] = new(Always, static () => StarRewardsHudButtonController.Inst.OrNull()?.ShowFTUE(), "star_bonus"),
        [FTUE_ANIMAL_SANCTUARY] = new(Always, ShowHudFtueOrEnterSanctuary, "animal_sanctuary"),
    };

    public void OnClickUnlockButton()
    {
        // Quests have no entry in the table, so on the new onboarding path this return comes
        // before the lookup would log an error.
        if (unlockFtueType == FTUE_QUESTS && LorvaneOnboardingConfig.IsNewOnboardingPath())
            return;
        if (!_onClickUnlockButtonData.TryGetValue(unlockFtueType, out var entry))
        {
            HOKU.Error("FtueUnlockUIController => No Instance Found!", HOKU.Topic.FTUE);
            return;
        }
        // Guards the actions that use Inst! on a HUD button: if the button is gone, this is
        // logged, and neither the analytics nor the action run.
        if (!entry.IsOkToUse())
        {
            HOKU.Error($"FtueUnlockUIController failed OK check {unlockFtueType}", HOKU.Topic.FTUE);
            return;
        }
        UIAnalyticHelper.SendLegacyUIEvent(analyticsAction, "closed", "", entry.AnalyticsAction);
        entry.ClickAction();
    }

    /// <summary>
    /// Place 7 needs at least eight pictures and the new onboarding path; otherwise the friend
    /// center uses 3. The result -1 means that unlockPrefabs holds no picture for the feature, as
    /// with the sanctuary, whose picture is loaded instead.
    /// </summary>
    private int PictureIndex(FtueType type) => type switch
    {
        FTUE_CLUBS => 0,
        FTUE_QUESTS => 1,
        FTUE_LB => 2,
        FTUE_FRIEND_CENTER => unlockPrefabs.Length > 7 && LorvaneOnboardingConfig.IsNewOnboardingPath() ? 7 : 3,
        FTUE_EVENT_CENTER => 4,
        FTUE_STAR_BONUS => 5,
        FTUE_EVENTS_WITH_QUESTS => 6,
        _ => -1,
    };

    /// <summary>
    /// For actions that don't rely on a HUD instance being there; the one for the star bonus does
    /// nothing without its button.
    /// </summary>
    private static bool Always() => true;

    private static void OnClickLeaderboard()
    {
        if (!LorvaneOnboardingConfig.IsNewOnboardingPath())
        {
            LeaderboardV2HUDUIController.Inst!.OnClickLBV2();
            return;
        }
        BottomHudFtueUIController.LoadAndCall(static view => view.OrNull()?.InitializeFtueAndShow(FTUE_LB, true, null), true, true);
        // Doesn't wait for the introduction requested above; the arrow depends on the leaderboard
        // button alone.
        if (LeaderboardV2HUDUIController.IsShowing)
            LeaderboardV2HUDUIController.Inst!.ToggleFtueArrowForNewOnboarding(true);
    }

    private static void OnClickFriendCenter()
    {
        // The follow-up is handed over as the introduction's hide callback, so it belongs to the
        // end of the introduction, not to this click.
        if (LorvaneOnboardingConfig.IsNewOnboardingPath())
            BottomHudFtueUIController.LoadAndCall(static view => view.OrNull()?.InitializeFtueAndShow(FTUE_FRIEND_CENTER, true,
                static () => LorvaneFtueSequenceController.Inst.OrNull()?.TryTriggerIslandFriendCenterFtue()), true, true);
        else
            FriendCenterHudIconView.Inst!.OnClicked();
    }

    private static void ShowHudFtueOrEnterSanctuary()
    {
        // The sanctuary is entered only if no introduction was shown, so the player gets one or
        // the other.
        if (!AnimalSanctuaryHudFtueSpawner.TryToShowFtue())
            Locator.Inst.GetRequiredService<IAnimalSanctuaryMainEntranceFlow>().EnterAnimalSanctuaryMain("ftue_unlock");
    }

    /// <summary>
    /// As a struct, it comes out of a failed lookup with null texts in spite of its types, so
    /// readers have to check for null.
    /// </summary>
    public readonly record struct UnlockSequenceEntry(string FeatureTextKey, string AnalyticsAction);

    public readonly record struct ClickUnlockButtonEntry(Func<bool> IsOkToUse, Action ClickAction, string AnalyticsAction);
}
