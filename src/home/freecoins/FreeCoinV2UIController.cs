/*
 * Draws the chest from the time since the last collection and lets the player empty it. OnEnabled
 * leads to CheckStateAndSetUI, which writes amounts and meter and passes the state to Refresh;
 * that sets the buttons, picks an animation and starts the routines which later call
 * CheckStateAndSetUI again. prevChestState links these steps: it holds the state last drawn, which
 * decides on the animation and on whether a press counts. CollectCoins starts DoCollect, and a
 * payment that arrives ends in Celebrate, which draws the empty chest.
 */
using static FreeCoinV2Manager;

/// <summary>The chest in the panel of the free coins: how full it is, when it opens, and the button that empties it.</summary>
public partial class FreeCoinV2UIController : Component
{
    /// <summary>So much of the heap shows just above the rim.</summary>
    private const float FirstCoins = 0.65f;

    [OptionalReference]
    public Animator? risingCoinAnim;
    public Animator? chestAnim;

    /// <summary>Marks a chest that can be emptied.</summary>
    public GameObject? badge;
    public GameObject? DisabledButtonObj;
    public GameObject? EnabledButtonobj;
    public BetterButton? collectBtn;

    [OptionalReference]
    public Animator? perkAnim;
    public Label? originalCoinTextUI_tmp;

    [OptionalReference]
    public Label? perkCoinTextUI;

    [OptionalReference]
    public Label? perkEffectTextUI;
    public Label? timerText_tmp;
    public Label? maxCoinsText;

    [OptionalReference]
    public Label? coinAddText;
    public Animator? coinAddAnim;
    public Color progressMeterEnabledColor = Color.white;
    public Color progressMeterDisabledColor = Color.white;
    public RectTransform? progressMeter;

    /// <summary>The coins in the chest. From the first one on they grow until it opens.</summary>
    public Transform? heap;

    [OptionalReference]
    public Material? originalMat;

    [OptionalReference]
    public Material? perkMat;

    /// <summary>
    /// The right offset of the meter as it was laid out, used for an empty chest. The offset
    /// shrinks to 0 as the chest fills.
    /// </summary>
    private float progressMeterOriginal;
    /// <summary>
    /// The translated text with its {0} still in it, kept because the label itself is overwritten
    /// with the number.
    /// </summary>
    private string? maxCoinsTranslated;
    /// <summary>
    /// The maximum last written to maxCoinsText, not the coins in the chest. It saves writing the
    /// label again while the maximum is the same.
    /// </summary>
    private long lastCoins;
    /// <summary>
    /// CLOSED stands for a chest not yet drawn since the panel was enabled; GetChestState does not
    /// return it.
    /// </summary>
    private ChestStates prevChestState = ChestStates.CLOSED;

    /// <summary>
    /// Goes by the state on the screen, so a press counts only for a chest that is shown as open.
    /// </summary>
    public void CollectCoins()
    {
        if (prevChestState is not (ChestStates.OPEN or ChestStates.OPEN_FULL) || isAsking)
            return;
        isAsking = true;
        // Started without the GameObject that the other routines are given, since the payment has
        // to be settled even if the panel closes.
        UpdateMgr.Inst.StartSequence(DoCollect());
    }

    /// <summary>The panel may be closed by now.</summary>
    private void Celebrate()
    {
        if (this.Exists())
            Refresh(ChestStates.EMPTY);
        Jukebox.InstNoCreate?.PlaySFX("SFX_streakCongrats");
        FreeCoinsHUDController.Inst.OrNull()?.StartFreeCoinNotificationCheck();
        FreeCoinsUIController.Inst.OrNull()?.flyOver.OrNull()?.Fly(VexoHud.Inst.OrNull()?.coinImg.OrNull()?.Transform,
            VexoHud.Inst.OrNull()?.tokenBalanceText, true, null, false, false, null, null, null);
        // The reminder is sent anew after each successful collection, with the time that the chest
        // takes to fill as its delay.
        if (LocalNotificationManager.GetNotificationByType(LocalNotificationType.FREE_COINS) is { } notification)
        {
            notification.delay = FreeCoinTimerCfg.Inst!.maxDuration;
            notification.Send();
        }
    }

    protected override void OnCreated() => progressMeterOriginal = progressMeter.OrNull()?.OffsetMax.x ?? 0;

    /// <summary>
    /// The state before this is CLOSED, so a chest with coins in it plays one of the opening
    /// animations.
    /// </summary>
    protected override void OnEnabled() => CheckStateAndSetUI();

