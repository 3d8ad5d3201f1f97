using System.Collections;
using System.Globalization;

/// <summary>The free gift: who has tapped sits around it, and when all seats are taken it opens for everybody.</summary>
public class GiftShopFreeItemUIController : Component
{
    public Label? title;

    /// <summary>So many taps are missing.</summary>
    public Label? lockCountText;
    public GameObject? lockGroup;
    public Animator? lockGroupAnim;
    public Animator? lockIcon;
    public Animator? giftboxModel;
    public GameObject? starBurst;
    public GameObject? unlockBtnGroup;
    public BetterButton? btn;
    public Label? btnText;
    public Animator? timerGrp;
    public Label? timerText_tmp;

    /// <summary>Seats stand on a ring around the gift, the first one on top.</summary>
    public GameObject? seatTemplate;
    public Transform? ring;
    public float radius = 112;

    private readonly List<ClubGiftSeat> seats = [];
    private ClubFreeGiftModel? gift;
    private readonly ActivityIndicatorHelper waiting = new();

    /// <summary>The player has been told. Whoever opens the shop anew asks again.</summary>
    private bool isUnreachable;

    public bool IsInitDone { get; private set; }

    private static GiftShopManager Gift => GiftShopManager.Inst;

    private static int Needed => GiftShopDBCfg.Inst?.UnlockClickNeeded ?? 0;

    public void Initialize()
    {
        IsInitDone = isUnreachable = false;
        Fetch();
    }

