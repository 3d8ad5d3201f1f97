/*
 * Runs the inbox window: it creates the single instance, loads the contents and picks the page to
 * open. LoadAndCall and DoLoadAndCall bring the instance into being, and OnCreated publishes it as
 * Inst and connects the three pages, which OnDestroyed disconnects. Each showing puts the pages
 * into their loading state and starts DoLoad, which repeats the refresh until one succeeds and the
 * messages are told, or the window is closed. The first success ends the loading state and lets
 * DetermineActiveTab choose.
 */
using System.Collections;

/// <summary>The inbox: letters, rewards and news. It looks for what is new whenever it opens, and then shows the most useful page.</summary>
[CanUnloadPrefabInstance]
public class InboxUIController : UIBaseController
{
    private const string Context = "InboxUIController";
    private const float SecondsToNextTry = 5;

    public InboxMsgTabCtrl? MsgTabCtrl;
    public InboxRewardTabCtrl? RewardTabCtrl;
    public InboxNewsTabCtrl? NewsTabCtrl;

    private CoroutineHandle? loading;

    public static InboxUIController? Inst { get; protected set; }

    protected override string BackButtonContext => Context;

    private InboxTabCtrl[] Tabs => [RewardTabCtrl!, NewsTabCtrl!, MsgTabCtrl!];

    public static void LoadAndCall(Action<InboxUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<InboxUIController>(static () => Inst.Exists(), () => action?.Invoke(Inst.OrNull()), callOnFailure, activityIndicator);

    public static IEnumerator DoLoadAndCall(Func<InboxUIController?, CoroutineHandle?>? action, bool callOnFailure, bool activityIndicator)
    {
        var isAnswered = false;
        // Asks to be called on failure too, whatever callOnFailure says, since the loop below
        // would otherwise never end; the caller's wish is applied after it.
        LoadAndCall(_ => isAnswered = true, true, activityIndicator);
        while (!isAnswered)
            yield return null;
        if (Inst.Exists() || callOnFailure)
            yield return action?.Invoke(Inst.OrNull());
    }

    public bool IsShowing() => panel is { ActiveInHierarchy: true } && panel.Exists();

    public void OnCloseButtonClick() => Hide();

    /// <summary>Rewards first, unless there is none and something else is new. The guide sends beginners to a letter, so that is what they find.</summary>
    public void DetermineActiveTab()
    {
        var inbox = InboxManager.Inst;
        if (!this.Exists())
            return;
        var isSent = !FlagInventory.Inst.InboxTutorialDone && LorvaneOnboardingConfig.IsNewOnboardingPath();
        // With 2 rewards and 3 messages the rewards open, but a beginner who is sent to a letter
        // gets the messages. With no rewards, no messages and 4 news the news open; with nothing
        // at all, the rewards page.
        if ((isSent || inbox.RewardCount < 1) && inbox.MsgCount > 0)
            MsgTabCtrl!.ShowMsgTab();
        else if (inbox.RewardCount < 1 && inbox.NewsCount > 0)
            NewsTabCtrl!.ShowNewsTab();
        else
            RewardTabCtrl!.ShowRewardTab();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
        MainCanvas?.WorldCamera = Camera.Main;
        NewsTabCtrl!.Init();
        MsgTabCtrl!.Init();
        RewardTabCtrl!.Init();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        NewsTabCtrl!.Reset();
        MsgTabCtrl!.Reset();
        RewardTabCtrl!.Reset();
        // Another instance may have taken the place already, and it must not be cleared.
        if (Inst == this)
            Inst = null;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        foreach (var tab in Tabs)
            tab.SetLoadingStart();
        UpdateMgr.Inst.StartSequence(ref loading, GameObject, DoLoad());
    }

    /// <summary>Who has closed it once knows the inbox.</summary>
    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (FlagInventory.Inst.InboxTutorialDone)
            return;
        FlagInventory.Inst.InboxTutorialDone = true;
        FlagInventory.Inst.Flush();
    }

    /// <summary>Without an answer it asks again, as long as the player waits for one.</summary>
    private IEnumerator DoLoad()
    {
        var isOpen = false;
        do
        {
            bool? success = null;
            InboxManager.Inst.RefreshWithCallback(one => success = one);
            while (success == null)
                yield return null;
            // Later rounds only refresh the data; opening again would pull the player away from
            // the page he has chosen.
            if (success.Value && !isOpen)
            {
                isOpen = true;
                foreach (var tab in Tabs)
                    tab.SetLoadingDone();
                DetermineActiveTab();
            }
            // Waits after a success as well, before the loop looks whether it has to go on.
            yield return SecondsToNextTry;
        }
        while (IsShowing() && !(isOpen && InboxManager.Inst.MsgMgr.IsTold));
    }
}
