/*
 * Runs the sign beside the quests, which has two faces: the offer to buy and the countdown of a
 * running boost. OnceShowing sets up the offer and registers StartCountdown, which the controller
 * calls at once if a boost runs, and whenever one starts. A tap on the sign opens the popup, whose
 * callbacks report a cancel or start DoBuy. When the countdown ends, the end is announced and the
 * offer comes back.
 */
using System.Collections;

/// <summary>Beside the quests: a sign that sells a boost, and tells how long the present one lasts.</summary>
public sealed class QuestBoostView : ValidatedMonoBehaviour
{
    private const float Patience = 20;

    public GameObject RootBoostUi = null!;
    public GameObject Purchase = null!;
    public GameObject Timer = null!;
    public BetterButton BoostButton = null!;
    public Label TimerText = null!;

    /// <summary>Who stands there always, and who takes the place while quests pay more.</summary>
    public GameObject MokuOriginal = null!;
    public GameObject MokuReplacer = null!;
    public Animator BackgroundAnimator = null!;
    public GameObject PurchaseUi = null!;

    private bool _ShowBoostButton;
    private bool _ShowBoostTimer;
    private ClickLock buying = null!;
    private GameObject? popup;
    private CoroutineHandle? countdown;

    public bool ShowBoostButton
    {
        get => _ShowBoostButton;
        set
        {
            // With the feature off the offer stays hidden whatever is asked; the timer has no such
            // check, so a boost already paid for still shows.
            _ShowBoostButton = value && qb.Config.QuestBoostFeatureEnabled;
            UpdateVisibilities();
        }
    }

    public bool ShowBoostTimer
    {
        get => _ShowBoostTimer;
        set
        {
            _ShowBoostTimer = value;
            UpdateVisibilities();
        }
    }

    private static IQuestBoostController qb => Controllers.QuestBoost;

    /// <summary>To be called whenever the screen of the quests has come up.</summary>
    public void OnceShowing()
    {
        StartSaleOption();
        if (ShowBoostButton)
            qb.ReportUserSeesOptionToBuy();
        // A boost that the store delivers late begins here too.
        qb.SetStartListener(StartCountdown, true);
        // Removing first leaves a single entry however often the screen comes up; adding calls
        // StartCountdown at once if a boost runs.
        qb.SetStartListener(StartCountdown, false);
    }

    public void StartSaleOption()
    {
        ShowBoostButton = false;
        ShowBoostButton = !qb.IsBoostActive;
    }

    /// <summary>Wired to the sign.</summary>
    public void ShowUserBoostPurchaseView()
    {
        // One popup at a time, and none while a purchase still holds the lock.
        if (popup.Exists() || buying.IsLocked)
            return;
        popup = Instantiate(PurchaseUi);
        popup.GetComponent<QuestBoostPurchaseUi>()!.Initialize(() =>
        {
            ClosePopup();
            qb.ReportCancelledPurchase();
        }, () =>
        {
            ClosePopup();
            qb.ReportUserAttemptsToPurchase();
            buying.Run(GameObject, DoBuy());
        });
    }

    protected override void OnCreated() => buying = new ClickLock(BoostButton);

    protected override void OnDestroyed()
    {
        // The controller can outlive this view and would go on calling it.
        qb.SetStartListener(StartCountdown, true);
        ClosePopup();
    }

    private void ClosePopup()
    {
        if (popup.Exists())
            Destroy(popup);
    }

    private void UpdateVisibilities()
    {
        RootBoostUi.SetActive(_ShowBoostButton || _ShowBoostTimer);
        // The parts inside keep their state while the whole is hidden, and are set at the next
        // showing.
        if (!RootBoostUi.ActiveSelf)
            return;
        // The timer wins if both flags are set.
        Purchase.SetActive(!_ShowBoostTimer);
        Timer.SetActive(_ShowBoostTimer);
        MokuOriginal.SetActive(!_ShowBoostTimer);
        MokuReplacer.SetActive(_ShowBoostTimer);
    }

    private void StartCountdown() => UpdateMgr.Inst.StartSequence(ref countdown, GameObject, DoCountDown());

    private IEnumerator DoCountDown()
    {
        // Sets the field, not the property, so the view isn't redrawn before the clock is checked.
        _ShowBoostTimer = false;
        if (!CurrentTime.IsSynched())
        {
            QuestBoostPurchaseHandler.ShowOffline();
            yield break;
        }
        ShowBoostButton = false;
        ShowBoostTimer = true;
        AnimatorHelper.PlayAnimation(BackgroundAnimator, "DoubleReward_show");
        for (var left = qb.RemainingTime; left > TimeSpan.Zero; left = qb.RemainingTime)
        {
            TimerText.Text = QuestBoostTimer.GetHourMinuteSecond(left);
            yield return 1f;
        }
        BackgroundAnimator.SetTrigger("DoubleRewardHide");
        ShowBoostTimer = false;
        qb.AnnounceBoostEnd();
        // The loop ends when the boost has run out, so this puts the offer back if the feature is
        // on.
        StartSaleOption();
    }

    /// <summary>What is bought begins by the registered handler, whether or not the screen is still there.</summary>
    private static IEnumerator DoBuy()
    {
        PurchaseHandle? purchase = null;
        if (qb.Config.ProductId is not { Length: > 0 } product)
            HOKU.Error("Quest Boost failed to retrieve productId from QuestBoostConfig!", HOKU.Topic.IAP);
        else if (!IAPGates.IsIAPAvailable)
            IAPGates.ShowNoIapPopup();
        else
        {
            purchase = LorvaneIAPManager.MakePurchase(product);
            yield return purchase.WaitWithTimeout(Patience, true, true);
        }
        // Null counts here too, so a missing product id and an unavailable store also end in this
        // warning.
        if (purchase is not { IsAwarded: true })
            HOKU.Warn("Quest Boost purchase flow interrupted or incomplete, exiting...", HOKU.Topic.IAP);
    }
}