    /// <summary>
    /// Puts everything back that belongs to one viewing: the next one starts from CLOSED, with the
    /// plain text material and with the benefit presented again.
    /// </summary>
    protected override void OnDisabled()
    {
        prevChestState = ChestStates.CLOSED;
        originalCoinTextUI_tmp.OrNull()?.Material = originalMat;
        shouldWaitForCoinDrop = alreadyPaused = false;
        StopSequences();
        coinTextHandle?.StopIncludingAllWaitHandles();
    }

    private void CheckStateAndSetUI()
    {
        var state = GetChestState();
        SetCoinAndProgress();
        Refresh(state);
    }

    /// <summary>
    /// Takes no state, so it can run between two states when a single coin lands. The heap follows
    /// the root of the waiting time: after a quarter of the wait its height is 0.65 + 0.35 * 0.5 =
    /// 0.825.
    /// </summary>
    private void SetCoinAndProgress()
    {
        var coins = GetCoins();
        SetCoinTextByAmount(coins);
        // Has to happen before the label is first overwritten below, or the {0} would be lost.
        if (maxCoinsText.Exists())
            maxCoinsTranslated ??= Text.Inst.TranslateIfContains(maxCoinsText.Text);
        var max = GetMaxCoinsWithBenefits();
        if (max != lastCoins)
        {
            lastCoins = max;
            maxCoinsText.OrNull()?.Text = maxCoinsTranslated!.Replace("{0}", Format(max));
        }
        // With an original offset of -200, a chest that is a quarter full gets -150 and a full one
        // 0. A maximum of 0 is left out because it is the divisor.
        if (max != 0 && progressMeter.Exists())
            progressMeter.OffsetMax = new Vector2((1 - Math.Clamp((float)GetCoinsWithBenefits() / max, 0, 1)) * progressMeterOriginal, progressMeter.OffsetMax.y);
        // A heap that has just been taken sinks as it was. A new one grows fast at first, or the chest would look empty for minutes.
        if (coins > 0)
            heap.OrNull()?.LocalScale = new Vector3(1, FirstCoins + (1 - FirstCoins) * MathF.Sqrt(GetShareOfWait()), 1);
    }

    private void Refresh(ChestStates state)
    {
        // NONE and CLOSED have no look of their own here, so they change nothing.
        if (state is < ChestStates.EMPTY or > ChestStates.OPEN_FULL)
            return;
        // The routines of the former state must end before new ones start, or two watches would
        // run side by side.
        StopSequences();
        var canCollect = state is ChestStates.OPEN or ChestStates.OPEN_FULL;
        DisabledButtonObj.OrNull()?.SetActive(!canCollect);
        EnabledButtonobj.OrNull()?.SetActive(canCollect);
        collectBtn.OrNull()?.Interactable = canCollect;
        badge.OrNull()?.SetActive(canCollect);
        // Has to be read before prevChestState is overwritten on the next line.
        var animation = AnimationBetween(prevChestState, state);
        prevChestState = state;
        // Celebrate comes here without writing the amounts first, so an emptied chest gets its
        // numbers here.
        if (state is ChestStates.EMPTY or ChestStates.OPEN_FULL)
            SetCoinAndProgress();
        // Only this change may have to wait for a falling coin; the others play at once.
        if (state == ChestStates.HALF)
            Start(ref changetoHalfHandle, DoChangeToHalf(animation));
        else if (animation != null)
            chestAnim.OrNull()?.Play(animation);
        if (!canCollect)
            Start(ref updateTimerHandle, DoUpdateTimer());
        // An open chest is still watched, since that is how it gets noticed when it is full.
        if (state != ChestStates.OPEN_FULL)
            Start(ref updateCoinHandle, DoWatchCoins());
    }

    /// <summary>
    /// Null leaves the chest as it looks, as when the state is the same or an empty chest is seen
    /// first.
    /// </summary>
    private static string? AnimationBetween(ChestStates from, ChestStates to) => (from, to) switch
    {
        (ChestStates.OPEN_FULL, ChestStates.EMPTY) => "fullToEmpty_show",
        (ChestStates.OPEN, ChestStates.EMPTY) => "filledToEmpty_show",
        (ChestStates.CLOSED, ChestStates.HALF) => "closetoHalfFilled_show",
        (ChestStates.EMPTY, ChestStates.HALF) => "emptyToHalfFilled_show",
        (ChestStates.CLOSED, ChestStates.OPEN) => "closeToFilled_show",
        (ChestStates.HALF, ChestStates.OPEN) => "halfFilledToFilled_show",
        (ChestStates.CLOSED, ChestStates.OPEN_FULL) => "closeToFull_show",
        (ChestStates.HALF, ChestStates.OPEN_FULL) => "halfFilledToFull_show",
        (ChestStates.OPEN, ChestStates.OPEN_FULL) => "filledToFull_show",
        _ => null,
    };

    private static string Format(long coins) => Math.Max(coins, 0).Grouped();
}
