using System.Collections;

/// <summary>Two blows of the hammer, and the coins fly. They are the player's already.</summary>
[CanUnloadPrefabInstance]
public class PiggyBankBreakSequence : UIBaseController
{
    private const float OpeningTime = 1.25f;
    private const float FlightTime = 1.75f;

    public PiggyBankRewardsView[] piggyBankRewardsViews = [];
    public BetterButton? collectButton;
    public TokenFlyOver? coinFly;
    public GameObject? tapToBreakTextObj;

    /// <summary>How large the pig has become.</summary>
    public Animator? PiggyAnimator;

    private PiggyBankRewardsView activePiggyBankRewardsView = null!;
    private BreakState currBreakState;
    private bool hasExtraRewardItem;
    private string? lastPlayedMusic;

    public enum BreakState
    {
        Idle = 0,
        Crack = 1,
        Open = 2,
    }

    public static PiggyBankBreakSequence? Inst => Sole<PiggyBankBreakSequence>.Inst;

    protected override string BackButtonContext => "PiggyBankBreakSequence";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    public void ShowBreakSequence(int val, RewardItem? rewardItem, string animState)
    {
        activePiggyBankRewardsView = piggyBankRewardsViews[0];
        activePiggyBankRewardsView.SetCoinReward(val);
        activePiggyBankRewardsView.SetExtraReward(rewardItem);
        activePiggyBankRewardsView.GameObject.SetActive(true);
        VexoHud.WaitFor(this, PlayerData.GetPlayerData().GetCoins() - val);
        lastPlayedMusic = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlayMusic("Music_chestCollect", 0.5f);
        (hasExtraRewardItem, currBreakState) = (rewardItem != null, BreakState.Idle);
        tapToBreakTextObj.OrNull()?.SetActive(true);
        collectButton.OrNull()?.GameObject.SetActive(false);
        Show();
        AnimatorHelper.PlayAnimation(PiggyAnimator, animState, waitToEnableAnimator: true);
        AddEventForBackButton(OnTap);
    }

    public void OnTap()
    {
        if (currBreakState == BreakState.Idle)
        {
            currBreakState = BreakState.Crack;
            activePiggyBankRewardsView.PlayBreakAnim("ui_piggybank_object_crackshake");
        }
        else if (currBreakState == BreakState.Crack)
        {
            currBreakState = BreakState.Open;
            activePiggyBankRewardsView.PlayBreakAnim(hasExtraRewardItem ? "ui_piggybank_object_openwild" : "ui_piggybank_object_open");
            RemoveEventForBackButton();
            UpdateMgr.Inst.StartSequence(GameObject, DoOfferCoins());
        }
    }

    public void OnCollectClick()
    {
        if (collectButton is not { Interactable: true })
            return;
        RemoveEventForBackButton();
        collectButton.Interactable = false;
        UpdateMgr.Inst.StartSequence(GameObject, DoCollect());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<PiggyBankBreakSequence>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    private IEnumerator DoOfferCoins()
    {
        tapToBreakTextObj.OrNull()?.SetActive(false);
        yield return OpeningTime;
        collectButton!.GameObject.SetActive(true);
        collectButton.Interactable = true;
        AddEventForBackButton(OnCollectClick);
    }

    private IEnumerator DoCollect()
    {
        PiggyBankBreak.MarkSeen();
        VexoHud.CountFor(this);
        coinFly.OrNull()?.Fly(VexoHud.Inst.OrNull()?.coinImg.OrNull()?.Transform, null, withAnim: true, prefabOverride: null, updateVexoHud: false,
            isEffectForPrizeMatch: false, parent: null, finishedCallback: null, animCompleteCallback: null);
        yield return FlightTime;
        Jukebox.InstNoCreate?.PlayMusic(lastPlayedMusic, 0.25f);
        Hide();
    }
}
