/// <summary>The chest at the end of a round. It belongs to both, and each opens his own.</summary>
public class CoOpChallenge_Reward_View : Component
{
    public Image? rewadIcon;
    public Label? counter;
    public Animator? animator;
    public BetterButton? button;

    /// <summary>Where the two meet when the chest is theirs.</summary>
    public UserPortraitUIController? myPortrait;
    public UserPortraitUIController? friendPortrait;

    /// <summary>The time that the round will bring.</summary>
    public GameObject? bonusTimeGrp;
    public Label? bonusTime;

    private readonly IFriendChallengeUIManager _uiManager = Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();
    private CoOpChallengeScreen? screen;
    private IFriendChallengeStreakModel? _streak;
    /// <summary>
    /// True from the click on the button until the claim is answered. SetReady reads it, so a
    /// redraw in between doesn't make the button live again and let a second claim go out.
    /// </summary>
    private bool isClaiming;

    private static IRewardCfgDB Rewards => Locator.Inst.GetRequiredService<IRewardCfgDB>();

    /// <summary>
    /// Must run before the button can be clicked, since OnClickCollect reads both the screen and
    /// the streak. It may run again during a claim, so it leaves isClaiming as it is.
    /// </summary>
    public void Init(CoOpChallengeScreen screen, IFriendChallengeStreakModel streak)
    {
        (this.screen, _streak) = (screen, streak);
        // Without a reward for this id, or without a look for that reward, the icon and the
        // counter keep what they showed before.
        if (Rewards.GetSingleReward(streak.GetRewardID()) is { } reward && Locator.Inst.GetRequiredService<IRewardVisualCfg>().GetConfig(reward) is { } look)
        {
            rewadIcon!.Sprite = look.Sprite;
            counter!.Text = $"x{reward.GetAmount()}";
        }
        // The player's data service must also be a profile model, or this cast throws.
        FriendPortrait.Show(myPortrait, (IFriendCenterProfileModel)Locator.Inst.GetRequiredService<IPlayerDataService>());
        FriendPortrait.Show(friendPortrait, screen.Friend);
        SetReady(false);
        // A claimed reward that wasn't displayed counts as won too, so a claim that was cut short
        // doesn't bring the bonus time back. A version 1 relay shows no bonus time either way.
        var isWon = _uiManager.CanClaimReward(screen.Challenge) || _uiManager.RewardWasClaimedButWasNotDisplayed(screen.Challenge);
        if (isWon || screen.Challenge!.GetModelVersion() == 1)
            bonusTimeGrp!.SetActive(false);
        else
            ShowBonusTime(streak.PendingBonusTime());
    }

    public void ShowBonusTime(TimeSpan time)
    {
        bonusTimeGrp!.SetActive(true);
        bonusTime!.Text = "+" + TimeUtils.GetTimeString_V2_Localized(time);
    }

    /// <summary>What a new round is run for.</summary>
    public void Reveal() => animator!.Play("reveal");

    public void ShowReady() => SetReady(true);

    public void PlayReady()
    {
        SetReady(true);
        Jukebox.InstNoCreate?.PlaySFX("SFX_star3");
    }

    public void FlyBonusTime(Transform target)
    {
        // The group itself is moved, so its place is kept first. It is put back only after it is
        // hidden, and the next ShowBonusTime finds it at home.
        var (label, home) = (bonusTimeGrp!.Transform, bonusTimeGrp.Transform.Position);
        Tween.MoveTo(label, target, 1.2f).With("quadInOut").Then(() =>
        {
            label.GameObject.SetActive(false);
            label.Position = home;
        });
    }

    /// <summary>Wired to the button below the chest. The server opens it; the game shows what was in it.</summary>
    public void OnClickCollect()
    {
        // Set before the request, so an answer that comes within the call still clears the flag
        // and frees the button.
        isClaiming = true;
        button!.Interactable = false;
        // Taken now, because Init may put another streak here before the answer comes.
        var (challenge, chest) = (screen!.Challenge!, Rewards.GetSingleReward(_streak!.GetRewardID()));
        // Read before the claim goes out, since the chest sequence is given the coins from before
        // it.
        var coinsBefore = new PlayerDataWrapper().GetCoins();
        _uiManager.ClaimReward(challenge, (success, error) =>
        {
            isClaiming = false;
            // The view may be gone by now. Only the button depends on it; the alert or the chest
            // still follows.
            if (this.Exists())
                button.Interactable = true;
            if (!success)
            {
                Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("error",
                    error == FriendChallengeStatusChangeReponse.NETWORK_ERROR ? "fc_network_error" : "unknown_error_msg_label");
                HOKU.Error("Unable to ClaimReward, error", HOKU.Topic.FRIEND_CENTER, error);
            }
            else if (chest?.GetRewardType() != RewardType.CHEST)
                HOKU.Error("Challenge rewards can only support chest, but now it's", HOKU.Topic.FRIEND_CENTER, chest?.GetRewardType().ToString());
            else
                new RewardClaimCenterWrapper().ShowChestRewardSequenceForServerReward(coinsBefore,
                    [.. _uiManager.GetRewardItemsToDisplay().Select(static item => new RewardShowCfg(item.GetAmount(), item.GetRewardType(), item.GetSubType()))],
                    chest.GetSubType() ?? "", () => OnShown(challenge), null, RewardClaimCenterWrapper.RewardSource.fcc);
        });
    }

    /// <summary>
    /// Runs as the callback of the chest sequence. The items are cleared and the server is told
    /// before the screen is looked at, so both happen even if the screen has been closed meanwhile.
    /// </summary>
    private void OnShown(IFriendChallengeModel challenge)
    {
        _uiManager.ClearRewardItemsToDisplay();
        if (challenge.GetModelVersion() > 1)
            _uiManager.RewardDisplayed(challenge, null);
        if (!screen.Exists())
            return;
        // Version 1 or an expired relay has no next round to show, so the screen closes; otherwise
        // it goes on.
        if (challenge.GetModelVersion() == 1 || challenge.IsExpired())
            screen.CloseView();
        else
            screen.OnRewardShown();
    }

    private void SetReady(bool isReady)
    {
        foreach (var part in (ReadOnlySpan<Component?>)[button, myPortrait, friendPortrait])
            part!.GameObject.SetActive(isReady);
        // The screen is drawn anew while the answer is on its way.
        button!.Interactable = !isClaiming;
        animator!.Play(isReady ? "ready" : "Idle");
    }
}
