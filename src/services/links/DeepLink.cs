using System.Collections;
using Halcyra.JointMarketing;

/// <summary>
/// Opens what a link into the game names: a gift, a quest, or a friend's invitation. A link can be written by anybody, so it only names things, which are
/// looked up among the game's own.
/// </summary>
public sealed partial class DeepLink : IDisposable
{
    private const string QuestSlot = GoalSlotKeys.DEEPLINK;
    private const string IdKey = "cid=";
    private const string OldIdKey = "cid.";
    private const string QuestKey = "quest";

    /// <summary>Where the marketing partner's short links begin, which come back resolved.</summary>
    private const string ShortLinkHost = "go.lorvane.example";

    // A restart of the game within the program must not open the same links again.
    private static readonly HashSet<string> processedUrls = [];
    private static readonly HashSet<string> processedCids = [];

    private readonly IApplicationEvents appEvents;
    private readonly IJointMarketingService jointMarketingService;
    private string currentQuestId = "";
    private CoroutineHandle? offer;
    private bool alreadyProcessedJMLinks;
    private bool alreadyDisposed;

    static DeepLink() => FrameSystems.AddReset(static () =>
    {
        processedUrls.Clear();
        processedCids.Clear();
    });

    public DeepLink(IApplicationEvents appEvents, IJointMarketingService jointMarketingService)
    {
        (this.appEvents, this.jointMarketingService) = (appEvents, jointMarketingService);
        appEvents.ApplicationResumed += ProcessDeepLinks;
        Application.LinkOpened += OpenAnew;
    }

    public static DeepLink Inst => Locator.Inst.GetRequiredService<DeepLink>();

    public void ProcessDeepLinks()
    {
        if (alreadyDisposed)
            return;
        if (!alreadyProcessedJMLinks)
        {
            alreadyProcessedJMLinks = true;
            foreach (var link in jointMarketingService.DeepLinks.GetList())
            {
                ProcessJointMarketingLink(link);
                ProcessFriendReferralDeepLink(link);
            }
            jointMarketingService.DeepLinks.ReceivedNewDeepLink += ProcessJointMarketingLink;
            jointMarketingService.DeepLinks.ReceivedNewDeepLink += ProcessFriendReferralDeepLink;
        }
        ProcessUrl(Application.StartLink);
    }

    public void ProcessJointMarketingLink(IJointMarketingDeepLink link)
    {
        if (alreadyDisposed || !link.DeepLinkValue.StartsWith(OldIdKey, StringComparison.Ordinal))
            return;
        var campaign = link.DeepLinkValue[OldIdKey.Length..].Trim();
        if (campaign != "" && processedCids.Add(campaign))
            ProcessCampaignId(campaign);
    }

    /// <summary>Somebody has come by a friend's link. He is known only when the game stands.</summary>
    public void ProcessFriendReferralDeepLink(IJointMarketingDeepLink link)
    {
        UpdateMgr.Inst.StartSequence(DoProcess());

        IEnumerator DoProcess()
        {
            while (!Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier)
                yield return 1f;
            Locator.Inst.GetRequiredService<IFriendReferralDeepLinkService>().ProcessFriendReferralDeepLink(link.DeepLinkValue);
        }
    }

    public void ProcessUrl(string? url)
    {
        if (string.IsNullOrEmpty(url) || url.Contains(ShortLinkHost, StringComparison.OrdinalIgnoreCase) || processedUrls.Contains(url))
            return;
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Query.IndexOf(IdKey, StringComparison.Ordinal) is not (>= 0 and var start))
        {
            Log.Info($"[DeepLink] Cannot find key '{IdKey}' in uri: {address?.GetLeftPart(UriPartial.Path)}");
            return;
        }
        processedUrls.Add(url);
        var named = address.Query[(start + IdKey.Length)..];
        if (named.IndexOf(QuestKey, StringComparison.Ordinal) is >= 0 and var quest)
            ProcessDeeplinkQuest(named[quest..]);
        else if (named.Split(named.Contains('&') ? '&' : '/')[0] is { Length: > 0 } campaign)
            ProcessCampaignId(campaign);
        else
            Log.Error("[DeepLink] CampaignId was null, skipping.");
    }

    public void ProcessCampaignId(string id) => offer = UpdateMgr.Inst.StartSequence(OfferGift(id));

    public void ProcessDeeplinkQuest(string questId)
    {
        if (questId != "")
            offer = UpdateMgr.Inst.StartSequence(OfferQuest(questId));
    }

    /// <summary>The player has accepted the quest that a link offered.</summary>
    public void ActivateDeeplinkQuestInSlot()
    {
        // Who is on it already has what he accepts.
        if (GoalSyncNamespace.Inst.GetSlotData(QuestSlot) is { CurrentGoal: not null } slot && slot.CurrentGoalId == currentQuestId)
            return;
        if (currentQuestId != "" && !GoalSyncNamespace.Inst.ActivateManualQuestInSlotType(QuestSlot, currentQuestId))
            Tell("quest_error_title", "quest_error");
    }

    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        alreadyDisposed = true;
        appEvents.ApplicationResumed -= ProcessDeepLinks;
        Application.LinkOpened -= OpenAnew;
        if (!alreadyProcessedJMLinks)
            return;
        jointMarketingService.DeepLinks.ReceivedNewDeepLink -= ProcessJointMarketingLink;
        jointMarketingService.DeepLinks.ReceivedNewDeepLink -= ProcessFriendReferralDeepLink;
    }

    /// <summary>Who opens a link while the game runs means it, also a second time. Only a gift that is offered just now isn't offered once more.</summary>
    private void OpenAnew(string url)
    {
        if (offer is not { IsDone: false })
            processedUrls.Remove(url);
        ProcessUrl(url);
    }
}
