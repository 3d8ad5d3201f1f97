using System.Collections;

public partial class DIPSCampaign
{
    /// <summary>While set, what a script opened counts as showing.</summary>
    public static bool shouldWaitForCustomCode;

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    /// <summary>Opens a pop-up of its kind. The answer comes when it shows or has failed; some kinds never answer.</summary>
    private void ProcessPopupType(DIPSCampaignInstanceData instance, DIPSTriggerType triggerType, DipsHandle handle, DIPSPopupType kind, string id,
        bool useActivationCap, Action<bool> callback)
    {
        switch (kind)
        {
            case DIPSPopupType.SOCIAL_INVITE:
                OpenInvite(handle, callback);
                break;
            case DIPSPopupType.ANNOUNCEMENT:
                OpenAnnouncement(instance, triggerType, handle, id, callback);
                break;
            case DIPSPopupType.GENERIC_DIALOG:
                OpenDialog(instance, triggerType, handle, id, useActivationCap, callback);
                break;
            case DIPSPopupType.DAILY_INTERSTITIAL:
                AdInterstitialController.Inst.StartInterstitialFlow("dips_daily_interstitial");
                handle.isLoadingOrShowingFunc = static () => AdInterstitialController.Inst.appIsPausedAndWaitingLoopOn == true;
                handle.userClickedCancel = true;
                callback(handle.isLoadingOrShowingFunc());
                break;
            case DIPSPopupType.CUSTOM_CODE:
                var hasOpened = ReflectionUtil.Eval<bool>(id);
                if (hasOpened)
                    handle.isLoadingOrShowingFunc = static () => shouldWaitForCustomCode || Dialogs.IsShowing;
                callback(hasOpened);
                break;
            case DIPSPopupType.DAILY_QUEST:
                break;
            default:
                ReportMissingPopup();
                break;
        }
    }

    private static void OpenInvite(DipsHandle handle, Action<bool> callback)
    {
        handle.isLoading = handle.userClickedCancel = true;
        PrefabInstance.UseType<ClubInviteUIController>(static () => ClubInviteUIController.Inst.Exists(), () =>
        {
            var invite = ClubInviteUIController.Inst.OrNull();
            invite?.Show();
            if (invite != null)
                handle.isLoadingOrShowingFunc = () => invite.Exists() && invite.IsShowing;
            handle.isLoading = false;
            callback(invite != null);
        }, true);
    }

    private void OpenAnnouncement(DIPSCampaignInstanceData instance, DIPSTriggerType triggerType, DipsHandle handle, string id, Action<bool> callback)
    {
        if (AnnouncementController.Inst.OrNull() is not { } controller)
        {
            HOKU.Error("There is no announcement controller", HOKU.Topic.ANNOUNCEMENT, id);
            handle.userClickedCancel = true;
            callback(false);
            return;
        }
        var isQueued = controller.ShouldQueueAnnouncement();
        var isShown = controller.ShowAnnouncementById(id, instance, true, (shown, announcement) =>
        {
            if (shown)
                JoinOffers(instance, announcement);
            else
                (handle.userClickedCancel, handle.isCancelClickedFunc) = (true, null);
            callback(shown);
        }, triggerType);
        if (isShown || isQueued)
        {
            handle.isLoadingOrShowingFunc = controller.IsShowing;
            handle.isCancelClickedFunc = static () => AnnouncementController.Inst.OrNull()?.isClickedExit == true;
            return;
        }
        handle.userClickedCancel = true;
        callback(false);
    }

    /// <summary>An offer with a time of its own stands beside the others until it is over.</summary>
    private void JoinOffers(DIPSCampaignInstanceData instance, AnnouncementCfg? announcement)
    {
        if (GetDurationInSeconds() <= 0 || MultipleOffers_MainController.Inst.OrNull() is not { } offers)
            return;
        offers.AddOfferToBucket(instance, true);
        UIAnalyticHelper.SendLegacyUIEvent("announcement", "show", announcement?.id, "", "DipsOffer", attr36: instance.CampaignInstanceId,
            attr37: offers.GetOfferPosition(instance));
    }

    private void OpenDialog(DIPSCampaignInstanceData instance, DIPSTriggerType triggerType, DipsHandle handle, string id, bool useActivationCap,
        Action<bool> callback)
    {
        var results = new GenericDialogCfg.TriggerResults();
        var dialog = GenericDialogCfgDb.Inst.Trigger(id, triggerType, instance, results);
        if (dialog != null)
        {
            SendShown(instance, id, useActivationCap);
            handle.mCoroutine = UpdateMgr.Inst.StartSequence(DoWaitForAnswer(dialog, handle));
        }
        callback(dialog != null);
        handle.isLoadingOrShowingFunc = static () => Dialogs.IsShowingDialog;
        handle.isCancelClickedFunc = () => results.clickedCancel;
    }

    /// <summary>Dialogs have an end of their own; what the player answered is known by then.</summary>
    private static IEnumerator DoWaitForAnswer(CoroutineHandle dialog, DipsHandle handle)
    {
        yield return dialog;
        yield return handle.DoWaitForDips();
    }

    private void ReportMissingPopup()
    {
        const string Message = "Cannot find popup configuration for campaign";
        if (Lorvane.dipsCampaignProcessPopupTypeErrorsAreLoggedAsErrors)
            HOKU.Error(Message, HOKU.Topic.DIPS, campaignId);
        else
            HOKU.Warn($"{Message} {campaignId}");
    }

    private void SendTriggered(DIPSCampaignInstanceData instance, DIPSTriggerType triggerType) => Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
        () => LorvaneAnalyticsV2.SendDIPSEvent("Trigger", campaignId, campaignGroup, goal, instance.CampaignInstanceId, "activate", $"{triggerType}", 0, 0,
            "", "", ""),
        () => Trials.Events.DIPS.TriggerEvent.Send(campaignId, campaignGroup, goal, instance.CampaignInstanceId, "activate", $"{triggerType}"));

    private void SendShown(DIPSCampaignInstanceData instance, string id, bool useActivationCap) => Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
        () => LorvaneAnalyticsV2.SendDIPSEvent("Impression", campaignId, campaignGroup, goal, instance.CampaignInstanceId, id, $"{useActivationCap}", 0, 0,
            "", "", ""),
        () => Trials.Events.DIPS.PopupImpressionEvent.Send(campaignId, campaignGroup, goal, instance.CampaignInstanceId, id, $"{useActivationCap}"));
}
