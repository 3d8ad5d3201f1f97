using System.Collections;
using Vexo.Api;

public partial class DIPSCfg
{
    private const float MuteStep = 0.1f;

    private static List<Action>? pendingTriggers;

    private bool _muteDips;

    static DIPSCfg() => Locator.AddReset(static () => pendingTriggers = null);

    /// <summary>What was asked for before the game was ready; it runs as soon as it is.</summary>
    public List<Action> PendingTriggers
    {
        get
        {
            if (pendingTriggers == null)
            {
                pendingTriggers = [];
                Services.Of<IEventService>().AddListener(IBarrierService.EventAfterBarrier, (_, _) => FlushPendingTriggers());
            }
            return pendingTriggers;
        }
    }

    private static bool AfterBarrier => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;

    /// <summary>
    /// Lets the campaigns of a trigger point decide, by priority, until one opens its pop-up. One that waits for its pictures gives way to the
    /// next that shows at once.
    /// </summary>
    public DIPSCampaign.DipsHandle? Trigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false, DIPSCampaignTriggerValueOptions? triggerValueOptions = null)
    {
        // Help for an empty purse comes in any case.
        var isHelp = triggerType == DIPSTriggerType.OUT_OF_COINS && EmptyPurse.IsEmpty;
        if (_muteDips && !isHelp)
            return null;
        if (campaigns.Length == 0)
        {
            HOKU.Error("dips campaigns is empty or null.. this probably means you are calling this before liveops has been applied. Try QueueTrigger",
                HOKU.Topic.DIPS);
            return null;
        }
        if (Holds("login streak", static () => WaitForLoginStreak && Locator.Inst.GetRequiredService<LoginStreakController>().IsViewShowing())
            || Holds("drips offer", () => !isHelp && Services.Of<IDripOfferManager>().IsAfterCollectDateTime()))
            return null;
        SendTriggerAnalytic(triggerType, triggerValue, campaignId, ignoreGlobalCooldown);
        if (Holds("global cool down", () => !ignoreGlobalCooldown && IsBlockedOnGlobalCooldown(out _))
            || Holds("blocked UI", static () => ClubsOperationManager.Inst.AreOverlaysAndPopupsSuppressed())
            || Holds("first animal sanctuary FTUE", static () => AnimalSanctuaryHudButtonView.Inst is { } view && view.Exists() && view.IsFtueAvailable()))
            return null;
        DIPSCampaign.DipsHandle? result = null;
        foreach (var campaign in ByPriority)
            if (TriggerOne(campaign, triggerType, triggerValue, campaignId, ignoreGlobalCooldown, triggerValueOptions) is { } handle)
            {
                if (handle.waitForDownload == null)
                    return handle;
                result ??= handle;
            }
        return result;
    }

    /// <summary>Triggers now, or as soon as the game is ready.</summary>
    public void QueueTrigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "", bool ignoreGlobalCooldown = false)
    {
        if (!AfterBarrier)
        {
            PendingTriggers.Add(() => Trigger(triggerType, triggerValue, campaignId, ignoreGlobalCooldown));
            return;
        }
        FlushPendingTriggers();
        Trigger(triggerType, triggerValue, campaignId, ignoreGlobalCooldown);
    }

    public void FlushPendingTriggers()
    {
        var triggers = pendingTriggers ?? [];
        pendingTriggers = null;
        foreach (var trigger in triggers)
            try
            {
                trigger();
            }
            catch (Exception exception)
            {
                HOKU.Error("Exception in DIPSCfg.FlushPendingTriggers", HOKU.Topic.DIPS, exception);
            }
    }

    /// <summary>No campaign comes for a while of game time.</summary>
    public void MuteDips(float seconds, string source) => UpdateMgr.Inst.StartSequence(DoMute(seconds));

    private IEnumerator DoMute(float seconds)
    {
        yield return new RunAfterCurrentCoroutine(_ => _muteDips = false);
        _muteDips = true;
        for (var start = Clock.Time; Clock.Time - start < seconds;)
            yield return MuteStep;
    }

    private DIPSCampaign.DipsHandle? TriggerOne(DIPSCampaign campaign, DIPSTriggerType triggerType, string triggerValue, string campaignId,
        bool ignoreGlobalCooldown, DIPSCampaignTriggerValueOptions? triggerValueOptions)
    {
        try
        {
            if (multiArmBanditEnabled && MultiArmBanditIntegrationDIPS.CampaignIsAMultiArmBandit(campaign))
            {
                if (triggerType == DIPSTriggerType.ON_SYNC_PLAYER || MultiArmBanditIntegrationDIPS.MultiArmBanditCampaignShouldNotBeServedDirectly(campaign))
                    return null;
                campaign = MultiArmBanditIntegrationDIPS.MultiArmBanditChosenCampaign(campaign);
            }
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in DIPSCfg.Trigger for MultiArmBandit, offer cannot be served", HOKU.Topic.DIPS, exception,
                triggerType.ToString(), triggerValue);
            return null;
        }
        try
        {
            return campaign.Trigger(triggerType, triggerValue, campaignId, ignoreGlobalCooldown, triggerValueOptions);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in DIPSCfg.Trigger triggering a specific campaign, moving to the next one", HOKU.Topic.DIPS, exception);
            return null;
        }
    }

    /// <summary>A reason to hold campaigns back that can't be found out holds nothing back.</summary>
    private static bool Holds(string what, Func<bool> blocker)
    {
        try
        {
            return blocker();
        }
        catch (Exception exception)
        {
            HOKU.Error($"Exception in DIPSCfg.Trigger checking {what}", HOKU.Topic.DIPS, exception);
            return false;
        }
    }

    private static void SendTriggerAnalytic(DIPSTriggerType triggerType, string triggerValue, string campaignId, bool ignoreGlobalCooldown)
    {
        try
        {
            UIAnalyticHelper.SendLegacyUIEvent("DIPS", "TriggerAttempt", triggerType.ToString(), triggerValue, campaignId, ignoreGlobalCooldown ? 1 : 0);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in DIPSCfg.Trigger SendTriggerAnalytic", HOKU.Topic.DIPS, exception);
        }
    }
}
