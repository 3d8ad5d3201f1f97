/*
 * Runs a chosen announcement as a dialog and reports that it was seen. DoShow waits for the panel
 * to initialize, activates it, answers through onShown, then does the tracking and takes the back
 * button. TakeBackButton and ReleaseBackButton share two flags that record whether the button is
 * paused or bound to HideDialog, so that exactly this is undone later.
 */
using System.Collections;

public partial class AnnouncementController
{
    private IEnumerator DoShow(AnnouncementCfg cfg, Action<bool> onShown)
    {
        if (panel.OrNull() is not { } shown)
        {
            HOKU.Error(" DoShow => announcement panel reference is null for campaign ", HOKU.Topic.ANNOUNCEMENT, $"cfg.id = {cfg.id}");
            onShown(false);
            yield break;
        }
        while (!shown.isInitializationDone)
            yield return null;
        shown.SetActive(true);
        if (shown.Animator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(shown.Animator, shown.animState))
            AnimatorHelper.PlayAnimation(shown.Animator, shown.animState);
        shown.OnEnterShow();
        onShown(true);
        ScreenTrackingController.TrackUIScreenVisible(GetUIScreenNameForAnalytics(cfg), GetUIScreenClassNameForAnalytics(), "menu");
        SendShown(cfg);
        TakeBackButton(cfg);
        // Keeps the sequence running until the panel is hidden or destroyed, so that the dialog
        // doesn't end while the panel is still up.
        while (shown.Exists() && shown.GameObject.ActiveInHierarchy)
            yield return null;
    }

    /// <summary>An announcement that can't be closed holds the back button too, unless its button just leads on.</summary>
    private void TakeBackButton(AnnouncementCfg cfg)
    {
        ReleaseBackButton();
        // The assignment is intended, as ReleaseBackButton needs the answer later. With a hidden
        // exit and a btnCommand the button is registered instead, and HideDialog then presses
        // button one.
        if (isPauseBackButton = cfg is { isHideExitButton: true, btnCommand: "" })
            hardwareEventUtils!.PauseBackButton(BackContext);
        else
        {
            hardwareEventUtils!.RegisterBackButtonEvent(BackContext, HideDialog);
            hasRegisteredBackButton = true;
        }
    }

    private void ReleaseBackButton()
    {
        if (isPauseBackButton)
            hardwareEventUtils?.ResumeBackButton(BackContext);
        if (hasRegisteredBackButton)
            hardwareEventUtils?.UnregisterBackButtonEvent(BackContext, HideDialog);
        // Cleared so that a further call does nothing; Hide, TakeBackButton and OnDestroyed all
        // come through here.
        isPauseBackButton = hasRegisteredBackButton = false;
    }

    private void SendShown(AnnouncementCfg cfg)
    {
        var campaign = dipsCampaign?.GetCampaignData();
        // Not the same as "< 1": without a campaign the comparison with null is false, and the
        // negation lets the event go out.
        if (!(campaign?.GetDurationInSeconds() >= 1))
            UIAnalyticHelper.SendLegacyUIEvent("announcement", "show", cfg.id, attr36: dipsCampaign?.CampaignInstanceId ?? "");
        if (dipsCampaign is { } instance)
            SendImpression(instance, AnnouncementButtonAction.GetOfferSource(cfg.id));
    }

    internal static void SendImpression(DIPSCampaignInstanceData instance, string source)
    {
        // Campaigns that aren't waterfalls report the step "-1".
        var step = $"{(instance as WaterfallDipsCampaignInstanceData)?.WaterfallLevel ?? -1}";
        var (group, goal) = instance.GetGroupAndGoal("unknown");
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Impression", instance.CampaignId, group, goal, instance.CampaignInstanceId, null, null, 0, 0, source, "", step),
            () => Trials.Events.DIPS.SourcedImpressionEvent.Send(instance.CampaignId, group, goal, instance.CampaignInstanceId, source, step));
    }

    private void UpdateOfferImpression()
    {
        // Called from DoShow through onShown, before tracking and the back button, which an
        // escaping exception would cut off.
        try
        {
            if (dipsCampaign is { } instance && GetDIPSCfg()?.multiArmBanditEnabled == true
                && MultiArmBanditIntegrationDIPS.CampaignIsAMultiArmBandit(instance.GetCampaignData()))
                MultiArmBanditIntegrationDIPS.OfferImpression(instance);
        }
        catch (Exception exception)
        {
            HOKU.Error("AnnouncementController.UpdateOfferAcceptance", HOKU.Topic.MULTI_ARM_BANDIT, exception);
        }
    }
}