    public void Reveal()
    {
        GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoTick());
    }

    /// <summary>The way out.</summary>
    public void Leave() => Play(giftboxModel, "hide");

    /// <summary>Wired to the button.</summary>
    public void OnClickButton()
    {
        if (Gift.CurrentState is not (FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK) || !btn!.Interactable)
            return;
        btn.Interactable = false;
        waiting.ShowIndicator();
        var (rules, clubs) = (GiftShopDBCfg.Inst!, ClubsOperationManager.Inst);
        clubs.TapClubFreeGift(clubs.GetMyCachedClubIdWithoutNetworkCall() ?? "", rules.UnlockClickNeeded, Minutes(rules.UnlockDuration), Minutes(rules.UnlockCoolDown), OnTapped);
    }

    /// <summary>Animators forget where they were while another page is open.</summary>
    protected override void OnEnabled()
    {
        if (!IsInitDone)
            return;
        Show(Gift.CurrentState);
        ShowTaps(false);
    }

    private static int Minutes(float hours) => (int)(hours * 60);

    private static string Words(string key, params object[] values) => string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(key), values);

    private static void Play(Animator? part, string state)
    {
        if (!part.Exists())
            return;
        part.GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(part, state);
    }

    private void Fetch() => Gift.CheckClubFreeGift((found, error) =>
    {
        if (!this.Exists())
            return;
        (IsInitDone, isUnreachable) = (true, error != null);
        if (error == null)
        {
            gift = found;
            Show(Gift.CheckAndChangeState(gift));
            ShowTaps(false);
        }
        else
            Services.Of<IGenericDialogManager>().Alert(GiftShopText.GIFTSHOP_TITLE, error.code switch
            {
                ZOZNetworkError.NO_INTERNET => "club_internet_connection_error",
                ZOZNetworkError.AUTH_FAIL => "reward_not_available",
                _ => "timeout_msg_label",
            });
    });

    private void OnTapped(ClubFreeGiftModel? tapped, ClubsOperationError? error)
    {
        waiting.HideIndicator();
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "click_free", tapped?.sessionId ?? "", "", "");
        if (!this.Exists())
            return;
        btn!.Interactable = error != null;
        if (error != null)
            return;
        gift = tapped!;
        Gift.CheckAndChangeState(gift);
        Gift.ChangeStateTo(gift.clickedUserIds.Length == Needed ? FreeItemState.READY_TO_CLAIM : FreeItemState.UNLOCK_CLICKED);
        Show(Gift.CurrentState);
        ShowTaps(true);
        Play(giftboxModel, Gift.CurrentState == FreeItemState.READY_TO_CLAIM ? "unlock" : "tapped");
        Services.Of<IGiftShopHudButtonNotificationBadgeController>().UpdateBadge();
    }

    private void Show(FreeItemState state)
    {
        if (state == FreeItemState.NONE)
            return;
        var isOpen = state is FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK;
        title!.Text = state switch
        {
            FreeItemState.READY_TO_CLAIM => Words(GiftShopText.GIFTSHOP_UNLOCK_SUCCESS_DESC),
            FreeItemState.FAILED_TO_UNLOCK => Words(GiftShopText.GIFTSHOP_UNLOCK_FAIL_DESC),
            _ => Words(GiftShopText.GIFTSHOP_UNLOCK_DESC, Needed),
        };
        unlockBtnGroup!.SetActive(isOpen);
        btn!.Interactable = isOpen;
        btnText!.Text = Words(GiftShopText.GIFTSHOP_UNLOCK);
        starBurst!.SetActive(state == FreeItemState.READY_TO_CLAIM);
        Play(giftboxModel, state switch
        {
            FreeItemState.READY_TO_START => "show",
            FreeItemState.READY_TO_CLAIM => "unlock",
            FreeItemState.FAILED_TO_UNLOCK => "asleep",
            _ => "idle",
        });
        if (state != FreeItemState.READY_TO_UNLOCK)
            Play(timerGrp, "flip");
        ShowTime();
    }

    private void ShowTaps(bool withAnim)
    {
        var taps = gift != null && Gift.CurrentState != FreeItemState.READY_TO_START ? gift.clickedUserIds : [];
        SeatTappers(taps, withAnim);
        lockCountText!.Text = $"{Math.Max(Needed - taps.Length, 0)}";
        if (taps.Length == Needed)
        {
            lockGroup!.SetActive(withAnim);
            if (!withAnim)
                return;
            Play(lockIcon, "lock_clickedUnlocked");
            Play(lockGroupAnim, "Hide");
            return;
        }
        Play(lockGroupAnim, "Idle");
        var isMine = taps.Contains(PlayerData.GetPlayerData().userId);
        Play(lockIcon, !isMine ? "lock_lockedIdle" : withAnim ? "lock_clicked" : "lock_clickedIdle");
    }

    private void SeatTappers(string[] taps, bool withAnim)
    {
        while (seats.Count < Needed)
            seats.Add(Instantiate(seatTemplate!, ring, false).GetComponent<ClubGiftSeat>()!);
        for (var i = 0; i < seats.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Needed);
            ((RectTransform)seats[i].Transform).AnchoredPosition = new Vector2(sin, cos) * radius;
            seats[i].Show(i < taps.Length ? taps[i] : null, withAnim && i == taps.Length - 1);
        }
    }

    /// <summary>When the time is over, the server tells how it went.</summary>
    private IEnumerator DoTick()
    {
        while (true)
        {
            yield return 1f;
            if (Gift.CurrentState is FreeItemState.NONE or FreeItemState.READY_TO_START)
                continue;
            if (Gift.GetCountDownTimer() > TimeSpan.Zero)
                ShowTime();
            else if (IsInitDone && !isUnreachable)
                Initialize();
        }
    }

    private void ShowTime() => timerText_tmp!.Text = Gift.CurrentState switch
    {
        FreeItemState.READY_TO_START => Words(GiftShopText.GIFTSHOP_TIME_TO_COMPLETE, TimeUtils.GetTimeString(TimeSpan.FromHours(GiftShopDBCfg.Inst!.UnlockDuration))),
        FreeItemState.READY_TO_UNLOCK or FreeItemState.UNLOCK_CLICKED => Words(GiftShopText.GIFTSHOP_TIME_LEFT, TimeUtils.GetTimeString(Gift.GetCountDownTimer())),
        _ => Words(GiftShopText.GIFTSHOP_NEXT_IN, TimeUtils.GetTimeString(Gift.GetCountDownTimer())),
    };
}

/// <summary>A place at the free gift, for who has tapped it.</summary>
public class ClubGiftSeat : Component
{
    public UserPortraitUIController? face;

    public void Show(string? userId, bool isNew)
    {
        face!.GameObject.SetActive(userId != null);
        if (userId == null)
            return;
        face.SetPortraitByTuid(userId);
        if (isNew)
            AnimatorHelper.PlayAnimation(face.GetComponent<Animator>(), "Show");
    }
}
