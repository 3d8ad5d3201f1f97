using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>While the player idles on the first island, the guide Reveruv says what there is to do.</summary>
public partial class NewOnboardingIslandShowFtue
{
    private const int LastLevel = 6;

    /// <summary>He doesn't say the same at each visit.</summary>
    private static int nextHint;

    private static bool IsPlayingElsewhere => Lorvane.Inst is { } game && (game.isPlayingGame || game.IsOnboardingLevelComplete(LastLevel))
        || LorvanePreGame.Inst is { } preGame && preGame.Exists() && preGame.IsShowing();

    public virtual bool CanShowReveruvTutorialBubble() => LorvaneOnboardingConfig.Inst?.IsNewIntroIslandActive() ?? false;

    public virtual void StartReveruvTutorialBubble() => UpdateMgr.Inst.StartSequence(DoStartReveruvTutorialBubble());

    private static IEnumerator DoStartReveruvTutorialBubble()
    {
        yield return ReveruvTutorialBubbleConfig.msgWaitTime;
        if (IslandController.CurrentController is not { trackID: PlayfieldDataDB.ONBOARDING_TRACK_ID } island || !island.Exists())
            yield break;
        var map = island.islandPanel.OrNull()?.GetComponentInChildren<ZoomableScrollRect>(true);
        var (startTime, delay, seenInboxTutorial) = (Clock.RealTime, ReveruvTutorialBubbleConfig.firstBubbleMsgDelay, false);
        while (island.Exists() && !IsPlayingElsewhere)
        {
            while (LorvaneFtueView.IsShowing())
            {
                seenInboxTutorial |= LorvaneFtueView.Inst?.cfg?.id == LorvaneFtueKeys.ISLAND_INBOX;
                yield return ReveruvTutorialBubbleConfig.frameDelay;
            }
            if (seenInboxTutorial)
            {
                seenInboxTutorial = false;
                yield return ReveruvTutorialBubbleConfig.tutorialWait;
                while (InboxUIController.Inst is { } inbox && inbox.Exists() && inbox.IsShowing())
                    yield return ReveruvTutorialBubbleConfig.frameDelay;
                startTime = Clock.RealTime;
            }
            while (map is { isOnDragging: true } && map.Exists())
            {
                yield return ReveruvTutorialBubbleConfig.frameDelay;
                startTime = Clock.RealTime;
            }
            if (Clock.RealTime >= startTime + delay)
            {
                ShowHint(island, nextHint);
                nextHint = (nextHint + 1) % ReveruvTutorialBubbleConfig.Messages.Length;
                (startTime, delay) = (Clock.RealTime, ReveruvTutorialBubbleConfig.bubbleMsgDelay);
            }
            yield return ReveruvTutorialBubbleConfig.frameDelay;
        }
    }

    private static void ShowHint(IslandController island, int message)
    {
        if (!island.Exists() || island.reveruvObj.OrNull()?.GetComponentInChildren<InfoBubbleUICaller>(true) is not { } caller)
            return;
        caller.ShowReveruvBubble(Text.Inst.TranslateIfContains(ReveruvTutorialBubbleConfig.Messages[message]),
            ReveruvTutorialBubbleConfig.layerName, ReveruvTutorialBubbleConfig.bubblePointerPos, ReveruvTutorialBubbleConfig.bubblePointerRot);
        InfoBubbleUIController.Inst.OrNull()?.LeaveEscape();
    }

    private static class ReveruvTutorialBubbleConfig
    {
        /// <summary>Seconds of idling before the first hint, and between two.</summary>
        public const float firstBubbleMsgDelay = 2;
        public const float bubbleMsgDelay = 11;
        public const float msgWaitTime = 1.5f;
        public const float frameDelay = 0.1f;
        public const float tutorialWait = 3;
        public const float bubblePointerRot = 90;
        public const string layerName = "Island View";

        public static readonly string[] Messages = ["onboarding_reveruv_text", "onboarding_reveruv_text_2", "onboarding_reveruv_text_3"];

        /// <summary>Below the bubble's middle.</summary>
        public static readonly Vector2 bubblePointerPos = new(4, 0);
    }
}
